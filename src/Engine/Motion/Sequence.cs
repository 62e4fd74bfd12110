using Kestrane.Engine.Objects;

namespace Kestrane.Engine.Motion;

/// <summary>
/// Tweens in series, in parallel or at set times; they start and stop with the sequence. Their completion callbacks run only when
/// it plays forwards.
/// </summary>
public sealed class Sequence : Tween
{
    readonly Node node;
    readonly List<(double Start, Tween Tween)> parts = [];
    double lastStart;
    double at = Before;

    internal Sequence(Node node)
        : base(node, 0)
    {
        this.node = node;
        Ease(Motion.Ease.Linear);
    }

    /// <summary>Adds a tween after all others.</summary>
    public Sequence Append(Tween tween) => Insert(Seconds, tween);

    /// <summary>Adds a tween that starts together with the one added last.</summary>
    public Sequence Join(Tween tween) => Insert(lastStart, tween);

    /// <summary>Adds a tween at a time measured from the start of the sequence.</summary>
    public Sequence Insert(double time, Tween tween)
    {
        if (tween.Length == double.PositiveInfinity)
            throw new ArgumentException("A sequence cannot contain an endless tween.", nameof(tween));
        tween.Above = this;
        parts.Insert(parts.FindLastIndex(part => part.Start <= time) + 1, (time, tween));
        lastStart = time;
        Seconds = Math.Max(Seconds, time + tween.Length);
        return this;
    }

    /// <summary>Adds a pause before the next appended tween.</summary>
    public Sequence Pause(double seconds) => Append(new Moment(node, seconds));

    /// <summary>Runs an action when everything before it is done.</summary>
    public Sequence Call(Action action) => Append(new Moment(node, 0).Then(action));

    /// <summary>Not supported: the parts of a sequence know their start values only when they are reached.</summary>
    public override Tween From() => throw new NotSupportedException("A sequence cannot be reversed.");

    private protected override void Show(float progress) => PlayTo(progress * Seconds);

    // A frame can step over the end of a loop, whose last parts still have to run.
    private protected override void NextRound()
    {
        PlayTo(Kind == Rounds.Yoyo && Round % 2 == 1 ? 0 : Seconds);
        base.NextRound();
        if (Kind != Rounds.Yoyo)
            PlayTo(Before);
    }

    private protected override void Release()
    {
        foreach (var (_, tween) in parts)
            tween.Stop();
    }

    void PlayTo(double time)
    {
        var forwards = time >= at;
        at = time;
        for (var i = 0; i < parts.Count; i++)
        {
            var (start, tween) = parts[forwards ? i : parts.Count - 1 - i];
            var place = time < start ? Before : time >= start + tween.Length ? tween.Length : time - start;
            if (place != tween.Place)
                tween.Seek(place);
        }
    }
}
