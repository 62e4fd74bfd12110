/*
 * Keeps today's quest state in one save file: the version and day of the draw as plain numbers,
 * and progress, finished marks and accepted rewards as lists for daily and bonus quests. Daily and
 * Bonus hand these lists to a QuestList each. The keys are what finds stored values again, so a
 * renamed key reads as its default.
 */
namespace Kestrane.Game.Core.Quests;

/// <summary>The stored state of today's quests.</summary>
public sealed class QuestProgress
{
    const string SaveFile = "QuestProgress";

    public int CurrentQuestsVersion { get => Get("CurrentQuestsVersion", -1); set => Set("CurrentQuestsVersion", value); }

    /// <summary>The UTC day of the last draw.</summary>
    public (int Year, int Month, int Day) CurrentQuestDate
    {
        // With nothing stored this is 1 January of year 1, a valid date that no real draw can
        // have.
        get => (Get("CurrentQuestYear", 1), Get("CurrentQuestMonth", 1), Get("CurrentQuestDay", 1));
        set
        {
            Set("CurrentQuestYear", value.Year);
            Set("CurrentQuestMonth", value.Month);
            Set("CurrentQuestDay", value.Day);
        }
    }

    public SaveList<bool> DailyQuestsRewardsAccepted { get; } = new("_dailyQuestsRewardsAccepted", SaveFile);

    public SaveList<float> CurrentDailyQuestsProgress { get; } = new("_currentDailyQuestsProgress", SaveFile);

    public SaveList<bool> CurrentDailyQuestsFinished { get; } = new("_currentDailyQuestsFinished", SaveFile);

    public SaveList<bool> BonusQuestsRewardsAccepted { get; } = new("_bonusQuestsRewardsAccepted", SaveFile);

    public SaveList<float> CurrentBonusQuestsProgress { get; } = new("_currentBonusQuestsProgress", SaveFile);

    public SaveList<bool> CurrentBonusQuestsFinished { get; } = new("_currentBonusQuestsFinished", SaveFile);

    /// <summary>
    /// Built on first use and then kept, so the quests that are set on it are still there for the
    /// next caller.
    /// </summary>
    internal QuestList Daily =>
        field ??= new("daily", DailyQuestsRewardsAccepted, CurrentDailyQuestsProgress, CurrentDailyQuestsFinished);

    internal QuestList Bonus =>
        field ??= new("bonus", BonusQuestsRewardsAccepted, CurrentBonusQuestsProgress, CurrentBonusQuestsFinished);

    static int Get(string key, int otherwise) => SaveFileManager.Get(key, otherwise, SaveFile);

    static void Set(string key, int value) => SaveFileManager.Set(key, value, SaveFile);
}
