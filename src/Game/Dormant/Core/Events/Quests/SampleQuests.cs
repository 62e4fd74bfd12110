/*
 * Fills the quest framework with a database made in code, so nothing is loaded from a bundle. Each
 * of six kinds yields a daily and a bonus quest of the same type, and rewards are paid in coins
 * through RewardHelper.
 */
using Kestrane.Game.Core.Player.Rewards;

namespace Kestrane.Game.Dormant.Core.Events.Quests;

/// <summary>Quests to try the framework with. The game itself has none.</summary>
sealed class SampleQuests : QuestsSystemBase<SampleQuests.Database>
{
    public SampleQuests() => (RandomizeQuestsDaily, AutoFlagDDOL) = (true, false);

    /// <summary>
    /// Never null, but Initialize still waits for the bundles and the save file before it asks.
    /// </summary>
    protected override Database LoadQuestData() => new();

    /// <summary>
    /// The cast holds because Database makes only Quest records.
    /// </summary>
    protected override void AddQuestRewards(QuestDataBase questDataBase) =>
        RewardHelper.GrantReward(new("coins", ((Quest)questDataBase).Coins), "sample_quest");

    // The gallery's buttons add the progress.
    protected override void InitializeQuestsCallbacks()
    {
    }

    protected override void TearDownQuestsCallbacks()
    {
    }

    protected override void OnQuestsInitialized() => Log.Info($"[Quests] New ones come in {GetTimeUntilDailyQuestsReset()}.");

    public sealed record Quest(int Coins) : QuestDataBase;

    public sealed class Database : QuestsDataBaseSO
    {
        /// <summary>
        /// The position is the quest's type and part of its id, so reordering changes both.
        /// </summary>
        static readonly (string Title, string Icon)[] kinds =
        [
            ("Win levels", "Icons/Trophy"), ("Find extra words", "Icons/Star"), ("Use hints", "UI/HintIcon"),
            ("Lay puzzle pieces", "Icons/Puzzle"), ("Open gifts", "Icons/Gift"), ("Collect keys", "Icons/Key"),
        ];

        public override IReadOnlyList<QuestDataBase> GetDailyQuestsData() => List(firstId: 1, required: 3, coins: 20);

        /// <summary>
        /// Both pools have six entries and are shuffled with the same seed, so in the same order
        /// they would yield the same types each day. Reversed, type 0 stands where the daily pool
        /// has type 5.
        /// </summary>
        public override IReadOnlyList<QuestDataBase> GetBonusQuestsData() =>
            [.. List(firstId: 101, required: 5, coins: 50).Reverse()];

        /// <summary>
        /// For "Use hints" at position 2 the daily id is 1 + 2 = 3 and the bonus id 101 + 2 = 103,
        /// both of type 2. The id ranges 1 to 6 and 101 to 106 do not meet.
        /// </summary>
        static Quest[] List(int firstId, int required, int coins) =>
        [
            .. kinds.Select((kind, type) => new Quest(coins)
            {
                QuestID = firstId + type,
                QuestTitle = kind.Title,
                QuestType = type,
                NumRequired = required,
                Icon = kind.Icon,
            }),
        ];
    }
}
