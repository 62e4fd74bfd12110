/*
 * Tests when and how elements are drawn: failures, needless redraws, the reuse of painted pictures
 * and the directly set pixels. Each test builds a small canvas on a Stage, draws it and looks at
 * the pixels, the log or NeedsDrawing. The nested types at the end are the test's own paintings
 * and one failing graphic; they are made so that a mistake shows in the pixels or in a recorded
 * scale.
 */
using SkiaSharp;

namespace Kestrane.Engine.Tests;

public class DrawingTests
{
    [Fact]
    public void An_element_that_cannot_be_drawn_is_left_out()
    {
        using var stage = Stage.Start().Expect("Broken on 'Broken'");
        var canvas = new Node("Canvas");
        canvas.Add<Canvas>();
        new Node("Broken", canvas).Fill().Add<Broken>();
        new Node("Whole", canvas).Fill().Add(new Image { Color = SKColors.Lime });

        // Drawn twice, but only one error may follow: the element is left out from then on instead
        // of failing at each drawing.
        stage.Draw().Dispose();
        using var picture = stage.Draw();

        Assert.Equal(SKColors.Lime, picture.GetPixel(5, 5));
        Assert.Equal("[Drawing] Broken on 'Broken' cannot be drawn and is left out: InvalidCastException: bad",
            Assert.Single(stage.Errors));
    }

    [Fact]
    public void What_moves_out_of_view_causes_no_redraw()
    {
        using var stage = Stage.Start();
        var canvas = new Node("Canvas");
        canvas.Add<Canvas>();
        var group = new Node("Group", canvas).Add(new FadeGroup { Alpha = 0 });
        var mover = new Node("Mover", group.Node).Add<Image>().Node;

        // The group is fully transparent, so turning what is inside changes nothing on the screen.
        Assert.False(NeedsDrawingAfter(() => mover.Rotation += 10));
        Assert.True(NeedsDrawingAfter(() => group.Alpha = 1));
        Assert.True(NeedsDrawingAfter(() => mover.Rotation += 10));

        bool NeedsDrawingAfter(Action change)
        {
            // Everything pending is drawn first, so that only the change can be what asks for
            // another drawing.
            stage.Frames().Draw().Dispose();
            stage.Draw().Dispose();
            change();
            return stage.Game.NeedsDrawing;
        }
    }

    [Fact]
    public void A_picture_is_painted_anew_only_for_a_size_that_lasts()
    {
        using var stage = Stage.Start(width: 1080, height: 1920);
        var canvas = new Node("Canvas");
        canvas.Add<Canvas>();
        var painted = new List<float>();
        var node = new Node("Shrinking", canvas);
        node.Add(new Image { Painting = new Noted(painted) });

        // The sizes 0.9 and 0.75 last for one drawing each and get no painting of their own; the
        // picture at hand is scaled instead. Only 0.5, which stays, is painted anew.
        foreach (var scale in (float[])[0, 0.9f, 0.75f, 0.5f, 0.5f, 0.5f])
        {
            node.Scale = new(scale);
            stage.Draw().Dispose();
        }

        Assert.Equal([1, 0.5f], painted);
        Assert.False(stage.Game.NeedsDrawing);
    }

    [Fact]
    public void What_takes_time_to_paint_is_soft_before_it_is_sharp()
    {
        using var stage = Stage.Start(width: 541);
        var canvas = new Node("Canvas");
        canvas.Add<Canvas>();
        new Node("Halves", canvas).Fill().Add(new Image { Painting = new Halves() });
        // Game.Draw is called directly to catch the very first drawing, in which the painting is
        // still soft.
        using var first = new SKBitmap(541, 960);
        using (var surface = new SKCanvas(first))
            stage.Game.Draw(surface);
        using var last = stage.Draw();

        // The last column must be white in both, so the soft version, too, has to reach the edge
        // of an odd width.
        Assert.Equal([SKColors.White, SKColors.White], [first.GetPixel(540, 5), last.GetPixel(540, 5)]);
        // A sharp edge jumps from 0 to 255 between two neighbours. Steps of at most 40 mean that
        // it is spread over several pixels, and at least 5 that there is an edge at all.
        Assert.InRange(LargestStep(first), 5, 40);
        Assert.Equal(255, LargestStep(last));

        static int LargestStep(SKBitmap picture) =>
            Enumerable.Range(1, 540).Max(x => Math.Abs(picture.GetPixel(x, 5).Red - picture.GetPixel(x - 1, 5).Red));
    }

    /// <summary>
    /// The cases cover shrinking, enlarging, mirroring by a negative scale, turning, a place that
    /// is off centre and a translucent tint, each of which changes how pixels are sampled or
    /// blended.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 0, 0xFFFFFFFF)]
    [InlineData(1, 0, -150, 0x80FF8040)]
    [InlineData(0.7f, 0, 0, 0xFFFFFFFF)]
    [InlineData(1.25f, 0, 150, 0xC0FFFFFF)]
    [InlineData(1, 30, 0, 0xFFFFFFFF)]
    [InlineData(1.2f, 90, 150, 0x80FF8040)]
    [InlineData(-0.9f, 0, -150, 0xFFFFFFFF)]
    public void Pixels_that_are_set_directly_are_those_of_the_drawing_library(float scale, float turn, float aside, uint tint)
    {
        // A canvas that belongs to no surface leaves everything to the library.
        using var direct = Draw(stage => stage.Draw());
        using var byLibrary = Draw(stage =>
        {
            var bitmap = new SKBitmap(direct.Info);
            using var canvas = new SKCanvas(bitmap);
            stage.Game.Draw(canvas);
            return bitmap;
        });

        // Without this, two empty pictures would agree and the comparison would prove nothing.
        Assert.True(direct.Pixels.Distinct().Count() > 100);
        // Rounding may differ, so each colour byte may be off by up to 20 of 255.
        Assert.InRange(direct.Bytes.Zip(byLibrary.Bytes, (a, b) => Math.Abs(a - b)).Max(), 0, 20);

        // Builds the same scene on a fresh stage for either way of drawing, so nothing painted for
        // one is reused by the other.
        SKBitmap Draw(Func<Stage, SKBitmap> draw)
        {
            using var stage = Stage.Start(width: 135, height: 240);
            var canvas = new Node("Canvas");
            canvas.Add<Canvas>();
            new Node("Ground", canvas).Fill().Add(new Image { Color = new(40, 200, 120, 200) });
            var ball = new Node("Ball", canvas) { Size = new(808), Scale = new(scale), Rotation = turn, Position = new(aside) };
            ball.Add(new Image { Painting = new Ball(), Color = tint });
            return draw(stage);
        }
    }

    sealed record Ball : Painting
    {
        public override void Paint(SKCanvas canvas, SKSize size)
        {
            // The middle colour has an alpha of only 0x40, so the ground shines through and
            // blending is compared along with colour.
            using var colors = SKShader.CreateLinearGradient(
                default, new(size.Width, size.Height / 2), [SKColors.Red, 0x400000FF, SKColors.Yellow], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = colors, IsAntialias = true };
            canvas.DrawCircle(size.Width / 2, size.Height / 2, size.Width * 0.45f, paint);
        }
    }

    sealed record Halves : Painting
    {
        /// <summary>
        /// True to what Paint does: it clears the whole area and then covers the right half,
        /// leaving no pixel transparent.
        /// </summary>
        public override bool IsOpaque => true;

        public override bool TakesTime => true;

        public override void Paint(SKCanvas canvas, SKSize size)
        {
            using var white = new SKPaint { Color = SKColors.White };
            canvas.Clear(SKColors.Black);
            // The paint has no antialiasing, so the edge is a clean jump even where half the width
            // is no whole number, as with 541.
            canvas.DrawRect(size.Width / 2, 0, size.Width / 2, size.Height, white);
        }
    }

    sealed record Noted(List<float> Scales) : Painting
    {
        /// <summary>
        /// Paints nothing and notes the scale at which it was asked to paint.
        /// </summary>
        public override void Paint(SKCanvas canvas, SKSize size) => Scales.Add(canvas.TotalMatrix.ScaleX);
    }

    sealed class Broken : Graphic
    {
        public override void Draw(DrawContext context)
        {
            // Leaves a saved state and an empty clip behind when it throws. Unless the drawing
            // restores the surface, the element drawn next would be clipped away and the lime
            // pixel would be missing.
            context.Surface.Save();
            context.Surface.ClipRect(default);
            throw new InvalidCastException("bad");
        }
    }
}
