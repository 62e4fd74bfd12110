using Kestrane.Game.Core.Economy;
using Kestrane.Game.Core.Manager;
using Kestrane.Game.Core.Progress;

namespace Kestrane.Game.Core.Analytics;

/// <summary>
/// The events that the game reports. There are few names; what happened stands in the fields, above all in the counter and
/// the type. Fields that are not given are not sent.
/// </summary>
public static class GameAnalyticsEvents
{
    const string LevelMilestoneSentPrefsKeyPrefix = "analytics.level_milestone_sent.";

    static readonly int[] milestones = [30, 50, 100, 300, 500, 750, 1000];

    /// <summary>Tells whether the game runs without the outside services, as events have it.</summary>
    public static string? OfflineFlag => !QVGameManager.Available ? null : QVGameManager.Instance.IsOfflineMode ? "1" : "0";

    /// <summary>Something new is seen: a level, or what a booster does.</summary>
    public static void SendView(
        string counter, string type, string? type2 = null, string? gameMode = null, float price = 0, int moves = 0) =>
        Send("View", new() { counter = counter, type = type, type_2 = type2, game_mode = gameMode, price = price, moves = moves });

    /// <summary>A level is gone on with.</summary>
    public static void SendAddShippingInfo(
        string counter, string gameMode, string? type = null, string? type2 = null, float price = 0, int moves = 0) =>
        Send(
            "Add Shipping Info",
            new() { counter = counter, game_mode = gameMode, type = type, type_2 = type2, price = price, moves = moves });

    /// <summary>A level is solved. Some levels are also reported by a name of their own, once.</summary>
    public static void SendLevelComplete(
        string counter,
        string type,
        string endState,
        int score,
        string? gameMode = null,
        string? type2 = null,
        float price = 0,
        string? bossInfo = null)
    {
        var level = new GameStat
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
        Send("Level Complete", level);
        var number = GameState.CurrentLevel + 1;
        var key = $"{LevelMilestoneSentPrefsKeyPrefix}level{number}";
        if (!milestones.Contains(number) || QVPrefs.GetBool(key))
            return;
        QVPrefs.SetBool(key, true);
        Send($"level{number}", level);
    }

    public static void SendTutorialComplete() => Send("Tutorial Complete", new());

    /// <summary>The player was asked to rate the game, or does.</summary>
    public static void SendPushOpened(string counter, string type) => Send("Push Opened", new() { counter = counter, type = type });

    /// <summary>The player opens the shop.</summary>
    public static void SendBeginCheckout(string counter, string type) =>
        Send("begin_checkout", new() { counter = counter, type = type });

    public static void SendRegistrationComplete(string counter, string type) =>
        Send("Registration Complete", new() { counter = counter, type = type });

    /// <summary>The player has too few coins for a hint.</summary>
    public static void SendHintPinch(string gameMode, int currentLevel, int currentBalance) =>
        SendBoosterPinch("hint_not_enough_coins", gameMode, currentLevel, currentBalance);

    /// <summary>The player has too few coins for a booster.</summary>
    public static void SendBoosterPinch(string boosterType, string gameMode, int currentLevel, int currentBalance) =>
        Send(
            "Registration Complete",
            new()
            {
                counter = "pinch",
                type = boosterType,
                game_mode = gameMode,
                currentLevel = currentLevel,
                currentBalance = currentBalance,
            });

    public static void SendBoosterUsed(
        string boosterType, string gameMode, int currentLevel, int currentBalance, int grantBalance, string? endState = null) =>
        Send(
            "Search",
            new()
            {
                counter = "currency_sink",
                type = boosterType,
                game_mode = gameMode,
                currentLevel = currentLevel,
                currentBalance = currentBalance,
                grantBalance = grantBalance,
                end_state = endState,
            });

    /// <summary>The player gets coins.</summary>
    public static void SendSearchCurrencyGrant(int grantBalance, string type) =>
        Send("Search", new() { counter = "currency_grant", type = type, grantBalance = grantBalance });

    /// <summary>The player pays; the coins count below 0.</summary>
    public static void SendSearchCurrencySink(int grantBalance, string? gameMode = null) =>
        Send("Search", new() { counter = "currency_sink", type = "hint", grantBalance = grantBalance, game_mode = gameMode });

    /// <summary>The player reads what words mean.</summary>
    public static void SendSearchDictionary(int score) => Send("Search", new() { score = score });

    static void Send(string eventName, GameStat stat) => stat.SendEvent(eventName);

    /// <summary>An event that tells where in the game the player is.</summary>
    sealed class GameStat : PlayerStat
    {
        public GameStat()
            : base(useDefaultValues: true)
        {
            currentLevel = GameState.CurrentLevel;
            currentBalance = CurrencyController.GetBalance();
            ad_unit_id = QVGameManager.Available ? QVGameManager.Instance.RConfigInfo4 : null;
        }
    }
}
