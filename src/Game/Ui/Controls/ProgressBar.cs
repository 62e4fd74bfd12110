namespace Kestrane.Game.Ui.Controls;

/// <summary>A progress bar.</summary>
public sealed class ProgressBar : Component
{
    /// <summary>The ground that the fill lies in.</summary>
    public required Image Track { get; init; }

    public required Image Fill { get; init; }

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

            // Any progress shows at least as a full circle.
            var shown = field > 0 ? Math.Max(field * Fill.Node.Width, Fill.Node.Height) : 0;

            // The whole fill slides along below a mask: both of its ends stay round, and it is painted once.
            Fill.Node.Position = Fill.Node.Position with { X = shown - Fill.Node.Width };
        }
    }

    /// <summary>Shows a count at once, both as the fill and as a text such as "3/5".</summary>
    public void ShowProgress(int done, int total) => (Text, Value) = ($"{done}/{total}", total > 0 ? (float)done / total : 0);

    /// <summary>Fills or empties it up to a value.</summary>
    public Tween MoveTo(float value, double seconds = 0.6)
    {
        this.StopTweens();
        return this.Change(static bar => bar.Value, static (bar, value) => bar.Value = value, value, seconds).Ease(Ease.OutCubic);
    }
}
