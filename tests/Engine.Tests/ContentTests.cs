/*
 * Checks that a picture, a font and a text built into the program load through Resources, and that
 * doing so logs no error.
 */
using Kestrane.Engine.Testing;

namespace Kestrane.Engine.Tests;

public class ContentTests
{
    [Fact]
    public void The_program_brings_its_pictures_and_fonts()
    {
        using var stage = Stage.Start();

        Assert.Equal(256, Resources.Picture("Icons/Coin")!.Image.Width);
        Assert.True(Resources.Typeface("Fonts/LilitaOne")!.GlyphCount > 0);
        Assert.Contains("Permission is hereby granted", Resources.Text("Texts/Licences"));
        Assert.Empty(stage.Errors);
    }
}
