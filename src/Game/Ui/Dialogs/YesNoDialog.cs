namespace Kestrane.Game.Ui.Dialogs;

/// <summary>Asks the player something. Whoever goes back has said no.</summary>
[DialogSlot(DialogType.YesNo)]
public class YesNoDialog : Dialog
{
    public Action? OnYes { get; set; }

    public Action? OnNo { get; set; }

    /// <summary>What stands above the question, if anything.</summary>
    protected string? Picture { get; init; }

    public override void OnAndroidBackButtonPressed() => OnNoClick();

    protected override void OnCreated()
    {
        var card = MessageCard(Picture);
        card.Button(Skin.Gold, "Yes", Bottom(60, right: 210), OnYesClick, 380);
        card.Button(Skin.Violet, "No", Bottom(60, right: -210), OnNoClick, 380);
    }

    // Whatever the answer opens finds the question gone.
    protected virtual void OnYesClick()
    {
        Close();
        OnYes?.Invoke();
    }

    protected virtual void OnNoClick()
    {
        Close();
        OnNo?.Invoke();
    }
}
