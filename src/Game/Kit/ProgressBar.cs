namespace Kestrane.Game.Kit;

/// <summary>How far something has come.</summary>
public sealed class ProgressBar : Component
{
    public required Node Fill { get; init; }

    public required Label Label { get; init; }

    public string Text
    {
        get => Label.Text;
        set => Label.Text = value;
    }

    /// <summary>From 0 to 1.</summary>
    public float Value
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, 1);

            // The whole fill slides along below a mask: both of its ends stay round, and it is painted once.
            Fill.Position = Fill.Position with { X = (field - 1) * Fill.Width };
        }
    }

    /// <summary>Fills or empties it up to a value.</summary>
    public Tween MoveTo(float value, double seconds = 0.6)
    {
        this.StopTweens();
        return this.Change(static bar => bar.Value, static (bar, value) => bar.Value = value, value, seconds).Ease(Ease.OutCubic);
    }
}

/// <summary>Builds progress bars.</summary>
public static class ProgressBars
{
    /// <summary>A bar for dark ground, or for a card.</summary>
    public static ProgressBar ProgressBar(
        this Node parent, Place place, float width, float value = 0, string text = "", bool onCard = false, float height = 72)
    {
        const float rim = 7;
        var ground = onCard ? Plates.Inset : Plates.Panel;
        var track = parent.Plate(ground with { Roundness = 0.5f }, place, (width, height)).Node;
        var hole = track.Part("Hole", Fill(rim));
        hole.Add(new Mask { Radius = height / 2 - rim });
        var fill = hole.Plate(Plate.Round(Skin.Green), Left(), (width - 2 * rim, height - 2 * rim)).Node;
        var label = track.Text(text, Middle(), height * 0.58f, Palette.White);
        label.Outline = new(onCard ? Palette.Ink : Skin.Green.Lip, 0.06f);
        return track.Add(new ProgressBar { Fill = fill, Label = label, Value = value });
    }
}
