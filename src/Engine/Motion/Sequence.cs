using Kestrane.Engine.Objects;

namespace Kestrane.Engine.Motion;

/// <summary>
/// Motions one after the other, side by side or at set times; they start and stop with the sequence. What they call at
/// their end is called on the way forwards only.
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

    /// <summary>Adds a motion behind all others.</summary>
    public Sequence Append(Tween tween) => Insert(Seconds, tween);

    /// <summary>Adds a motion that starts together with the one added last.</summary>
    public Sequence Join(Tween tween) => Insert(lastStart, tween);

    /// <summary>Adds a motion that starts at a time from the sequence's start on.</summary>
    public Sequence Insert(double time, Tween tween)
    {
        if (tween.Length == double.PositiveInfinity)
            throw new ArgumentException("A sequence with an endless part would never go on.", nameof(tween));
        tween.Above = this;
        parts.Insert(parts.FindLastIndex(part => part.Start <= time) + 1, (time, tween));
        lastStart = time;
        Seconds = Math.Max(Seconds, time + tween.Length);
        return this;
    }

    /// <summary>Lets time pass before what is appended next.</summary>
    public Sequence Pause(double seconds) => Append(new Moment(node, seconds));

    /// <summary>Runs an action when everything before it is done.</summary>
    public Sequence Call(Action action) => Append(new Moment(node, 0).Then(action));

    /// <summary>Not for sequences: their parts know their start only once they are reached.</summary>
    public override Tween From() => throw new NotSupportedException("A sequence cannot be turned round.");

    private protected override void Show(float progress) => PlayTo(progress * Seconds);

    // A frame can step over the end of a round, whose last parts still count.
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
