/*
 * Loads a quest database once bundles and save file are ready, and draws the day's quests from it.
 * Refresh is the core: it compares the stored version and UTC date with the current ones and then
 * resets, redraws or leaves everything alone. Reading quests and adding progress go through it
 * first, so a new day takes effect at the next such call and needs no timer. Progress, finished
 * flags and paid rewards are stored by index in QuestProgress, while callers name quests by id.
 */
using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Game.Dormant.Core.Start.Bundles;

namespace Kestrane.Game.Dormant.Core.Events.Quests;

/// <summary>
/// Draws daily and bonus quests for every UTC day, counts their progress, and pays each once. A game derives its own system from
/// it; this one has only the gallery's sample.
/// </summary>
public abstract class QuestsSystemBase<T> : StrictSingleton<QuestsSystemBase<T>>
    where T : QuestsDataBaseSO
{
    public const string QUEST_DATA_NAME = "QuestData.asset";

    readonly QuestProgress progress = new();
    readonly Listeners onQuestDataReady = new();
    /// <summary>
    /// Null until Initialize succeeds; Refresh and the draws rely on it being set.
    /// </summary>
    T? questData;

    /// <summary>Whether progress of the right type counts for a quest.</summary>
    public delegate bool IsQuestValidCallback(QuestDataBase questData);

    /// <summary>
    /// If the pool holds fewer quests than this, none are drawn.
    /// </summary>
    public int NumDailyQuests { get; init; } = 3;

    public int NumBonusQuests { get; init; } = 3;

    /// <summary>Draws by the date, the same on every device, instead of taking the first quests.</summary>
    public bool RandomizeQuestsDaily { get; init; }

    /// <summary>
    /// Raised with the quest's id when it reaches its target, once until the next reset.
    /// </summary>
    public Listeners<int> OnQuestProgressFinished { get; } = new();

    public Listeners<int> OnQuestRewardAccepted { get; } = new();

    public Listeners OnQuestsReset { get; } = new();

    static (int Year, int Month, int Day) Today => (GameTime.UtcNow.Year, GameTime.UtcNow.Month, GameTime.UtcNow.Day);

    /// <summary>
    /// Counts to the next UTC midnight: at 22:30 UTC it gives 1:30, at midnight a full day.
    /// </summary>
    public static TimeSpan GetTimeUntilDailyQuestsReset() => TimeSpan.FromDays(1) - GameTime.UtcNow.TimeOfDay;

    public static TimeSpan GetTimeUntilBonusQuestsReset() => GetTimeUntilDailyQuestsReset();

    /// <summary>Adds a listener, and calls it at once when today's quests are there already.</summary>
    public void OnQuestDataReady(Action listener)
    {
        if (progress.Daily.Quests is not null)
            listener();
        // Initialize raises this only once, so a listener that comes later depends on the direct
        // call above.
        onQuestDataReady.Add(listener);
    }

    public void RemoveOnQuestDataReady(Action listener) => onQuestDataReady.Remove(listener);

    public bool IsQuestDataReady() => questData is not null;

    /// <summary>Loads the database once the bundles are ready; returns whether it is loaded.</summary>
    public bool Initialize()
    {
        // Repeated calls are cheap and harmless: once loaded it returns true at once, and while
        // something is missing it returns false and can be tried again.
        if (IsQuestDataReady() || !AssetManager.AssetBundlesReady() || !SaveFileManager.IsLoaded)
            return IsQuestDataReady();
        questData = LoadQuestData();
        if (questData is null)
        {
            Log.Error($"Questdata failed to load! {QUEST_DATA_NAME} is not present in the asset bundle.");
            return false;
        }
        // The draw precedes the notifications so that listeners find quests. On a new day
        // OnQuestsReset is therefore raised before OnQuestsInitialized runs.
        Refresh();
        OnQuestsInitialized();
        onQuestDataReady.Raise();
        return true;
    }

    public IReadOnlyList<QuestDataBase> GetCurrentDailyQuests() => GetQuests(progress.Daily);

    public IReadOnlyList<QuestDataBase> GetCurrentBonusQuests() => GetQuests(progress.Bonus);

    /// <summary>
    /// A copy in the order of the quests, taken without a refresh; ask for the quests first to have
    /// both from the same day.
    /// </summary>
    public List<float> GetCurrentDailyQuestsProgress() => IsQuestDataReady() ? progress.Daily.Progress.ToList() : [];

    public List<float> GetCurrentBonusQuestsProgress() => IsQuestDataReady() ? progress.Bonus.Progress.ToList() : [];

    /// <summary>Advances all of today's quests of a type that pass a test, also beyond their target.</summary>
    public void AddQuestProgress(float questProgressIncrement, int questType, IsQuestValidCallback isQuestValid)
    {
        // Progress that arrives before the database is loaded is dropped, not kept for later.
        if (!IsQuestDataReady())
            return;
        // Must come before counting: after midnight the increment would otherwise go to
        // yesterday's quests and be wiped by the next reset.
        Refresh();
        foreach (var list in (QuestList[])[progress.Daily, progress.Bonus])
            list.AddProgress(questProgressIncrement, Counts, OnQuestProgressFinished.Raise);

        bool Counts(QuestDataBase quest) => quest.QuestType == questType && isQuestValid(quest);
    }

    public bool IsDailyQuestProgressCompleted(int questId) => IsCompleted(progress.Daily, questId);

    public bool IsBonusQuestProgressCompleted(int questId) => IsCompleted(progress.Bonus, questId);

    public bool IsDailyQuestRewardsAccepted(int questId) => IsAccepted(progress.Daily, questId);

    public bool IsBonusQuestRewardsAccepted(int questId) => IsAccepted(progress.Bonus, questId);

    public void OnDailyQuestRewardsAccepted(int questId) => Accept(progress.Daily, questId);

    public void OnBonusQuestRewardsAccepted(int questId) => Accept(progress.Bonus, questId);

    /// <summary>
    /// False as long as no quests are drawn; otherwise true if one has reached its target and its
    /// reward is unpaid.
    /// </summary>
    public bool DailyQuestsHaveOutstandingRewards() => progress.Daily.HasOutstandingRewards;

    public bool BonusQuestsHaveOutstandingReward() => progress.Bonus.HasOutstandingRewards;

    /// <summary>Subscribes to the events that advance quests.</summary>
    protected abstract void InitializeQuestsCallbacks();

    protected abstract void TearDownQuestsCallbacks();

    protected abstract void AddQuestRewards(QuestDataBase questDataBase);

    protected abstract void OnQuestsInitialized();

    /// <summary>
    /// An asset of another type becomes null here, which Initialize logs as a failed load.
    /// </summary>
    protected virtual T? LoadQuestData() => AssetManager.Instance.LoadQuestDataSO(BundleType.Data, QUEST_DATA_NAME) as T;

    protected override void OnStart()
    {
        base.OnStart();
        // May return false when the bundles are not ready yet; the callbacks are subscribed all
        // the same, and GetQuests tries again.
        Initialize();
        InitializeQuestsCallbacks();
    }

    protected override void OnDestroyed() => TearDownQuestsCallbacks();

    /// <summary>
    /// An unknown id has index -1, for which ElementAtOrDefault gives false.
    /// </summary>
    static bool IsCompleted(QuestList list, int questId) => list.Finished.ElementAtOrDefault(list.IndexOf(questId));

    IReadOnlyList<QuestDataBase> GetQuests(QuestList list)
    {
        if (!Initialize())
        {
            Log.Error("Tried to get quests before asset bundles are initialized!");
            return [];
        }
        Refresh();
        // Not null here, because Refresh has drawn both lists by now.
        return list.Quests!;
    }

    void Refresh()
    {
        // Any difference in date counts, also a clock set back. With the same version and day but
        // no quests in memory, as after a restart, the quests are drawn again and the stored
        // progress is kept.
        if (progress.CurrentQuestsVersion != questData!.version || progress.CurrentQuestDate != Today)
            ResetQuests();
        else if (progress.Daily.Quests is null)
            DrawQuests();
    }

    /// <summary>
    /// Must give the same quests in the same order for a given day and version, since the stored
    /// lists refer to them by index.
    /// </summary>
    void DrawQuests()
    {
        progress.Daily.Quests = GetQuestData(NumDailyQuests, questData!.GetDailyQuestsData());
        progress.Bonus.Quests = GetQuestData(NumBonusQuests, questData.GetBonusQuestsData());
    }

    void ResetQuests()
    {
        (progress.CurrentQuestsVersion, progress.CurrentQuestDate) = (questData!.version, Today);
        // The draw comes before the resets, which size the stored lists by the number of quests.
        // Version and date are already written, so a listener of OnQuestsReset that asks for
        // quests does not cause another reset.
        DrawQuests();
        progress.Daily.Reset();
        progress.Bonus.Reset();
        OnQuestsReset.Raise();
    }

    QuestDataBase[] GetQuestData(int numQuests, IReadOnlyList<QuestDataBase> allQuests)
    {
        if (allQuests.Count < numQuests)
        {
            Log.Error(
                $"Error retrieving daily quests, asked for {numQuests} quests, "
                + $"but there are only {allQuests.Count} quests in the scriptable object!");
            return [];
        }
        // Shuffling a copy leaves the database's own list in its order.
        QuestDataBase[] quests = [.. allQuests];
        // Day, month and year occupy separate bits, so each date has a seed of its own: month 3
        // and day 9 add 3 * 256 + 9 = 777 to the year's part. Daily and bonus draws of a day share
        // the seed.
        if (RandomizeQuestsDaily)
            new Rng((ulong)(Today.Year % 10_000 << 14 | Today.Month << 8 | Today.Day)).Shuffle(quests);
        return quests[..numQuests];
    }

    bool IsAccepted(QuestList list, int questId) =>
        list.RewardsAccepted.ElementAtOrDefault(
            Locate(list, questId, $"Error checking if {list.Kind} quest rewards are accepted!"));

    void Accept(QuestList list, int questId)
    {
        var index = Locate(list, questId, "Error accepting quest rewards!");
        // Returns without reward or event for an unknown quest, for lists not yet filled and for a
        // reward already paid.
        if (index < 0 || index >= list.RewardsAccepted.Count || list.RewardsAccepted[index])
            return;
        // The flag is set before the reward is added, so accepting the same quest again from
        // within AddQuestRewards does nothing.
        SaveTransaction.Run(() =>
        {
            list.RewardsAccepted[index] = true;
            AddQuestRewards(list.Quests![index]);
        });
        OnQuestRewardAccepted.Raise(questId);
    }

    int Locate(QuestList list, int questId, string errorPrefix)
    {
        var index = list.IndexOf(questId);
        // Before the database is loaded no id can be found, so that case is not logged.
        if (index < 0 && IsQuestDataReady())
            Log.Error($"{errorPrefix} The quest with id: {questId} cannot be found in quest list!");
        return index;
    }
}
