using System.Collections;

namespace Kestrane.Game.Ui.Controls;

/// <summary>One value out of a ring of them. An arrow above and one below turn it, and go on while they are held.</summary>
public sealed class Stepper : Component
{
    const double SecondsUntilRepeat = 0.4;
    const double RepeatSeconds = 0.08;

    bool hasRepeated;

    public required Label Label { get; init; }

    /// <summary>Writes a value.</summary>
    public required Func<int, string> Name { get; init; }

    /// <summary>Raised when the player turns it.</summary>
    public Listeners OnTurned { get; } = new();

    /// <summary>How many values there are. Where the ring becomes shorter, the last one takes the place of those that go.</summary>
    public required int Count
    {
        get;
        set
        {
            field = value;
            Value = Math.Min(Value, value - 1);
        }
    }

    /// <summary>The place in the ring, from 0 on.</summary>
    public int Value
    {
        get;
        set
        {
            field = value;
            Label.Text = Name(value);
        }
    }

    internal void TurnWith(Button button, int step)
    {
        button.OnClick.Add(() =>
        {
            if (!hasRepeated)
                Turn(step);
        });
        button.OnStateChanged.Add(state =>
        {
            this.StopRoutines();
            if (state != ControlState.Pressed)
                return;
            hasRepeated = false;
            this.Run(Repeat(step));
        });
    }

    IEnumerator Repeat(int step)
    {
        yield return Wait.RealSeconds(SecondsUntilRepeat);
        for (hasRepeated = true; ; Turn(step))
            yield return Wait.RealSeconds(RepeatSeconds);
    }

    void Turn(int step)
    {
        Value = (Value + step + Count) % Count;
        Label.Node.PunchScale(0.12f, 0.2, elasticity: 0.5f);
        OnTurned.Raise();
    }
}
