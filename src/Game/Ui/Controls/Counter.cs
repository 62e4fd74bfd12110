namespace Kestrane.Game.Ui.Controls;

/// <summary>A pill with what the player owns of something.</summary>
public sealed class Counter : Component
{
    int shown;

    public required Label Label { get; init; }

    /// <summary>What is counted; things that are won fly to it.</summary>
    public required Image Picture { get; init; }

    /// <summary>The number that is shown, or counted up or down to.</summary>
    public int Value { get; private set; }

    /// <summary>Shows a number at once.</summary>
    public void Set(int value)
    {
        Node.StopTweens();
        Value = value;
        Show(value);
    }

    /// <summary>Counts from what is shown to a number.</summary>
    public void CountTo(int value, double seconds = 0.6, float punchScale = 0.18f)
    {
        if (value == Value)
            return;
        Node.StopTweens();
        Value = value;
        Node.Count(shown, value, seconds, Show);
        Picture.Node.PunchScale(punchScale, 0.3, elasticity: 0.5f);
    }

    void Show(int value)
    {
        shown = value;
        Label.Text = value.ToString("N0");
    }
}
