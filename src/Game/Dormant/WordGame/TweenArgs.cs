namespace Kestrane.Game.Dormant.WordGame;

/// <summary>The pace of a motion, as a value that several motions can share. The game uses <c>Motions</c>.</summary>
/// <param name="Speed">Seconds for one round.</param>
/// <param name="Loop">What follows a round.</param>
/// <param name="EaseType">Null for a linear motion.</param>
sealed record TweenArgs(float Speed = 0.7f, TweenArgs.LoopType Loop = TweenArgs.LoopType.None, Ease? EaseType = null)
{
    public enum LoopType
    {
        None,
        Loop,
        PingPong,
    }

    public Tween Start(Func<double, Tween> motion)
    {
        var tween = motion(Speed).Ease(EaseType ?? Ease.Linear);
        return Loop == LoopType.None ? tween : Loop == LoopType.Loop ? tween.Loop() : tween.Yoyo();
    }
}
