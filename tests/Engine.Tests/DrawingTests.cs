using Kestrane.Engine.Testing;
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
