namespace Kestrane.Game.Dormant.Core.Events.Quests;

/// <summary>One quest. A game derives from it to add the reward.</summary>
public abstract record QuestDataBase
{
    public int QuestID { get; init; }

    public string QuestTitle { get; init; } = "";

    /// <summary>The kind of action that advances it, as the game numbers them.</summary>
    public int QuestType { get; init; }

    public int NumRequired { get; init; }

    /// <summary>The path of a picture.</summary>
    public string Icon { get; init; } = "";
}
