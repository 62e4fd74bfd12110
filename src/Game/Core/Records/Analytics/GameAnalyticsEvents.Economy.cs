/*
 * Wraps each way of getting or spending coins in a method that fills the descriptive slots of a
 * GamePlayerStat. Nearly all of them pass it to SendGrant or SendSink, which add the counter, the
 * amount, the level, the balance and the seasonal totals. Amounts travel with the sign the caller
 * gives, as nothing here negates a spent sum. Some methods read the level and balance at the
 * moment of the call; the others trust the caller's values.
 */
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Economy;

namespace Kestrane.Game.Core.Records.Analytics;

/// <content>Coins that the player gets and spends. Spent coins count below 0; balances are those before a grant.</content>
public static partial class GameAnalyticsEvents
{
    /// <summary>
    /// The balance is read during the call, so the call has to come before the coins are paid for
    /// the event to hold the balance before the grant.
    /// </summary>
    public static void SendSearchCurrencyGrant(int grantBalance, string type) =>
        SendGrant(type, Prefs.UnlockedLevel, CurrencyController.GetBalance(), grantBalance, new());

    /// <summary>
    /// As with SendSearchCurrencyGrant, the balance is the one at the time of the call, so the
    /// order of charging and reporting decides what is sent.
    /// </summary>
    public static void SendSearchCurrencySink(int grantBalance, string? gameMode = null) =>
        SendSink("hint", Prefs.UnlockedLevel, CurrencyController.GetBalance(), grantBalance, new() { game_mode = gameMode });

    /// <summary>
    /// Filling ad_ready here keeps WithTotals from writing its own totals, since it only replaces
    /// null. A null seasonalTotals therefore falls back to the totals with hammers.
    /// </summary>
    public static void SendSearchLevelEnd(
        string endState, int currentLevel, int currentBalance, int grantedCoins, string seasonalTotals) =>
        SendGrant(
            "level_end", currentLevel, currentBalance, grantedCoins, new() { end_state = endState, ad_ready = seasonalTotals });

    /// <summary>
    /// The booster's own name becomes the type of the sink, so each booster is counted apart.
    /// </summary>
    public static void SendBoosterUsed(
        string boosterType, string gameMode, int currentLevel, int currentBalance, int grantBalance, string? endState = null) =>
        SendSink(boosterType, currentLevel, currentBalance, grantBalance, new() { game_mode = gameMode, end_state = endState });

    /// <summary>The player opens the shop.</summary>
    public static void SendBeginCheckout(string counter, string type) =>
        new GamePlayerStat { counter = counter, type = type }.SendEvent(IGameAdjustEvents.EVENT_BEGIN_CHECKOUT);

    public static void SendSearchCurrencyGrantDailyCheckIn(
        string gameMode, string gameModeRound, string endState, int currentLevel, int currentBalance, int grantBalance) =>
        SendGrant(
            "daily_check_in", currentLevel, currentBalance, grantBalance,
            new() { game_mode = gameMode, game_mode_2 = gameModeRound, end_state = endState });

    /// <summary>
    /// The date of the challenge travels in game_mode, as it does for the replay with ads, which
    /// lets the two be compared by day.
    /// </summary>
    public static void SendSearchDailyChallengeReplayWithCoins(
        string challengeDate, int currentLevel, int currentBalance, int grantBalance) =>
        SendSink(
            "daily_challenge_replay_with_coins", currentLevel, currentBalance, grantBalance, new() { game_mode = challengeDate });

    /// <summary>
    /// An ad costs no coins, so this is a sink with an amount of 0.
    /// </summary>
    public static void SendSearchDailyChallengeReplayWithAds(string challengeDate, int currentLevel, int currentBalance) =>
        SendSink("daily_challenge_replay_with_ads", currentLevel, currentBalance, 0, new() { game_mode = challengeDate });

    /// <summary>
    /// Lowering the case with the invariant culture gives the same text on every device; under
    /// Turkish rules "I" would become a dotless letter. A null milestone throws.
    /// </summary>
    public static void SendSearchDailyChallengeMilestone(
        string milestone, int currentLevel, int currentBalance, int grantBalance) =>
        SendGrant(
            "daily_challenge_milestone", currentLevel, currentBalance, grantBalance,
            new() { type_2 = milestone.ToLowerInvariant() });

    /// <summary>
    /// The product goes into type_2 while the type stays fixed, so all consumables share one type.
    /// </summary>
    public static void SendSearchCurrencyGrantIAP(
        string productId, string gameMode, string endState, int currentLevel, int currentBalance, int grantBalance) =>
        SendGrant(
            "buy_iap_consumable", currentLevel, currentBalance, grantBalance,
            new() { type_2 = productId, game_mode = gameMode, end_state = endState });

    public static void SendSearchCurrencyGrantSubscription(
        string endState, int currentLevel, int currentBalance, int grantBalance) =>
        SendGrant("subscription_perks", currentLevel, currentBalance, grantBalance, new() { end_state = endState });

    public static void SendPiggyBankPurchase(int currentLevel, int currentBalance, int grantedAmount) =>
        SendGrant("piggy_bank_iap", currentLevel, currentBalance, grantedAmount, new());

    /// <summary>
    /// Calls Send directly, so WithTotals adds no seasonal totals. The balance is that of the bank,
    /// not the player's coins, and score holds the capacity: a full bank of 500 sends 500 in both.
    /// </summary>
    public static void SendPiggyBankFull(int bankBalance, int bankCapacity) =>
        Send(StatConsts.EVENT_SEARCH, "piggy_bank_full", null, Prefs.UnlockedLevel, bankBalance,
            new() { score = bankCapacity });

    /// <summary>
    /// A given balance where there is one; otherwise what the player had before the grant that is already paid.
    /// </summary>
    public static int ResolveCoinBalanceBeforeGrant(int providedBalance, int grantedCoins) =>
        providedBalance > 0 ? providedBalance : Math.Max(0, CurrencyController.GetBalance() - Math.Max(0, grantedCoins));
}
