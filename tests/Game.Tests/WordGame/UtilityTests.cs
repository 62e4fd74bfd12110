/*
 * Tests the shared helpers for lists, geometry, waiting times, downloaded pictures and trees of
 * nodes. The pure functions are checked with tables or single calls. The others run on a stage,
 * which supplies a clock that can be set, a data folder and a scene.
 */
using System.Numerics;
using Kestrane.Game.Core.Classic;
using SkiaSharp;

namespace Kestrane.Game.Tests.WordGame;

public class UtilityTests
{
    /// <summary>
    /// Empty entries and those that are no number are dropped, and the rest keep their order.
    /// </summary>
    [Theory]
    [InlineData("3|1|2", "3|1|2")]
    [InlineData("|3||1|", "3|1")]
    [InlineData("3|x|1", "3|1")]
    [InlineData("", "")]
    public void Lists_are_kept_as_text(string text, string kept) =>
        Assert.Equal(kept, CUtils.BuildStringFromCollection(CUtils.BuildListFromString<int>(text)));

    /// <summary>
    /// The point lies halfway, moved by the given distance to the left of the direction of flight:
    /// from (0, 0) to (4, 0) that is (2, 0) plus 1 upwards. Equal ends have no direction and give
    /// the point itself.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 4, 0, 2, 1)]
    [InlineData(0, 4, 0, 0, 1, 2)]
    [InlineData(3, 3, 3, 3, 3, 3)]
    public void Flights_bulge_to_their_left(float x1, float y1, float x2, float y2, float x, float y) =>
        Assert.Equal(new Vector2(x, y), CUtils.GetMiddlePoint(new(x1, y1), new(x2, y2), 1));

    [Fact]
    public void What_may_be_done_once_an_hour_waits_that_long()
    {
        using var stage = Stage.Start();
        Assert.True(CUtils.IsActionAvailable("share", 3600));
        Assert.False(CUtils.IsActionAvailable("share", 3600, availableFirstTime: false));
        stage.Clock.SetDate(stage.Clock.GetUtcNow().AddMinutes(59));
        Assert.False(CUtils.IsActionAvailable("share", 3600));
        stage.Clock.SetDate(stage.Clock.GetUtcNow().AddMinutes(1));
        // The refusal at 59 minutes did not start the hour again, or this would still be refused.
        Assert.True(CUtils.IsActionAvailable("share", 3600));
    }

    [Fact]
    public void Pictures_from_elsewhere_are_kept_and_can_overwrite_nothing()
    {
        using var stage = Stage.Start();
        var folder = Directory.CreateDirectory(Path.Combine(stage.DataFolder, "elsewhere")).FullName;
        var pictures = new List<Picture>();
        // The source shares its name with a file the game could keep in its data folder, so a copy
        // stored there under the plain name would show up below.
        var (face, other) = (Path.Combine(folder, "progress.json"), Path.Combine(folder, "none"));
        Paint(face, SKColors.Red);
        Load(face, useCached: true);
        Paint(face, SKColors.Blue);
        // The file is blue by now, but the kept red copy is used; the next load passes the copy by
        // and gets blue.
        Load(face, useCached: true);
        Load(face, useCached: false);
        File.WriteAllText(face, "Not found");
        // Text is no picture, so the last good copy, the blue one, is delivered instead.
        Load(face, useCached: false);
        // With neither a file nor a copy nothing is delivered, which is why five loads give four
        // pictures.
        Load(other, useCached: true);

        Assert.Equal(
            ["ff0000", "ff0000", "0000ff", "0000ff"],
            pictures.Select(picture => Convert.ToHexStringLower(picture.ReadPixels()[..3])));
        Assert.All(pictures, picture => Assert.Equal(new Vector2(8, 6), picture.Size));
        Assert.Empty(Directory.GetFiles(stage.DataFolder, "progress.json"));
        Assert.Empty(stage.Errors);

        // Waits for the routine to end, so that the loads finish in order and the file can be
        // repainted between them.
        void Load(string path, bool useCached)
        {
            var routine = new Node("Loader").Add<Loader>()
                .Run(CUtils.LoadPicture(new Uri(path).AbsoluteUri, pictures.Add, 8, 6, useCached));
            stage.Until(() => routine.IsOver);
        }

        static void Paint(string path, SKColor color)
        {
            using var bitmap = new SKBitmap(40, 30);
            bitmap.Erase(color);
            File.WriteAllBytes(path, bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray());
        }
    }

    [Fact]
    public void The_older_screens_helpers_know_lines_sides_and_weights()
    {
        using var stage = Stage.Start();
        Assert.Equal(["a", "b", "c"], CUtils.SeparateLines("a\r\nb\rc"));
        // A quarter turn to the left takes (2, 1) around (1, 1) to (1, 2).
        Assert.Equal(2, CUtils.RotatePointAroundPivot(new(2, 1), Vector2.One, 90).Y, 0.001);
        Assert.Equal(-1, CUtils.GetSign(Vector2.Zero, Vector2.UnitX, -Vector2.UnitY));
        // Weight 0 keeps index 1 from being drawn, and 200 draws are plenty for the other two to
        // turn up.
        Assert.Equal([0, 2], Enumerable.Range(0, 200).Select(_ => CUtils.ChooseRandomWithProbs(1, 0, 2)).Distinct().Order());
    }

    [Fact]
    public void A_tree_of_parts_is_tinted_and_knows_whether_it_is_in_sight()
    {
        using var stage = Stage.Start();
        var card = Scenes.Active.Root.Canvas("Screen").Panel(Middle(), (400, 400));
        var label = card.Text("7", Middle());

        // The first helper reaches images and leaves the text in its ink; the second one colours
        // the text as well.
        CUtils.ChangeImageColorRecursively(card, SKColors.Red);
        Assert.Equal((SKColors.Red, Palette.Ink), (card.Get<Image>()!.Color, label.Color));
        CUtils.ChangeRendererColorRecursively(card, SKColors.Blue);
        Assert.Equal(SKColors.Blue, label.Color);

        Assert.True(CUtils.IsObjectSeenByCamera(card));
        card.Position = new(700, 0);
        Assert.False(CUtils.IsObjectSeenByCamera(card));
    }

    sealed class Loader : Component;
}
