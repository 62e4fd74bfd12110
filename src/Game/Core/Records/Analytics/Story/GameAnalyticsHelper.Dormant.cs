/*
 * Describes further economy and promotion events and passes them to the class's Search and Send,
 * which add balances and level and catch failures. The fill callbacks run after those shared
 * fields are set, so they can replace the default story position.
 */
using Kestrane.Game.Core.Events.LiveEvents;
using Kestrane.Game.Core.Player.Rewards;

namespace Kestrane.Game.Core.Records.Analytics.Story;

/// <content>Events that the game does not send.</content>
public static partial class GameAnalyticsHelper
{
    /// <summary>
    /// Underscores in the id become hyphens because an underscore separates the parts: stage 3 with
    /// "red_fox" gives "3_red-fox", and without an id "3_0".
    /// </summary>
    static string JigsawLabel =>
        StoryFacts.Current.Jigsaw() is var (stage, id) && !string.IsNullOrEmpty(id)
            ? $"{stage}_{id.Replace('_', '-')}"
            : $"{stage}_0";

    /// <summary>
    /// Inactive modes are null and dropped by OfType, so no active mode gives an empty text.
    /// </summary>
    public static string GetActiveModes() =>
        string.Join(',', new[]
        {
            EventSystemManager.IsEventActive(EventType.CupMode) ? "cup_mode" : null,
            StoryFacts.Current.IsSurvivalRunInProgress() ? "durova_zoder" : null,
        }.OfType<string>());

    public static void SendCurrencySinkBuyMoves(int coinCost) => Search(Sink, "buy_moves", BuildCurrencyBossInfo(-coinCost));

    /// <summary>
    /// Coins, stars and hearts go into end_state, as in "100_1_0"; the other rewards go into
    /// game_mode.
    /// </summary>
    public static void SendCurrencyGrantLevelEnd(
        int levelNumber,
        int coinsGranted,
        int starsGranted,
        int heartsGranted = 0,
        int puzzlePiecesGranted = 0,
        int battlePassKeysGranted = 0,
        int pickaxesGranted = 0,
        int elixirsGranted = 0) =>
        Search(Grant, "level_end", BuildCurrencyBossInfo(coinsGranted, starsGranted, heartsGranted), stat =>
        {
            (stat.currentLevel, stat.type_2, stat.game_mode_2) = (levelNumber, JigsawLabel, AnalyticsTaxonomy.BuildGameMode2());
            stat.game_mode = RewardHelper.ConvertToBoosterTaxonomy(
                [], puzzlePiecesGranted, battlePassKeysGranted, pickaxesGranted, 0, elixirsGranted);
        });

    public static void SendPuzzleFreePiece() =>
        Search(Grant, "puzzle_free_piece", null, stat =>
            (stat.type_2, stat.game_mode) = (JigsawLabel, RewardHelper.ConvertToBoosterTaxonomy([], 1, 0)));

    public static void SendBattlePassActivateButton() =>
        Send("View Promotion", "user_behaviour", stat =>
        {
            // Without a room this reports "0_0", unlike GetStoryModeInfo, which falls back to
            // chapter 1.
            var (chapter, room) = StoryFacts.Current.Room() ?? (0, "0");
            (stat.type, stat.game_mode_2) = ("battle_pass_activate_button", $"{chapter}_{room}");
        });
}
