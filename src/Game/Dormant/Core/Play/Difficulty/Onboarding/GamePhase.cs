namespace Kestrane.Game.Dormant.Core.Play.Difficulty.Onboarding;

/// <summary>How hard a game is meant to be. The numbers are stored.</summary>
public enum GamePhase
{
    WARMUP,
    ENGAGEMENT,
    CHALLENGING,
    VERYHARD,
    BALANCED,
    EASY,
    VERYEASY,
}
