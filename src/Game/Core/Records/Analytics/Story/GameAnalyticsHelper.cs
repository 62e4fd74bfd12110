/*
 * Turns economy and progress moments into events by giving a counter, a type and signed amounts to
 * Search or Send. Search is Send under the event name "Search", with the type and amounts placed
 * in type and end_state. Send makes the record, fills in level, story position and balances, runs
 * the caller's fill last and then sends it. These shared values are read at the moment of the
 * call, so calling before or after a purchase changes the balances reported.
 */
using Kestrane.Game.Core.Player.Lives;
using Kestrane.Game.Core.Player.Providers;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Records.Analytics.Texts;

namespace Kestrane.Game.Core.Records.Analytics.Story;

/// <summary>The events of the story's economy and progress. One that fails is logged and never disturbs its caller.</summary>
public static partial class GameAnalyticsHelper
{
    const string Grant = "currency_grant", Sink = "currency_sink", Pinch = "Registration Complete";

    static string StoryPosition => $"{AnalyticsTaxonomy.GetStoryModeInfo().Chapter}_{StoryFacts.Current.HighestSeenEpisode()}";

    /// <summary>
    /// Send unpacks this by position: stars into score, coins into currentBalance and lives into
    /// grantBalance. Reordering the tuple would swap the reported balances.
    /// </summary>
    public static (int Stars, int Coins, int Lives) GetBalances() =>
        (StoryFacts.Current.Stars(), GameServices.Coins.Coins, LifeManager.Instance.Lives);

    /// <summary>Sparks, jigsaw points, unique cards, picks and vial-sort points.</summary>
    public static string BuildAdReady() =>
        $"{GameAnalyticsEvents.BuildSeasonalCollectionTotalsWithHammers()}_"
        + SaveFileManager.Get("vs_totalPointsEarned", 0, "vial_sort");

    public static void SendCurrencySinkAreaUpgrade(int taskOrder, int starCost) =>
        Search(Sink, "area_upgrade", BuildCurrencyBossInfo(stars: -starCost), stat => stat.type_2 = $"{taskOrder}");

    public static void SendCurrencySinkHeartSpend() => Search(Sink, "use_heart", BuildCurrencyBossInfo(hearts: -1));

    public static void SendCurrencySinkBuyPowerup(int coinCost, string powerupType) =>
        Search(Sink, powerupType, BuildCurrencyBossInfo(-coinCost));

    /// <summary>
    /// The jokers fill the last slot of the booster text, so the zeros before it must keep their
    /// number.
    /// </summary>
    public static void SendCurrencySinkBuyJokers(int coinCost, int jokersGranted) =>
        Search(Sink, "buy_jokers", BuildCurrencyBossInfo(-coinCost), stat =>
            stat.game_mode = $"0_0_0_0_0_0_0_0_0_0_0_{jokersGranted}");

    public static void SendCurrencyGrantHearts(int heartsGranted) =>
        Search(Grant, "buy_heart", BuildCurrencyBossInfo(hearts: heartsGranted));

    public static void SendIAPBuyCoins(int coinsGranted) => Search(Grant, "buy_coins", BuildCurrencyBossInfo(coinsGranted));

    /// <summary>
    /// Here end_state is the bare amount, not the usual triple. Pack "p1" with 4 cards gives "p1_4"
    /// in game_mode; without a pack id it is empty.
    /// </summary>
    public static void SendPurpleCardStarGrant(int amount, string packId = "", int cardsInPack = 0, string packSource = "") =>
        Search(Grant, "purple_card_star_grant", $"{amount}", stat =>
            (stat.type_2, stat.game_mode) = (packSource, packId.Length > 0 ? $"{packId}_{cardsInPack}" : ""));

    public static void SendAreaCompleteTracking(IReadOnlyList<RewardItem> rewards) =>
        Search(Grant, "area_complete", RewardHelper.ConvertToCurrencyTaxonomy(rewards), stat =>
        {
            stat.game_mode = RewardHelper.ConvertToBoosterTaxonomy(rewards, 0, 0);
            stat.type_2 = RewardSummaries.BuildBoosterSummary(rewards); // The word game's own have no place among the story's.
        });

    public static void SendRenovatePinch(int starCost) =>
        Send(Pinch, "renovate", stat => stat.boss_info = BuildCurrencyBossInfo(stars: -starCost));

    /// <summary>
    /// Setting game_mode_2 to null removes the story position that Send has already filled in.
    /// </summary>
    public static void SendStartGamePinch() =>
        Send(Pinch, "start_game", stat => (stat.boss_info, stat.game_mode_2) = (BuildCurrencyBossInfo(), null));

    public static void SendStoryAchievement(bool watched) =>
        Send("Achievement", "story", stat =>
            (stat.type, stat.boss_info) = (watched ? "watched" : "skip", BuildCurrencyBossInfo()));

    /// <summary>
    /// The order is fixed as coins, stars, hearts. Callers pass spending as negative: an upgrade
    /// for 5 stars gives "0_-5_0".
    /// </summary>
    static string BuildCurrencyBossInfo(int coins = 0, int stars = 0, int hearts = 0) => $"{coins}_{stars}_{hearts}";

    static void Search(string counter, string type, string? amounts, Action<PlayerStat>? fill = null) =>
        Send("Search", counter, stat =>
        {
            (stat.type, stat.end_state) = (type, amounts);
            // Runs after type and end_state are set, so a fill may overwrite them.
            fill?.Invoke(stat);
        });

    /// <summary>
    /// The record is built inside the guard, so a failure while reading balances or position is
    /// caught as well. Without level progress the level is 1.
    /// </summary>
    static void Send(string eventName, string counter, Action<PlayerStat> fill) =>
        Log.Guard("[GameAnalytics]", () =>
        {
            var stat = new GamePlayerStat
            {
                counter = counter,
                currentLevel = GameServices.LevelProgress?.CurrentLevel ?? 1,
                game_mode_2 = StoryPosition,
                ad_ready = BuildAdReady(),
            };
            (stat.score, stat.currentBalance, stat.grantBalance) = GetBalances();
            fill(stat);
            stat.SendEvent(eventName);
            // Pinch and achievement events carry their amounts in boss_info and leave end_state
            // null, hence the fallback.
            Log.Info($"[GameAnalytics] Sent '{eventName}': {counter}, {stat.type}, {stat.end_state ?? stat.boss_info}");
        });
}
