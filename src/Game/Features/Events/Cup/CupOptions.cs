/*
 * Puts a status line and actions for the cup on the debug console. The actions call
 * KestraneCupMode or the home display, whose own checks still apply; only EndCooldown writes the
 * save itself.
 */
using Kestrane.Game.Features.Events.Cup.Host;
using Kestrane.Game.Features.Events.Cup.Screens;

namespace Kestrane.Game.Features.Events.Cup;

/// <summary>Moves a cup from the console.</summary>
static class CupOptions
{
    const string Category = "Cup Mode";

    [DebugOption(Category)]
    static string Status =>
        !KestraneCupMode.IsAvailable() ? "locked"
        : KestraneCupMode.EventActive ? $"{CupModeUserData.CupProgress:P0} played, place {CupModeUserData.Ranking.Place}"
        : $"{CupModeUserData.CurrentState}";

    [DebugOption(Category, "Open with Intro Screen")]
    static void OpenWithIntro() => CupModeHomeDisplay.OnCupClicked();

    [DebugOption(Category)]
    static void StartCup() => KestraneCupMode.StartCupAndOpenLeaderboard();

    [DebugOption(Category, "Add 10 words")]
    static void AddWords() => KestraneCupMode.OnWordsCompleted(10);

    [DebugOption(Category, "Force End Current Cup")]
    static void ForceEndCurrentCup() => KestraneCupMode.ForceEndCurrentCupForDebug();

    /// <summary>
    /// Zero lies before the start of the cup, so a finished and settled one counts as past its
    /// cooldown when FollowClock next runs; one with an unclaimed prize stays OnCooldown.
    /// </summary>
    [DebugOption(Category)]
    static void EndCooldown() => CupModeUserData.CooldownEndTicks = 0;
}
