namespace Kestrane.Game.Features.Story.Playback.Cast;

/// <summary>How the cast moves, in units and seconds.</summary>
public sealed record CharacterMotion
{
    public float WalkSpeed { get; init; } = 300;

    public double TalkBobAmount { get; init; } = 5;

    public double TalkBobSpeed { get; init; } = 8;

    public double IdleBreathAmount { get; init; } = 3;

    public double IdleBreathSpeed { get; init; } = 2;

    public double WalkFrameInterval { get; init; } = 0.25;

    public double FrameAnimFPS { get; init; } = 8;

    public double FrameAnimDuration { get; init; } = 3;

    /// <summary>The rest between two rounds of an animation.</summary>
    public double FrameAnimLoopPause { get; init; } = 2;

    /// <summary>Lets each frame of an animation melt into the next.</summary>
    public bool FrameAnimCrossfade { get; init; }
}
