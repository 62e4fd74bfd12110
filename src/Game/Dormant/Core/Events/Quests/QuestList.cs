namespace Kestrane.Game.Dormant.Core.Events.Quests;

/// <summary>Today's daily or bonus quests. The three stored lists are parallel to them and save every change.</summary>
/// <param name="kind">"daily" or "bonus", for the log.</param>
/// <param name="rewardsAccepted">Whether each quest's reward was paid.</param>
/// <param name="progress">How far each quest is.</param>
/// <param name="finished">Whether each quest has reached its target.</param>
sealed class QuestList(string kind, SaveList<bool> rewardsAccepted, SaveList<float> progress, SaveList<bool> finished)
{
    public string Kind => kind;

    /// <summary>Null until they are drawn. The draw is not stored: it is deterministic for a day.</summary>
    public IReadOnlyList<QuestDataBase>? Quests { get; set; }

    public SaveList<bool> RewardsAccepted => rewardsAccepted;

    public SaveList<float> Progress => progress;

    public SaveList<bool> Finished => finished;

    public bool HasOutstandingRewards =>
        (Quests ?? []).Zip(Progress, RewardsAccepted).Any(each => !each.Third && each.Second >= each.First.NumRequired);

    /// <summary>-1 for a quest that is not among today's.</summary>
    public int IndexOf(int questId) => (Quests ?? []).Select(quest => quest.QuestID).ToList().IndexOf(questId);

    public void Reset()
    {
        Fill(RewardsAccepted);
        Fill(Progress);
        Fill(Finished);

        void Fill<T>(SaveList<T> list)
        {
            list.Clear();
            list.AddRange(new T[Quests!.Count]);
        }
    }

    public void AddProgress(float increment, Predicate<QuestDataBase> counts, Action<int> onFinished)
    {
        if (Quests is null || Progress.Count != Quests.Count || Finished.Count != Quests.Count)
            return;
        foreach (var (i, quest) in Quests.Index().Where(each => counts(each.Item)))
        {
            Progress[i] += increment;
            if (Finished[i] || Progress[i] < quest.NumRequired)
                continue;
            Finished[i] = true;
            onFinished(quest.QuestID);
        }
    }
}
