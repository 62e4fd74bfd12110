/*
 * Translates loosely typed reports, an event name and a parameter dictionary, into calls of
 * SendGrant and SendSink. Three public methods each serve their own set of names, so a caller can
 * try them in turn until one answers true. That answer is about the name alone: a report dropped
 * for want of usable parameters still counts as handled. The stamp collection names go through a
 * private method each, and those that pay rewards share ReadGrant for the coins and the earlier
 * balance.
 */
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Records.Analytics.Texts;

using Parameters = System.Collections.Generic.IReadOnlyDictionary<string, object?>;

namespace Kestrane.Game.Core.Records.Analytics;

/// <content>
/// Turns what the live-event framework reports, a name with parameters, into the game's events. Each adapter answers whether it
/// knows the name, also when the parameters give it nothing to send.
/// </content>
public static partial class GameAnalyticsEvents
{
    const string RewardsKey = "grantedRewards";
    const string BalanceKey = "currentBalanceBeforeGrant";

    public static bool TryTrackStampCollectionEvent(string eventName, Parameters? parameters)
    {
        // The switch only picks the sender. Keeping it apart from the call lets the answer rest on
        // the name, so a new name needs just one more arm here.
        Action<Parameters>? send = eventName switch
        {
            "open_chest" => SendOpenChestAnalytics,
            "purple_card_star_grant" => SendPurpleCardStarGrantAnalytics,
            "card_collection_complete" => SendCardCollectionCompleteAnalytics,
            "card_collection_grand_prize" => SendCardCollectionGrandPrizeAnalytics,
            _ => null,
        };
        // A known name without parameters sends nothing, yet the method still answers true.
        if (parameters is not null)
            send?.Invoke(parameters);
        return send is not null;
    }

    public static bool TryTrackJigsawAnalyticsEvent(
        string eventName, Parameters? parameters, int currentLevel, int currentBalance)
    {
        if (eventName != "puzzle_free_piece")
            return false;
        // PuzzleName gives null unless both ids survive normalization, and then no event goes out.
        var puzzle = PuzzleName(parameters.GetAnalyticsString("puzzleId"), parameters.GetAnalyticsString("puzzleCollectionId"));
        // Only a positive number of pieces is reported. The grant carries 0 coins, and the pieces
        // take the fourth place of end_state: 3 pieces give "0_0_0_3_0".
        if (puzzle is not null && parameters.GetAnalyticsInt("grantedPieces") is > 0 and var pieces)
            SendGrant(eventName, currentLevel, currentBalance, 0, new() { type_2 = puzzle, end_state = $"0_0_0_{pieces}_0" });
        return true;
    }

    public static bool TryTrackBattlePassAnalyticsEvent(string eventName, Parameters? parameters, int currentLevel)
    {
        if (eventName != "battle_pass_unclaimed")
            return false;
        if (parameters is null)
            return true;
        var rewards = parameters.GetAnalyticsRewards(RewardsKey);
        // The balance is passed on as the parameters give it, without the fallback that ReadGrant
        // applies.
        SendGrant(eventName, currentLevel, parameters.GetAnalyticsInt(BalanceKey), RewardSummaries.GetGrantedCoins(rewards), new()
        {
            type_2 = $"{parameters.GetAnalyticsInt("unclaimedTiers")}_{parameters.GetAnalyticsBool("hasPremium")}",
            end_state = RewardSummaries.BuildBoosterSummary(rewards),
        });
        return true;
    }

    static void SendOpenChestAnalytics(Parameters parameters)
    {
        var (rewards, coins, balance) = ReadGrant(parameters);
        var chest = AnalyticsIds.NormalizeUnknownDashedId(parameters.GetAnalyticsString("chestId"));
        // Two underscores end type_2, leaving empty the two places where
        // SendBattlePassOpenChestAnalytics writes the tier and the premium flag. Both methods thus
        // give four parts under the same "open_chest" type.
        SendSink("open_chest", KestraneEventProgress.GetSharedEventLevel(), balance, coins, new()
        {
            type_2 = $"{chest}_{parameters.GetAnalyticsString("sourceCategory")}__",
            boss_info = Facts.CardProgress(),
            end_state = RewardSummaries.BuildRewardGrantSummary(rewards, includeCardGrant: true),
        });
    }

    static void SendPurpleCardStarGrantAnalytics(Parameters parameters)
    {
        var source = AnalyticsIds.NormalizePackSource(parameters.GetAnalyticsString("packSource"));
        var pack = AnalyticsIds.NormalizePackId(parameters.GetAnalyticsString("packId"));
        // An event without a source or a pack is dropped, while TryTrackStampCollectionEvent still
        // answers true.
        if (source.Length == 0 || pack.Length == 0)
            return;
        // The balance sent here is the count of sparks before the grant, not coins, so the coin
        // amount is 0 and the sparks granted go into end_state.
        SendGrant(
            "purple_card_star_grant", KestraneEventProgress.GetSharedEventLevel(), Count("currentSparksBeforeGrant"), 0,
            new() { type_2 = source, game_mode = $"{pack}_{Count("cardsInPack")}", end_state = $"{Count("sparksGranted")}" });

        // Negative counts become 0, so -2 is written as "0".
        int Count(string key) => Math.Max(0, parameters.GetAnalyticsInt(key));
    }

    static void SendCardCollectionCompleteAnalytics(Parameters parameters)
    {
        // A collection whose id normalizes to null or empty text is not reported.
        if (AnalyticsIds.NormalizeDashedId(parameters.GetAnalyticsString("collectionId")) is { Length: > 0 } set)
            SendCollectionPrize("card_collection_complete", set, parameters);
    }

    /// <summary>
    /// The grand prize belongs to no single set, so type_2 stays null.
    /// </summary>
    static void SendCardCollectionGrandPrizeAnalytics(Parameters parameters) =>
        SendCollectionPrize("card_collection_grand_prize", set: null, parameters);

    static void SendCollectionPrize(string type, string? set, Parameters parameters)
    {
        var (rewards, coins, balance) = ReadGrant(parameters);
        SendGrant(type, KestraneEventProgress.GetSharedEventLevel(), balance, coins, new()
        {
            type_2 = set,
            boss_info = Facts.CardProgress(),
            end_state = RewardSummaries.BuildRewardGrantSummary(rewards, includeCardGrant: false),
        });
    }

    static (IEnumerable<RewardItem?>? Rewards, int Coins, int Balance) ReadGrant(Parameters parameters)
    {
        var rewards = parameters.GetAnalyticsRewards(RewardsKey);
        var coins = RewardSummaries.GetGrantedCoins(rewards);
        // The coins must be known before the balance, since the fallback subtracts them. With 0
        // given, 40 coins granted and 140 held now, the balance before the grant is 100; a given
        // balance above 0 is taken as it is.
        return (rewards, coins, ResolveCoinBalanceBeforeGrant(parameters.GetAnalyticsInt(BalanceKey), coins));
    }
}
