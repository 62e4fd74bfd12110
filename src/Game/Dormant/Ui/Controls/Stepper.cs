using System.Collections;

namespace Kestrane.Game.Dormant.Ui.Controls;

/// <summary>Selects one of a cyclic range of values with up and down arrows, which repeat while held.</summary>
public sealed class Stepper : Component
{
    const double SecondsUntilRepeat = 0.4;
    const double RepeatSeconds = 0.08;

    bool hasRepeated;

    public required Label Label { get; init; }

    /// <summary>Formats a value.</summary>
    public required Func<int, string> Name { get; init; }

    /// <summary>Raised when the player changes the value.</summary>
    public Listeners OnTurned { get; } = new();

    /// <summary>The number of values. Reducing it clamps the current value.</summary>
    public required int Count
    {
        get;
        set
        {
            field = value;
            Value = Math.Min(Value, value - 1);
        }
    }

    /// <summary>The current index, from 0.</summary>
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
        button.TakesQuickTaps = true;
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
