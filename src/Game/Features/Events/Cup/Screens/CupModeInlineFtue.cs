namespace Kestrane.Game.Features.Events.Cup.Screens;

/// <summary>Explains the cup again, above its leaderboard.</summary>
sealed class CupModeInlineFtue : QVWindow
{
    protected override void OnCreated() => this.HowTo("Got it!", CloseWindow);
}
