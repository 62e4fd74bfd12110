namespace Kestrane.Game.Core.Quests;

/// <summary>All quests that a day's are drawn from.</summary>
public abstract class QuestsDataBaseSO
{
    /// <summary>
    /// Progress is stored by position, so any change of the lists must raise this. All quests then start afresh.
    /// </summary>
    public int version;

    public abstract IReadOnlyList<QuestDataBase> GetDailyQuestsData();

    public abstract IReadOnlyList<QuestDataBase> GetBonusQuestsData();
}
