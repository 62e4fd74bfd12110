namespace Kestrane.Game.Dormant.Features.Events.Adventure;

public enum AdventureChallengeType
{
    /// <summary>Stages of several levels each, with a reward after each stage.</summary>
    Streak,

    /// <summary>A run of levels in which one loss means a wait.</summary>
    LavaQuest,
}
