/*
 * Gives the rush's windows their common colours, scenery and building blocks. A derived window
 * calls Build(title) in its OnCreated before it adds anything of its own, since Figure and the
 * boards need the layout made there. The backdrop wraps the base class's painting in
 * FinishingLine, which draws the land first and the chequered band over it. Look is also used by
 * the rows, the podium and the button.
 */
using System.Numerics;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using SkiaSharp;

namespace Kestrane.Game.Features.Rush.Screens;

/// <summary>What the rush's windows share: an evening race below a winged stopwatch, and a chequered finishing line.</summary>
abstract class RushWindow : EventWindow
{
    public static readonly EventTheme Look = new(
        new(0xFFFFA24A, 0xFFF2622E, 0xFF9C3214), 0xFF1E1454, 0xFF3D2C9C,
        (0xFF4A2AB0, 0xFFF0609A, 0xFFFFD08A), (0xFFA858B8, 0xFF7A48B8, 0xFF5236A4));

    protected static QVRushModeController Rush => QVRushModeController.Instance;

    /// <summary>
    /// Read while Build runs, so an override can't depend on anything the window sets up later.
    /// </summary>
    protected virtual bool IsWatchRunning => true;

    protected void Build(string title)
    {
        Build(Look, title, headerHeight: 640, summaryHeight: 240);
        BodyGround();
        var race = Scenery.Part("Race", Bottom(), (PaneWidth, 640));
        race.Add(new Image { Picture = Resources.Picture("Rush/Race"), CatchesTouches = false });
        race.GrowIn(0.06);
        BuildWatch();
    }

    /// <summary>Puts a captioned number on the left (-1) or right (1) half of the summary.</summary>
    protected Label Figure(string picture, string caption, int side)
    {
        // Each panel is 488 wide with its centre 256 from the middle, which leaves 24 between the
        // two. The number starts empty and the caller fills it through the returned label.
        var panel = Summary.Framed(Look.DarkPanel, Bottom(14, side * 256), (488, 160)).Node;
        panel.Sticker(picture, Left(24), 112);
        panel.Text(caption, at => at.Fill(150, 12, 20, 96), 40, 0xFFFFE9C8);
        return panel.Outlined("", at => at.Fill(150, 56, 20, 10), 84, Look.Ink);
    }

    protected override Painting Backdrop(Vector2 sun, float horizon) => new FinishingLine(base.Backdrop(sun, horizon), horizon);

    void BuildWatch()
    {
        var watch = Crest(400).Part("Watch", Bottom(-15), (760, 480));
        watch.Add(new Image { Picture = Resources.Picture("Rush/Watch"), CatchesTouches = false });
        watch.GrowIn(0.16);
        watch.Hover(14, 1.1);

        // The hand and the hub are children of the axle, so turning this node swings the hand
        // around it. The linear ease keeps the speed even where one 4 second turn loops into the
        // next.
        var axle = watch.Part("Axle", Middle(up: -38));
        axle.Plate(Plate.Round(Skin.Red), Bottom(-22), (18, 128));
        axle.Plate(Plate.Round(Skin.Gold) with { Rim = Palette.Ink, RimWidth = 6 }, Middle(), (38, 38));
        if (IsWatchRunning)
            axle.TurnBy(-360, 4).Ease(Ease.Linear).Loop();
        else
            watch.Wiggle();
    }

    sealed record FinishingLine(Painting Land, float Horizon) : Painting
    {
        const float Square = 24;

        public override bool IsOpaque => true;

        public override bool TakesTime => true;

        public override void Paint(SKCanvas canvas, SKSize size)
        {
            // A painting may leave a clip or a transform on the canvas; restoring it lets the band
            // be drawn in plain coordinates across the full width.
            using (new SKAutoCanvasRestore(canvas))
                Land.Paint(canvas, size);
            using var white = Brush.Flat(Palette.White);
            using var dark = Brush.Flat(Palette.DeepNight);
            canvas.DrawRect(0, Horizon - 8, size.Width, 2 * Square, white);
            // The white band is two squares high and begins 8 above the horizon. Even columns get
            // their dark square in the upper row, odd ones in the lower: column 3 lies at x = 72,
            // y = Horizon + 16. The last square may reach past the right edge.
            for (var column = 0; column * Square < size.Width; column++)
                canvas.DrawRect(column * Square, Horizon - 8 + column % 2 * Square, Square, Square, dark);
        }
    }
}
