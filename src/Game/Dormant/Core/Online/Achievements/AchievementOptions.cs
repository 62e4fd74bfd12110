/*
 * Debug options that fake the sign-in, change the stars and fill the achievement list, so that
 * AchievementManager has something to work on.
 */
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Services;

namespace Kestrane.Game.Dormant.Core.Online.Achievements;

/// <summary>Lets testers try achievements and their stars; the game itself defines none.</summary>
static class AchievementOptions
{
    const string Category = "Achievements";

    [DebugOption(Category)]
    static bool SignedInToAchievements
    {
        get => AchievementService.IsSignedIn;
        set => AchievementService.IsSignedIn = value;
    }

    [DebugOption(Category, Min = 0)]
    static int AchievementStars
    {
        // Reads 0 as long as there is no manager to ask.
        get => QVGameManager.Available ? QVGameManager.Instance.QuestRewards.GetStars() : 0;
        set => QVGameManager.Instance.QuestRewards.SetStars(value);
    }

    [DebugOption(Category)]
    static void ShowAchievements() => AchievementManager.OnAchievementButtonPressed();

    [DebugOption(Category)]
    static void AddTrialAchievements()
    {
        var manager = QVGameManager.Instance;
        // Emptied first, so that running the option again does not double the list.
        manager.Achievements.Clear();
        // Each goal reads the same level count: at level 25, the goal of 50 stands at 50 % and the
        // goal of 10 at 250 %.
        manager.Achievements.AddRange(new[] { 5, 10, 25, 50, 100 }.Select(
            goal => new QVAchievement($"Level {goal}", $"level_{goal}", $"level_{goal}", () => Prefs.UnlockedLevel, goal)));
        // The rewards must be there before stars are paid, or SetStars finds no item to announce.
        // The sign-in must come before the load, whose final check returns at once without it.
        manager.QuestRewards.Load();
        AchievementService.IsSignedIn = true;
        AchievementManager.LoadAchievementStatus();
    }
}
