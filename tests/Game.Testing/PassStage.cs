using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Features.Events.SeasonPass;
using Kestrane.Game.Features.Events.SeasonPass.Host;

namespace Kestrane.Game.Testing;

/// <summary>The game for a player who has the season pass.</summary>
public static class PassStage
{
    static readonly DateTime today = SeasonCalendar.SeasonEpochUtc.AddDays(30);

    /// <summary>On the home screen, on the third day of a season, with so many points earned.</summary>
    public static Stage Start(int points = 0, bool premium = false)
    {
        var stage = WordStage.Start(level: 30, atHome: true, popups: [PopupTurn.EventResult])
            .Until(() => BattlePassManager.IsInitialized);
        stage.ShiftDays((today - GameTime.UtcNow.Date).Days);
        BattlePassManager.TrySeasonRefresh();
        BattlePassUserData.DebugAddPoints(points, BattlePassManager.Config!);
        if (premium)
            BattlePassManager.GrantPremiumPass();
        return stage.Seconds(1.1);
    }

    /// <summary>Moves the game's clock, for later runs too.</summary>
    public static Stage ShiftDays(this Stage stage, int days)
    {
        QVPrefs.SetInt("AdvancedDays", GameTime.AdvancingDays += days);
        Preferences.Flush(); // A test may end the run at once.
        return stage;
    }

    public static Stage OpenPass(this Stage stage) => stage.Tap("Rori Zedu").Seconds(1);
}
