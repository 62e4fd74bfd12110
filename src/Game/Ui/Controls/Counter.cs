namespace Kestrane.Game.Ui.Controls;

/// <summary>A pill that shows a balance.</summary>
public sealed class Counter : Component
{
    static readonly Plate opaque = Plate.Flat(Palette.DeepNight) with { Rim = Palette.White.Fade(0.16f), RimWidth = 3 };

    int shown;
    Tween? counting;

    public required Image Pill { get; init; }
    public required Label Label { get; init; }

    /// <summary>The icon, which rewards fly to.</summary>
    public required Image Picture { get; init; }

    /// <summary>The number shown, or the target while counting.</summary>
    public int Value { get; private set; }

    /// <summary>For a busy or light ground, or above another screen's counter, which would shine through.</summary>
    public Counter Opaque()
    {
        Pill.Painting = opaque;
        return this;
    }

    /// <summary>Shows a number at once.</summary>
    public void Set(int value)
    {
        counting?.Stop();
        Value = value;
        Show(value);
    }

    /// <summary>Counts from the shown number to a new one.</summary>
    public void CountTo(int value, double seconds = 0.6, float punchScale = 0.18f)
    {
        if (value == Value)
            return;
        counting?.Stop();
        Value = value;
        counting = Node.Count(shown, value, seconds, Show);
        Picture.Node.PunchScale(punchScale, 0.3, elasticity: 0.5f);
    }

    void Show(int value)
    {
        shown = value;
        Label.Text = value.ToString("N0");
    }
}
