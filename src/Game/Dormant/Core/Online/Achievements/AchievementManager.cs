using System.Collections;
using System.Globalization;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Services;

namespace Kestrane.Game.Dormant.Core.Online.Achievements;

/// <summary>Mirrors the game's achievements to the platform's service, and pays stars for those that are complete.</summary>
public static class AchievementManager
{
    public const string AndroidSignInText =
        "Sign in to Google Play Games in Settings > Google > Play Games to allow achievements!";

    static readonly PerGame<State> state = new(() => new());

    /// <summary>Reports a completed achievement in place of the default event.</summary>
    public static Action<QVAchievement>? AchievementTrackingDelegate
    {
        get => state.Value.Tracking;
        set => state.Value.Tracking = value;
    }

    extension(QVGameManager game)
    {
        /// <summary>The achievements; this game defines none.</summary>
        public List<QVAchievement> Achievements => state.Value.Achievements;

        public QVQuestRewards QuestRewards => state.Value.QuestRewards;

        /// <summary>Initialises achievement tracking.</summary>
        public void InitAchievements() =>
            InitAchievements(static isSignedIn =>
            {
                if (isSignedIn)
                    Log.Info("Successfully signed into achievements backend.");
                else
                    Log.Error("Failed to sign into achievements backend.");
            });
    }

    /// <summary>
    /// Would sign the player in to the platform. This game leaves that to the player, and so there is no answer.
    /// </summary>
    public static void InitAchievements(Action<bool> callback)
    {
    }

    /// <summary>Takes over what the service knows, and then reports what it lacks.</summary>
    public static void LoadAchievementStatus() => AchievementService.Load().ThenOnMain(loading =>
    {
        foreach (var (id, percent) in loading.IsCompletedSuccessfully ? loading.Result : [])
            TakeOver(id, percent);
        CheckAchievementUnlock();
    });

    /// <summary>Reports all progress that is new. Calls during a pass are merged into one further pass.</summary>
    public static void CheckAchievementUnlock()
    {
        if (!AchievementService.IsSignedIn)
            return;
        state.Value.ShouldCheckAgain = true;
        if (state.Value.Checking is not { IsOver: false })
            state.Value.Checking = QVGameManager.Instance.RunCoroutine(ProcessAchievements());
    }

    public static void ReportProgressCallback(QVAchievement achievement, bool success)
    {
        if (!success)
        {
            state.Value.ShouldCheckAgain = true;
            return;
        }
        if (GetCachedProgress(achievement) < 100)
            ReportAchievementEvent(achievement);
        SetCachedProgress(achievement, achievement.GetProgress());
    }

    public static void ReportAchievementEvent(QVAchievement achievement)
    {
        var progress = achievement.GetProgress();
        if (progress < 100)
            return;
        if (AchievementTrackingDelegate is { } track)
        {
            track(achievement);
            return;
        }
        Log.Info("Achievement Tracking Delegate is null, using default event.");
        new PlayerStat(useDefaultValues: true)
        {
            counter = StatConsts.COUNTER_ACHVT,
            type = achievement.ID,
            type_2 = achievement.TrackingName,
            end_state = progress.ToString(CultureInfo.InvariantCulture),
        }.SendEvent(StatConsts.EVENT_ACHVT);
    }

    public static double GetCachedProgress(QVAchievement achievement) =>
        state.Value.AchievementProgress.GetValueOrDefault(achievement.ID);

    /// <summary>Raises the progress that the service is known to hold; it never goes down.</summary>
    public static void SetCachedProgress(QVAchievement achievement, double progress) =>
        state.Value.AchievementProgress[achievement.ID] = MathF.Max((float)GetCachedProgress(achievement), (float)progress);

    // Nothing here can sign the player in, so the button says how to instead of staying silent.
    public static void OnAchievementButtonPressed()
    {
        if (!AchievementService.IsSignedIn)
        {
            SpawnErrorDialog();
            return;
        }
        Log.Info("User authenticated, showing achievements");
        new AchievementsWindow().Open();
    }

    public static void SpawnErrorDialog()
    {
        Log.Info("Spawning Error Dialog");
        new SocialSigninMessage(AndroidSignInText).Open();
    }

    static void TakeOver(string id, double percent)
    {
        if (state.Value.Achievements.Find(each => each.ID == id) is not { } achievement)
        {
            Log.Error($"Achievement with ID {id} from LoadAchievements is not present in QVGameManager.Instance.Achievements.");
            return;
        }
        if (percent >= 100)
            QVGameManager.Instance.QuestRewards.Award(achievement);
        SetCachedProgress(achievement, percent);
    }

    static IEnumerator ProcessAchievements()
    {
        while (state.Value.ShouldCheckAgain)
        {
            state.Value.ShouldCheckAgain = false;
            foreach (var achievement in state.Value.Achievements.OrderBy(DistanceFromCompletion).ToList())
            {
                if (Process(achievement))
                    yield return Wait.Seconds(1);
            }
        }
    }

    static double DistanceFromCompletion(QVAchievement achievement) =>
        GetCachedProgress(achievement) is <= 100 and var known ? 100 - known : int.MaxValue;

    /// <returns>Whether the service needs a rest before the next one.</returns>
    static bool Process(QVAchievement achievement)
    {
        try
        {
            var progress = achievement.GetProgress();
            if (progress >= 100)
                QVGameManager.Instance.QuestRewards.Award(achievement);
            if (progress < 1 || progress - GetCachedProgress(achievement) < 0.01)
                return false;
            Log.Info($"Achievements - Achievement setting {achievement.CanonicalName} progress to {progress}");
            AchievementService.Report(achievement.ID, progress)
                .ThenOnMain(report => ReportProgressCallback(achievement, report.IsCompletedSuccessfully));
        }
        catch (Exception e)
        {
            Log.Warning($"Achievements - Exception while checking achievement unlock {achievement.CanonicalName}: {e.Message}");
        }
        return true;
    }

    sealed class State
    {
        public List<QVAchievement> Achievements { get; } = [];

        public QVQuestRewards QuestRewards { get; } = new();

        public Dictionary<string, double> AchievementProgress { get; } = [];

        public Routine? Checking { get; set; }

        public bool ShouldCheckAgain { get; set; }

        public Action<QVAchievement>? Tracking { get; set; }
    }
}
