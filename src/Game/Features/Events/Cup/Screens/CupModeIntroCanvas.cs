namespace Kestrane.Game.Features.Events.Cup.Screens;

/// <summary>The cup on one page, for a game without dialogs of its own. Ours opens it from the console only.</summary>
/// <param name="isInfoOnly">Whether its button only closes it; otherwise it starts a cup.</param>
sealed class CupModeIntroCanvas(bool isInfoOnly) : QVWindow
{
    protected override void OnCreated() => this.HowTo(isInfoOnly ? "Got it." : "Start", OnStartButtonClick);

    void OnStartButtonClick()
    {
        if (!isInfoOnly && CupModeUserData.CurrentState == CupModeState.NotStarted)
            CupModeUserData.StartCup(CupModeController.Config);
        CloseWindow();
    }
}
