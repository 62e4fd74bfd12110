namespace Kestrane.Game.Ui.Dialogs;

/// <summary>A message, or a question if it has a "No" action. The back key counts as no.</summary>
[DialogSlot(DialogType.Ok2026)]
public sealed class OkDialog2026 : Dialog
{
    PushButton okButton = null!;
    PushButton noButton = null!;
    bool isQuestion;

    public Action? OnOk { get; set; }

    public Action? OnNo { get; set; }

    /// <summary>Whether OK gives something up, which no stray tap or key may do.</summary>
    public bool IsOkCostly { get; set; }

    public void SetNoButtonVisible(bool visible)
    {
        isQuestion = visible;
        if (Node is not null)
            Arrange();
    }

    public override void OnAndroidBackButtonPressed() => OnNoClick();

    protected override void OnCreated()
    {
        var card = MessageCard();
        okButton = card.Button(Skin.Gold, "OK", Bottom(60), OnOkClick, 380);
        okButton.Guard = IsOkCostly ? TapGuard.Leaving : null;
        noButton = card.Button(Skin.Violet, "No", Bottom(60, right: -210), OnNoClick, 380);
        Arrange();
    }

    void Arrange()
    {
        noButton.Node.ActiveSelf = isQuestion;
        okButton.Node.Position = okButton.Node.Position with { X = isQuestion ? 210 : 0 };
    }

    void OnOkClick()
    {
        Close();
        OnOk?.Invoke();
    }

    void OnNoClick()
    {
        Close();
        OnNo?.Invoke();
    }
}
