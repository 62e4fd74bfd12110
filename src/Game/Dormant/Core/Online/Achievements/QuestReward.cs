using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Dormant.Core.Online.Achievements;

/// <summary>A cosmetic item that a number of achievement stars unlocks.</summary>
public sealed record QuestReward(int ID, RewardCategory Category, int Cost, string TexturePath = "")
{
    public bool IsAffordable() => QVGameManager.Instance.QuestRewards.GetStars() >= Cost;

    public void Activate() => QVGameManager.Instance.QuestRewards.Activate(this);

    public override string ToString() => $"ID: {ID}, Category: {Category}, Cost: {Cost}";
}
