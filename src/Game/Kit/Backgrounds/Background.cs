/*
 * Paints one view from a fixed list, chosen by the record's number.
 */
using SkiaSharp;

namespace Kestrane.Game.Kit.Backgrounds;

/// <summary>One of the landscapes that screens stand in front of.</summary>
public sealed record Background(int Number) : Painting
{
    /// <summary>
    /// The order is the numbering, which starts at 1: 3 paints Views.MountainsAtNight. A number of
    /// 0 or 9 throws in Paint, not on creation.
    /// </summary>
    static readonly Action<Scenery>[] views =
    [
        Views.Dusk, Views.SeaAtDawn, Views.MountainsAtNight, Views.DesertNoon, Views.AutumnForest, Views.RiceTerraces,
        Views.NorthernLights, Views.SpringMeadow,
    ];

    public static int Count => views.Length;

    public override bool IsOpaque => true;

    public override bool TakesTime => true;

    public override void Paint(SKCanvas canvas, SKSize size) => views[Number - 1](new Scenery(canvas, size));
}
