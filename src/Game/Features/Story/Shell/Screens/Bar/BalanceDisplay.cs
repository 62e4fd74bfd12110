using System.Globalization;
using SkiaSharp;

namespace Kestrane.Game.Features.Story.Shell.Screens.Bar;

/// <summary>Shows a balance in short form. A change is counted, and flashes green for a gain and red for anything else.</summary>
sealed class BalanceDisplay(Counter counter) : Component
{
    const double CountDuration = 0.5;

    static readonly SKColor addedColor = 0xFF66FF66, spentColor = 0xFFFF6666;

    Tween? counting;
    int from;

    /// <summary>The number that is shown, or counted to.</summary>
    public int Value { get; private set; }

    public Image Icon => counter.Picture;

    /// <summary>A sign that stands in place of the number; null for none.</summary>
    public string? Override
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Draw(Value);
        }
    }

    public static BalanceDisplay Build(
        Node parent, string picture, Place place, int value, Action? onPlus = null, float width = 290)
    {
        var counter = parent.Counter(picture, place, value, onPlus, width);
        var display = counter.Node.Add(new BalanceDisplay(counter));
        display.Show(value);
        return display;
    }

    /// <summary>"999", "12.3K" or "2.5M".</summary>
    public static string FormatNumber(int value) =>
        value switch
        {
            >= 1_000_000 => (value / 1e6).ToString("0.#", CultureInfo.InvariantCulture) + "M",
            >= 1000 => (value / 1e3).ToString("0.#", CultureInfo.InvariantCulture) + "K",
            _ => value.ToString(CultureInfo.InvariantCulture),
        };

    public void Show(int value)
    {
        counting?.Stop();
        Value = value;
        counter.Label.Color = Palette.White;
        Draw(value);
    }

    /// <summary>Counts to a value. A count that is under way bends towards it instead of starting again.</summary>
    public void Change(int value)
    {
        if (counting is not { IsOver: false })
        {
            from = Value;
            counting = Node.Drive(0, 1, CountDuration, part => Draw((int)Math.Round(from + (double)(Value - from) * part)))
                .Ease(Ease.OutCubic)
                .Then(() => counter.Label.ColorTo(Palette.White, 0.3));
            Punch();
        }
        Value = value;
        counter.Label.StopTweens();
        counter.Label.Color = value > from ? addedColor : spentColor;
    }

    public void Punch()
    {
        Icon.Node.PunchScale(0.2f, 0.3, vibrato: 1, elasticity: 0.5f);
        Node.PunchScale(0.1f, 0.3, vibrato: 1, elasticity: 0.5f);
    }

    void Draw(int value) => (counter.Label.IsVerbatim, counter.Label.Text) = (true, Override ?? FormatNumber(value));
}
