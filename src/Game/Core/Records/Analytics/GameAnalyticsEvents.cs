using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Records.Analytics;

/// <summary>
/// The catalogue of the game's events. There are few event names; what happened is told by the counter and the type. This file
/// has the word game's, the others those of the economy and of the live events.
/// </summary>
public static partial class GameAnalyticsEvents
{
    const string LevelMilestoneSentPrefsKeyPrefix = "analytics.level_milestone_sent.";

    static readonly int[] milestones = [30, 50, 100, 300, 500, 750, 1000];

    /// <summary>Whether the game runs without the outside services, as events write it.</summary>
    public static string? OfflineFlag => !QVGameManager.Available ? null : QVGameManager.Instance.IsOfflineMode ? "1" : "0";

    static CollectionFacts Facts => CollectionFacts.Current;

    public static string BuildSeasonalCollectionTotals() => $"{Facts.Sparks()}_{Facts.JigsawPoints()}_{Facts.UniqueCards()}";

    public static string BuildSeasonalCollectionTotalsWithHammers() => $"{BuildSeasonalCollectionTotals()}_{Facts.Picks()}";

    /// <summary>Something new is seen: a level, or what a booster does.</summary>
    public static void SendView(
        string counter, string type, string? type2 = null, string? gameMode = null, float price = 0, int moves = 0) =>
        SendWithTotals(
            StatConsts.EVENT_VIEW,
            new() { counter = counter, type = type, type_2 = type2, game_mode = gameMode, price = price, moves = moves });

    /// <summary>An unfinished level is resumed.</summary>
    public static void SendAddShippingInfo(
        string counter, string gameMode, string? type = null, string? type2 = null, float price = 0, int moves = 0) =>
        SendWithTotals(
            StatConsts.EVENT_SHIP_INFO,
            new() { counter = counter, game_mode = gameMode, type = type, type_2 = type2, price = price, moves = moves });

    /// <summary>A level is solved. Milestone levels are also reported under a name of their own, once.</summary>
    public static void SendLevelComplete(
        string counter, string type, string endState, int score, string? gameMode = null, string? type2 = null, float price = 0,
        string? bossInfo = null)
    {
        var level = new GamePlayerStat
        {
            counter = counter,
            type = type,
            end_state = endState,
            score = score,
            game_mode = gameMode,
            type_2 = type2,
            price = price,
            boss_info = bossInfo,
        };
        SendWithTotals(StatConsts.EVENT_LVL_COMPLETE, level);

        // A puzzle is solved while the player's own level waits.
        if (PlayedLevel.Current is { IsProgress: false })
            return;
        var number = Prefs.UnlockedLevel + 1;
        var key = $"{LevelMilestoneSentPrefsKeyPrefix}level{number}";
        if (!milestones.Contains(number) || QVPrefs.GetBool(key))
            return;
        QVPrefs.SetBool(key, true);
        level.SendEvent($"level{number}");
    }

    public static void SendTutorialComplete() => new GamePlayerStat().SendEvent(StatConsts.EVENT_TUT_COMPLETE);

    /// <summary>The player is asked to rate the game, or agrees to.</summary>
    public static void SendPushOpened(string counter, string type) =>
        new GamePlayerStat { counter = counter, type = type }.SendEvent(IGameAdjustEvents.EVENT_PUSH_OPENED);

    public static void SendRegistrationComplete(string counter, string type) =>
        new GamePlayerStat { counter = counter, type = type }.SendEvent(StatConsts.EVENT_REG_COMPLETE);

    /// <summary>The player reads what words mean.</summary>
    public static void SendSearchDictionary(int score) => new GamePlayerStat { score = score }.SendEvent(StatConsts.EVENT_SEARCH);

    /// <summary>The player has too few coins for a booster.</summary>
    public static void SendBoosterPinch(string boosterType, string gameMode, int currentLevel, int currentBalance) =>
        Send(StatConsts.EVENT_REG_COMPLETE, "pinch", boosterType, currentLevel, currentBalance, new() { game_mode = gameMode });

    public static void SendHintPinch(string gameMode, int currentLevel, int currentBalance) =>
        SendBoosterPinch("hint_not_enough_coins", gameMode, currentLevel, currentBalance);

    public static void SendJoinGroup(string type, string gameMode, int currentLevel, int currentBalance) =>
        Send(IAdjustEvents.EVENT_JOIN_GROUP, null, type, currentLevel, currentBalance, new() { game_mode = gameMode });

    static void SendGrant(string type, int level, int balance, int coins, GamePlayerStat details)
    {
        details.grantBalance = coins;
        Send(StatConsts.EVENT_SEARCH, StatConsts.COUNTER_GRANT, type, level, balance, WithTotals(details));
    }

    static void SendSink(string type, int level, int balance, int coins, GamePlayerStat details)
    {
        details.grantBalance = coins;
        Send(StatConsts.EVENT_SEARCH, StatConsts.COUNTER_SINK, type, level, balance, WithTotals(details));
    }

    static void SendSummary(string type, int level, int balance, GamePlayerStat details) =>
        Send(IAdjustEvents.EVENT_JOIN_GROUP, "event_summary", type, level, balance, details);

    static void Send(string eventName, string? counter, string? type, int level, int balance, GamePlayerStat details)
    {
        (details.counter, details.type, details.currentLevel, details.currentBalance) = (counter, type, level, balance);
        details.SendEvent(eventName);
    }

    static void SendWithTotals(string eventName, GamePlayerStat stat) => WithTotals(stat).SendEvent(eventName);

    static GamePlayerStat WithTotals(GamePlayerStat stat)
    {
        stat.ad_ready ??= BuildSeasonalCollectionTotalsWithHammers();
        return stat;
    }
}
