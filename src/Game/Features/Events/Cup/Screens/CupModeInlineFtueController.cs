namespace Kestrane.Game.Features.Events.Cup.Screens;

/// <summary>Explains the cup again, above its leaderboard.</summary>
sealed class CupModeInlineFtueController : QVWindow
{
    protected override bool AllowOnlyOneInstance => true;

    protected override void OnCreated() => this.HowTo("Got it!", CloseWindow);
}
