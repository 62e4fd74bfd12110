/*
 * Keeps the version and the UTC date of the last draw, and the state of the daily and bonus
 * quests, under separate keys of one save file. QuestsSystemBase compares version and date with
 * the current ones to decide on a reset, and works on the lists through Daily and Bonus.
 */
namespace Kestrane.Game.Dormant.Core.Events.Quests;

/// <summary>The stored state of today's quests.</summary>
public sealed class QuestProgress
{
    const string SaveFile = "QuestProgress";

    /// <summary>
    /// The default of -1 differs from a database version of zero or more, so a new save is reset at
    /// the first refresh.
    /// </summary>
    public int CurrentQuestsVersion { get => Get("CurrentQuestsVersion", -1); set => Set("CurrentQuestsVersion", value); }

    // The UTC day of the last draw.
    public int CurrentQuestDay { get => Get("CurrentQuestDay", 1); set => Set("CurrentQuestDay", value); }

    public int CurrentQuestMonth { get => Get("CurrentQuestMonth", 1); set => Set("CurrentQuestMonth", value); }

    public int CurrentQuestYear { get => Get("CurrentQuestYear", 1); set => Set("CurrentQuestYear", value); }

    /// <summary>
    /// Joins the three stored numbers so that a day is compared and replaced as a whole.
    /// </summary>
    internal (int Year, int Month, int Day) CurrentQuestDate
    {
        get => (CurrentQuestYear, CurrentQuestMonth, CurrentQuestDay);
        set => (CurrentQuestYear, CurrentQuestMonth, CurrentQuestDay) = value;
    }

    /// <summary>
    /// The first string is the key of the stored list; under another one the saved state would not
    /// be found.
    /// </summary>
    public SaveList<bool> DailyQuestsRewardsAccepted { get; } = new("_dailyQuestsRewardsAccepted", SaveFile);

    public SaveList<float> CurrentDailyQuestsProgress { get; } = new("_currentDailyQuestsProgress", SaveFile);

    public SaveList<bool> CurrentDailyQuestsFinished { get; } = new("_currentDailyQuestsFinished", SaveFile);

    public SaveList<bool> BonusQuestsRewardsAccepted { get; } = new("_bonusQuestsRewardsAccepted", SaveFile);

    public SaveList<float> CurrentBonusQuestsProgress { get; } = new("_currentBonusQuestsProgress", SaveFile);

    public SaveList<bool> CurrentBonusQuestsFinished { get; } = new("_currentBonusQuestsFinished", SaveFile);

    /// <summary>
    /// Created once and kept, because the drawn quests live only in the QuestList and a new one
    /// would have none.
    /// </summary>
    internal QuestList Daily =>
        field ??= new("daily", DailyQuestsRewardsAccepted, CurrentDailyQuestsProgress, CurrentDailyQuestsFinished);

    internal QuestList Bonus =>
        field ??= new("bonus", BonusQuestsRewardsAccepted, CurrentBonusQuestsProgress, CurrentBonusQuestsFinished);

    static int Get(string key, int otherwise) => SaveFileManager.Get(key, otherwise, SaveFile);

    static void Set(string key, int value) => SaveFileManager.Set(key, value, SaveFile);
}
