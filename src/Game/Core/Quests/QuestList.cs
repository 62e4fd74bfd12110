namespace Kestrane.Game.Core.Quests;

/// <summary>Today's daily or bonus quests. The three stored lists run parallel to them, and write every change through.</summary>
/// <param name="kind">"daily" or "bonus", as the keys of the save file have it.</param>
public sealed class QuestList(string kind)
{
    public string Kind => kind;

    /// <summary>Null until they are drawn. The draw is not stored: it comes out the same all day.</summary>
    public IReadOnlyList<QuestDataBase>? Quests { get; internal set; }

    public SaveList<bool> RewardsAccepted { get; } = new($"_{kind}QuestsRewardsAccepted", QuestProgress.SaveFile);

    public SaveList<float> Progress { get; } = new($"_current{Capital(kind)}QuestsProgress", QuestProgress.SaveFile);

    public SaveList<bool> Finished { get; } = new($"_current{Capital(kind)}QuestsFinished", QuestProgress.SaveFile);

    internal bool HasOutstandingRewards =>
        (Quests ?? []).Zip(Progress, RewardsAccepted).Any(each => !each.Third && each.Second >= each.First.NumRequired);

    /// <summary>-1 for a quest that is not among today's.</summary>
    internal int IndexOf(int questId) => (Quests ?? []).Select(quest => quest.QuestID).ToList().IndexOf(questId);

    internal void Reset()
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

    internal void AddProgress(float increment, Predicate<QuestDataBase> counts, Action<int> onFinished)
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

    static string Capital(string word) => char.ToUpperInvariant(word[0]) + word[1..];
}
