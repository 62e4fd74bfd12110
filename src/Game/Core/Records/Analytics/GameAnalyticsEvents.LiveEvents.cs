/*
 * Reports the live events by packing several values into type_2, boss_info and end_state, joined
 * by underscores. A reader can tell the values apart only by position, so changing their order or
 * number changes what a report means. Starts, ends and event totals go through SendSummary,
 * payouts through SendGrant, and chests and uncovered gems through SendSink. The latter two add
 * the seasonal totals themselves; SendSummary does not, so its callers wrap the record in
 * WithTotals when they want them.
 */
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Records.Analytics.Texts;

namespace Kestrane.Game.Core.Records.Analytics;

/// <content>The cup, the survival run, the jigsaw, the hidden treasure and the season pass.</content>
public static partial class GameAnalyticsEvents
{
    /// <summary>
    /// Without WithTotals around the new record the start would carry no seasonal totals from here,
    /// as SendSummary passes its details on unchanged.
    /// </summary>
    public static void SendJoinGroupCupModeStart(int currentLevel, int currentBalance) =>
        SendSummary("cup_mode_start", currentLevel, currentBalance, WithTotals(new()));

    public static void SendJoinGroupCupModeEnd(string placementSummary, int currentLevel, int currentBalance) =>
        SendSummary("cup_mode_end", currentLevel, currentBalance, WithTotals(new() { type_2 = placementSummary }));

    /// <summary>
    /// This is the payout and goes out as a grant under the type "cup_mode"; the end of the cup is
    /// a separate summary event from SendJoinGroupCupModeEnd.
    /// </summary>
    public static void SendSearchCupModeReward(
        string placementSummary, string endState, int currentLevel, int currentBalance, int grantBalance) =>
        SendGrant(
            "cup_mode", currentLevel, currentBalance, grantBalance, new() { type_2 = placementSummary, end_state = endState });

    public static void SendJoinGroupDurovaZoderStart(string progressSummary, int currentLevel, int currentBalance) =>
        SendSummary("durova_zoder_start", currentLevel, currentBalance, WithTotals(new() { type_2 = progressSummary }));

    /// <summary>
    /// The outcome is written as "success" or "fail" in end_state, not as the text of a bool.
    /// </summary>
    public static void SendJoinGroupDurovaZoderEnd(string runSummary, bool success, int currentLevel, int currentBalance) =>
        SendSummary(
            "durova_zoder_end", currentLevel, currentBalance,
            WithTotals(new() { type_2 = runSummary, end_state = success ? "success" : "fail" }));

    public static void SendSearchDurovaZoderCompleted(string runSummary, int currentLevel, int currentBalance, int grantBalance)
    {
        // The clamped amount is used both as the grant and as end_state, so the two agree: -5
        // sends 0 and "0".
        var coins = Math.Max(0, grantBalance);
        SendGrant(
            "durova_zoder_completed", currentLevel, currentBalance, coins, new() { type_2 = runSummary, end_state = $"{coins}" });
    }

    public static void TrackJigsawPuzzleCompleted(
        string? puzzleId, string? puzzleCollectionId, int piecesNeeded, int piecesPlaced, IEnumerable<RewardItem?>? rewards,
        int currentLevel, int currentBalance)
    {
        // Without both ids the puzzle can't be named, and the completion is not reported, whatever
        // rewards it had.
        if (PuzzleName(puzzleId, puzzleCollectionId) is not { } puzzle)
            return;
        var summary = RewardSummaries.BuildRewardGrantSummary(rewards, includeCardGrant: true);
        // boss_info holds the pieces needed, then those placed: 12 and 9 give "12_9".
        SendGrant(
            "puzzle_completed", currentLevel, currentBalance, RewardSummaries.GetGrantedCoins(rewards),
            new() { type_2 = puzzle, boss_info = $"{piecesNeeded}_{piecesPlaced}", end_state = summary });
    }

    public static void TrackJigsawEventSummary(
        string? eventId, int piecesCollected, int piecesPlaced, int puzzlesCompleted, int currentLevel, int currentBalance)
    {
        // The id is the only thing that tells which event the totals belong to, so without one
        // nothing is sent.
        if (AnalyticsIds.NormalizeDashedId(eventId) is not { Length: > 0 } id)
            return;
        var progress = $"{piecesCollected}_{piecesPlaced}_{puzzlesCompleted}";
        SendSummary("puzzle", currentLevel, currentBalance, WithTotals(new() { type_2 = id, boss_info = progress }));
    }

    /// <summary>
    /// Uncovering a gem moves no coins, hence a sink of 0 with the picks in boss_info. Stage 2 with
    /// 25 squares, 3 gems and 1 uncovered gives the type_2 "2_25_3_1".
    /// </summary>
    public static void TrackHiddenPuzzleGemUncovered(
        int stageNumber, int totalSquares, int gemsPresent, int gemsUncovered, int picksUsed, int playerLevel,
        int currentBalance) =>
        SendSink(
            "hidden_door_gem_uncovered", playerLevel, currentBalance, 0,
            new() { type_2 = $"{stageNumber}_{totalSquares}_{gemsPresent}_{gemsUncovered}", boss_info = $"{picksUsed}" });

    /// <summary>
    /// Writes type_2 and boss_info in the same layout as TrackHiddenPuzzleGemUncovered, so keep the
    /// two in step. Coins come from GetGrantedCoinsIncludingChests here, not from the
    /// GetGrantedCoins that the jigsaw uses.
    /// </summary>
    public static void TrackHiddenPuzzleStageCompleted(
        int stageNumber, int totalSquares, int gemsPresent, int gemsUncovered, int picksUsed, IEnumerable<RewardItem?>? rewards,
        int playerLevel, int currentBalance) =>
        SendGrant(
            "hidden_door_completed", playerLevel, currentBalance, RewardSummaries.GetGrantedCoinsIncludingChests(rewards), new()
            {
                type_2 = $"{stageNumber}_{totalSquares}_{gemsPresent}_{gemsUncovered}",
                boss_info = $"{picksUsed}",
                end_state = RewardSummaries.BuildHiddenDoorRewardGrantSummary(rewards),
            });

    /// <summary>
    /// Unlike TrackJigsawEventSummary, this sends even when the id normalizes to nothing, and it
    /// leaves out WithTotals.
    /// </summary>
    public static void TrackHiddenPuzzleEventSummary(
        string? eventId, int totalPicksEarned, int totalTilesRevealed, int rewardsClaimedStages, int playerLevel,
        int currentBalance) =>
        SendSummary("hidden_puzzle", playerLevel, currentBalance, new()
        {
            type_2 = AnalyticsIds.NormalizeDashedId(eventId),
            boss_info = $"{totalPicksEarned}_{totalTilesRevealed}_{rewardsClaimedStages}",
        });

    /// <summary>
    /// A bool is written as "True" or "False", so season 4, tier 12 with premium gives "4_12_True".
    /// The balance has to be the one before the grant, as nothing here corrects it.
    /// </summary>
    public static void SendBattlePassClaimAnalytics(
        int seasonNumber, int tierNumber, bool isPremium, int coinsGranted, int spatulasGranted, int handsGranted,
            int wandsGranted,
        int currentLevel, int balanceBeforeGrant) =>
        SendGrant("battle_pass", currentLevel, balanceBeforeGrant, coinsGranted, new()
        {
            type_2 = $"{seasonNumber}_{tierNumber}_{isPremium}",
            end_state = $"{spatulasGranted}_{handsGranted}_{wandsGranted}",
        });

    /// <summary>
    /// type_2 has two parts here, the count of bonus tiers and the premium flag, against three for
    /// a single claim.
    /// </summary>
    public static void SendBattlePassBonusBankAnalytics(
        int bonusTierCount, bool isPremium, int coinsGranted, int spatulasGranted, int handsGranted, int wandsGranted,
        int currentLevel, int balanceBeforeGrant) =>
        SendGrant("battle_pass_bonus_bank", currentLevel, balanceBeforeGrant, coinsGranted, new()
        {
            type_2 = $"{bonusTierCount}_{isPremium}",
            end_state = $"{spatulasGranted}_{handsGranted}_{wandsGranted}",
        });

    /// <summary>
    /// Shares the type "open_chest" with SendOpenChestAnalytics; the fixed word "battlepass" takes
    /// the place of the source. The fourth and fifth places of end_state are constant zeros that
    /// keep the cards in sixth place: 1, 2 and 0 boosters with 3 cards give "1_2_0_0_0_3".
    /// </summary>
    public static void SendBattlePassOpenChestAnalytics(
        string? chestId, int tierNumber, bool isPremium, int coinsGranted, int spatulasGranted, int handsGranted,
            int wandsGranted,
        int cardsGranted, int currentLevel, int balanceBeforeGrant) =>
        SendSink("open_chest", currentLevel, balanceBeforeGrant, coinsGranted, new()
        {
            type_2 = $"{AnalyticsIds.NormalizeUnknownDashedId(chestId)}_battlepass_{tierNumber}_{isPremium}",
            boss_info = Facts.CardProgress(),
            end_state = $"{spatulasGranted}_{handsGranted}_{wandsGranted}_0_0_{cardsGranted}",
        });

    /// <summary>
    /// Both ids must be non-empty after normalization, because half a name would be ambiguous. The
    /// pattern rejects null and empty text alike, and callers take the null result as a sign to
    /// send nothing.
    /// </summary>
    static string? PuzzleName(string? puzzleId, string? collectionId) =>
        (AnalyticsIds.NormalizeDashedId(puzzleId), AnalyticsIds.NormalizeDashedId(collectionId))
            is ({ Length: > 0 } puzzle, { Length: > 0 } collection)
            ? $"{puzzle}_{collection}"
            : null;
}
