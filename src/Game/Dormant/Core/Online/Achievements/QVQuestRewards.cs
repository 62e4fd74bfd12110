using Kestrane.Game.Dormant.Ui.Toasts;

namespace Kestrane.Game.Dormant.Core.Online.Achievements;

/// <summary>The stars that achievements pay, and the items that they unlock.</summary>
public sealed class QVQuestRewards
{
    const string StarsKey = "QVQuestRewards_Stars";
    const int StarsPerAchievement = 3;

    /// <summary>Empty until <see cref="Load"/>.</summary>
    public QuestReward[] Rewards { get; private set; } = [];

    /// <summary>What applies each item, by its id.</summary>
    public Dictionary<int, Action> RewardActivators { get; } = [];

    public int GetStars() => QVPrefs.GetInt(StarsKey);

    public void SetStars(int value)
    {
        var before = GetStars();
        foreach (var reward in Rewards.Where(reward => before < reward.Cost && reward.Cost <= value))
        {
            Log.Info($"Unlocked reward {reward}");
            AchievementToastController.Send($"Unlocked a new {reward.Category} collection item!");
        }
        QVPrefs.SetInt(StarsKey, value);
    }

    /// <summary>Pays an achievement's stars, once.</summary>
    public void Award(QVAchievement achievement)
    {
        var paidKey = $"QVQuestRewards_Granted_{achievement.ID}";
        if (QVPrefs.GetBool(paidKey))
            return;
        SetStars(GetStars() + StarsPerAchievement);
        QVPrefs.SetBool(paidKey, true);
        Log.Info($"Added {StarsPerAchievement} stars for {achievement.CanonicalName}");
    }

    /// <summary>
    /// Reads the items, and applies the chosen ones in the next frame, when the game has registered its activators.
    /// </summary>
    public void Load()
    {
        if (Json.Read<QuestReward[]>(Resources.Text("QVQuestRewards")) is not { } rewards)
            return;
        Rewards = rewards;
        MainThreadDispatcher.Enqueue(() =>
        {
            foreach (var category in Enum.GetValues<RewardCategory>())
            {
                if (Rewards.ElementAtOrDefault(GetSelectedRewardID(category)) is { } chosen
                    && RewardActivators.ContainsKey(chosen.ID))
                    Activate(chosen);
            }
        });
    }

    public void Activate(QuestReward reward)
    {
        if (!RewardActivators.TryGetValue(reward.ID, out var activate))
        {
            Log.Error($"No activator for reward {reward}. Add one in the game's QVGameManager void start() override!");
            return;
        }
        Log.Info($"Activating reward {reward}");
        SetSelectedRewardID(reward.Category, reward.ID);
        activate();
    }

    public void SetSelectedRewardID(RewardCategory category, int id) => QVPrefs.SetInt(SelectedKey(category), id);

    /// <summary>The chosen item of a category; by default its first free one.</summary>
    public int GetSelectedRewardID(RewardCategory category) => QVPrefs.GetInt(
        SelectedKey(category), Math.Max(0, Array.FindIndex(Rewards, reward => reward.Category == category && reward.Cost == 0)));

    static string SelectedKey(RewardCategory category) => $"QVQuestRewards_SelectedRewardID_{category}";
}
