namespace Kestrane.Game.Dormant.Core.Events.Quests;

/// <summary>The pool that each day's quests are drawn from.</summary>
public abstract class QuestsDataBaseSO
{
    /// <summary>Progress is stored by index, so any change to the lists must increment this, which resets all quests.</summary>
    public int version;

    public abstract IReadOnlyList<QuestDataBase> GetDailyQuestsData();

    public abstract IReadOnlyList<QuestDataBase> GetBonusQuestsData();
}
