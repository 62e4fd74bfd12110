using Kestrane.Game.Features.Events.Cup.Host;

namespace Kestrane.Game.Features.Events.Cup.Screens;

/// <summary>Explains the cup in place of the start dialog, until the player has confirmed it once.</summary>
[DialogSlot(DialogType.CupModeInstructions)]
sealed class CupModeInstructionsDialog : Dialog
{
    protected override void OnCreated() => this.HowTo("Continue", Confirm);

    void Confirm()
    {
        if (!IsShowing)
            return;
        KestraneCupMode.MarkInstructionsShown();
        OnClosed.Add(KestraneCupMode.OpenStartDialog);
        Close();
    }
}
