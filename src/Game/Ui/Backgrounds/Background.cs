using SkiaSharp;

namespace Kestrane.Game.Ui.Backgrounds;

/// <summary>One of the landscapes that screens stand in front of.</summary>
public sealed record Background : Painting
{
    static readonly Dictionary<string, Background> all = new()
    {
        ["BGs/BG1"] = new("Dusk", Views.Dusk, 0xFF5636B8),
        ["BGs/BG2"] = new("Lighthouse", Views.SeaAtDawn, 0xFF2A5CBC),
        ["BGs/BG3"] = new("Winter night", Views.MountainsAtNight, 0xFF3450B4),
        ["BGs/BG4"] = new("Oasis", Views.DesertNoon, 0xFF1474AC),
        ["BGs/BG5"] = new("Harvest", Views.AutumnForest, 0xFF96365C),
        ["BGs/BG6"] = new("Rice terraces", Views.RiceTerraces, 0xFF157C7C),
        ["BGs/BG7"] = new("Aurora", Views.NorthernLights, 0xFF16648C),
        ["BGs/BG8"] = new("Blossom", Views.SpringMeadow, 0xFF2468C4),
    };

    readonly Action<Scenery> view;

    Background(string title, Action<Scenery> view, SKColor tone) => (Title, this.view, Tone) = (title, view, tone);

    public static IReadOnlyCollection<string> Names => all.Keys;

    /// <summary>Its name for players.</summary>
    public string Title { get; }

    /// <summary>A strong colour of its sky, for panels that lie on it.</summary>
    public SKColor Tone { get; }

    public override bool IsOpaque => true;

    public override bool TakesTime => true;

    /// <summary>The landscape with a name, or null.</summary>
    public static Background? Named(string name) => all.GetValueOrDefault(name);

    /// <summary>The landscape with a number, from 1 on, or null.</summary>
    public static Background? Numbered(int number) => Named($"BGs/BG{number}");

    public override void Paint(SKCanvas canvas, SKSize size) => view(new Scenery(canvas, size));
}
