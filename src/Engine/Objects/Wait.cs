using Kestrane.Engine.Core;

namespace Kestrane.Engine.Objects;

/// <summary>
/// What a routine can hand to <c>yield return</c>, beside null (the next frame), another routine's steps, a
/// <see cref="Routine"/>, a <see cref="Task"/> and any <see cref="IWait"/>.
/// </summary>
public static class Wait
{
    internal static readonly object FrameEnd = new();

    /// <summary>Until this frame is drawn; when headless, until the next frame.</summary>
    public static object? EndOfFrame => GameInstance.Current.Options.Batch ? null : FrameEnd;

    /// <summary>For seconds of game time.</summary>
    public static IWait Seconds(double seconds)
    {
        var end = Time.Now + seconds - GameClock.Epsilon;
        return new Condition(() => Time.Now >= end);
    }

    /// <summary>For real seconds, ignoring the time scale.</summary>
    public static IWait RealSeconds(double seconds)
    {
        var end = Time.UnscaledNow + seconds - GameClock.Epsilon;
        return new Condition(() => Time.UnscaledNow >= end);
    }

    /// <summary>Until a condition holds.</summary>
    public static IWait Until(Func<bool> condition) => new Condition(condition);

    sealed class Condition(Func<bool> holds) : IWait
    {
        public bool IsOver => holds();
    }
}
