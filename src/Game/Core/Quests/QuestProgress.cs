namespace Kestrane.Game.Core.Quests;

/// <summary>What is stored of today's quests.</summary>
public sealed class QuestProgress
{
    internal const string SaveFile = "QuestProgress";

    public int CurrentQuestsVersion { get => Get("CurrentQuestsVersion", -1); set => Set("CurrentQuestsVersion", value); }

    /// <summary>The UTC day of the last draw.</summary>
    public (int Year, int Month, int Day) CurrentQuestDate
    {
        get => (Get("CurrentQuestYear", 1), Get("CurrentQuestMonth", 1), Get("CurrentQuestDay", 1));
        set
        {
            Set("CurrentQuestYear", value.Year);
            Set("CurrentQuestMonth", value.Month);
            Set("CurrentQuestDay", value.Day);
        }
    }

    public QuestList Daily { get; } = new("daily");

    public QuestList Bonus { get; } = new("bonus");

    static int Get(string key, int otherwise) => SaveFileManager.Get(key, otherwise, SaveFile);

    static void Set(string key, int value) => SaveFileManager.Set(key, value, SaveFile);
}
