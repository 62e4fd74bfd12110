using SkiaSharp;

namespace Kestrane.Engine.Tests;

public class DrawingTests
{
    [Fact]
    public void An_element_that_cannot_be_drawn_is_left_out()
    {
        using var stage = Stage.Start();
        var canvas = new Node("Canvas");
        canvas.Add<Canvas>();
        new Node("Broken", canvas).Fill().Add<Broken>();
        new Node("Whole", canvas).Fill().Add(new Image { Color = SKColors.Lime });

        stage.Draw().Dispose();
        using var picture = stage.Draw();

        Assert.Equal(SKColors.Lime, picture.GetPixel(5, 5));
        Assert.Equal("[Drawing] Broken on 'Broken' cannot be drawn and is left out: InvalidCastException: bad", Assert.Single(stage.Errors));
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

        foreach (var scale in (float[])[0, 0.9f, 0.75f, 0.5f, 0.5f, 0.5f])
        {
            node.Scale = new(scale);
            stage.Draw().Dispose();
        }

        Assert.Equal([1, 0.5f], painted);
        Assert.False(stage.Game.NeedsDrawing);
    }

    sealed record Noted(List<float> Scales) : Painting
    {
        public override void Paint(SKCanvas canvas, SKSize size) => Scales.Add(canvas.TotalMatrix.ScaleX);
    }

    sealed class Broken : Graphic
    {
        public override void Draw(DrawContext context)
        {
            context.Surface.Save();
            context.Surface.ClipRect(default);
            throw new InvalidCastException("bad");
        }
    }
}
