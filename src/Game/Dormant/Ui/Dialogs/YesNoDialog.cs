namespace Kestrane.Game.Dormant.Ui.Dialogs;

/// <summary>A yes-or-no question. The back key counts as no.</summary>
[DialogSlot(DialogType.YesNo)]
public class YesNoDialog : Dialog
{
    public Action? OnYes { get; set; }

    public Action? OnNo { get; set; }

    /// <summary>The answer that leaves the game, if one does.</summary>
    protected DialogAnswer Leaves { get; init; }

    /// <summary>An optional picture above the question.</summary>
    protected string? Picture { get; init; }

    public override void OnAndroidBackButtonPressed() => OnNoClick();

    protected override void OnCreated()
    {
        var card = MessageCard(Picture);
        card.Button(Skin.Gold, "Yes", Bottom(60, right: 210), OnYesClick, 380).Guard = GuardOf(DialogAnswer.Yes);
        card.Button(Skin.Violet, "No", Bottom(60, right: -210), OnNoClick, 380).Guard = GuardOf(DialogAnswer.No);
    }

    // Closes first, so that the action can open another dialog.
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

    TapGuard? GuardOf(DialogAnswer answer) => answer == Leaves ? TapGuard.Leaving : null;
}
