using SkiaSharp;

namespace Kestrane.Game.Ui.Backgrounds;

/// <summary>One of the landscapes that screens stand in front of.</summary>
public sealed record Background : Painting
{
    static readonly Dictionary<string, Action<Scenery>> views = new()
    {
        ["BGs/BG1"] = Views.Dusk,
        ["BGs/BG2"] = Views.SeaAtDawn,
        ["BGs/BG3"] = Views.MountainsAtNight,
        ["BGs/BG4"] = Views.DesertNoon,
        ["BGs/BG5"] = Views.AutumnForest,
        ["BGs/BG6"] = Views.RiceTerraces,
        ["BGs/BG7"] = Views.NorthernLights,
        ["BGs/BG8"] = Views.SpringMeadow,
    };

    readonly string name;

    Background(string name) => this.name = name;

    public static IReadOnlyCollection<string> Names => views.Keys;

    public override bool IsOpaque => true;

    public override bool TakesTime => true;

    /// <summary>The landscape with a name, or null.</summary>
    public static Background? Named(string name) => views.ContainsKey(name) ? new(name) : null;

    /// <summary>The landscape with a number, from 1 on, or null.</summary>
    public static Background? Numbered(int number) => Named($"BGs/BG{number}");

    public override void Paint(SKCanvas canvas, SKSize size) => views[name](new Scenery(canvas, size));
}
