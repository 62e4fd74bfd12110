/*
 * Tests how pictures, texts and fonts are found, decoded, released and cached. Most tests build a
 * small bundle in memory: Pack zips the given paths and bytes and opens the result, and Png and
 * Encode supply blank pictures of a known size. Tests that need the log, elapsed time or the cache
 * start a Stage first, and it must still run while they look at errors or decoded bytes.
 */
using System.IO.Compression;
using SkiaSharp;

namespace Kestrane.Engine.Tests.Content;

public class ContentTests
{
    [Fact]
    public void The_built_in_pictures_and_texts_load()
    {
        using var stage = Stage.Start();

        Assert.Equal(256, Resources.Picture("Icons/Coin")!.Image.Width);
        Assert.Contains("Permission is hereby granted", Resources.Text("Texts/Licences"));
        Assert.Empty(stage.Errors);
    }

    /// <summary>
    /// A full path wins over a file name: "a" is the whole path of a.txt, so it gives "flat"
    /// although a.json has that file name, too. Case and extension may differ. A part of a path,
    /// such as "levels/a", finds nothing, and neither does the name of a picture.
    /// </summary>
    [Theory]
    [InlineData("assets/data/levels/a.json", "deep")]
    [InlineData("Assets/Data/Levels/A", "deep")]
    [InlineData("a.json", "deep")]
    [InlineData("a", "flat")]
    [InlineData("b", "b")]
    [InlineData("fox", null)]
    [InlineData("levels/a", null)]
    public void A_text_is_found_by_its_path_and_by_its_file_name(string name, string? text)
    {
        using var bundle = Pack(
            ("assets/data/levels/a.json", [.. "deep"u8]), ("x/b.txt", [.. "b"u8]), ("a.txt", [.. "flat"u8]),
            ("x/fox.png", Png(1, 1)));

        Assert.Equal(text, bundle.Text(name));
    }

    [Fact]
    public void An_asset_outlives_its_bundle()
    {
        using var stage = Stage.Start();
        // A line of the sheet is a name, then x, y, width and height: "right 4 0 4 6" is the right
        // half of the 8 by 6 picture.
        var bundle = Pack(("Sheet.png", Png(8, 6)), ("Sheet.sheet", [.. "left 0 0 4 6\nright 4 0 4 6\n"u8]));
        var parts = bundle.Pictures("sheet")!;

        bundle.Dispose();

        Assert.Null(bundle.Picture("sheet"));
        Assert.False(bundle.IsLoaded);
        Assert.Equal(["left", "right"], parts.Select(part => part.Name));
        Assert.Equal(SKRectI.Create(4, 0, 4, 6), parts[1].Area);
        Assert.Equal(8, parts[1].Image.Width);
    }

    [Fact]
    public void Missing_and_damaged_assets_log_one_line_each_and_show_a_placeholder()
    {
        using var stage = Stage.Start().Expect("[Resources]", "[Content]");
        // A PNG states its size near its start, so the first 100 bytes still tell a height of 300
        // although the pixels are cut off. That is why "cut" gives a picture below and "a" gives
        // null.
        using var bundle = Pack(
            ("cut.png", Png(300, 300)[..100]),
            ("cut.ttf", Resources.Bundle.Bytes("Fonts/LilitaOne")?[..5000] ?? []),
            ("a.png", [.. "no picture"u8]),
            ("a.ttf", [.. "no font"u8]));

        for (var i = 0; i < 2; i++)
        {
            Assert.NotNull(Resources.Picture("No/Such"));
            Assert.Null(Resources.Typeface("No/Such"));
            Assert.Null(bundle.Picture("a"));
            Assert.Null(bundle.Typeface("a"));
            Assert.Null(bundle.Typeface("cut"));
            Assert.Equal(300, bundle.Picture("cut")!.Image.Height);
        }

        // Six assets fail in each of the two rounds, so 12 lines would mean that a failure is
        // logged again at the next request.
        Assert.Equal(6, stage.Errors.Count());
    }

    [Fact]
    public void A_picture_keeps_its_pixels_only_while_an_element_holds_it()
    {
        using var stage = Stage.Start();
        using var bundle = Pack(("wall.jpg", Encode(500, 500, SKEncodedImageFormat.Jpeg)));
        var picture = bundle.Picture("wall")!;
        var holder = new Node("Holder").Add(new Image { Picture = picture });
        // The old image is held here so that its handle can be read after the release; zero means
        // that it was disposed. Asking the picture for its image again then gives a usable one.
        var before = picture.Image;
        // Each pixel takes 4 bytes, so this is 1,000,000, still there after 20 seconds because the
        // node holds the picture.
        Assert.Equal(4 * 500 * 500, stage.Seconds(20).DecodedBytes);

        holder.Node.Destroy();

        Assert.Equal((0, 0), (stage.Seconds(10).DecodedBytes, before.Handle));
        Assert.Equal(500, picture.Image.Width);
    }

    [Fact]
    public void Pixels_come_back_as_they_were_given()
    {
        // Four pixels of red, green, blue and alpha, row by row. The last one starts at byte 12
        // and lies at (1, 1).
        byte[] pixels = [255, 0, 0, 255, 0, 255, 0, 255, 0, 0, 255, 255, 10, 20, 30, 255];
        using var picture = new Picture(2, 2, pixels);

        Assert.Equal(pixels, picture.ReadPixels());
        Assert.Equal(pixels[12..], new Picture(picture, SKRectI.Create(1, 1, 1, 1)).ReadPixels());
    }

    [Fact]
    public void The_cache_keeps_every_version_until_others_are_cleared()
    {
        using var stage = Stage.Start();
        var (old, current) = (ContentHash.Of("old"u8), ContentHash.Of("current"u8));
        BundleCache.Keep("levels", old, Zip(("a.txt", [.. "old"u8])));
        BundleCache.Keep("levels", current, Zip(("a.txt", [.. "current"u8])));

        Assert.Equal([old, current], BundleCache.Versions("levels"));
        // Opened before the clearing, this bundle must stay readable, while opening the same
        // version afterwards gives null.
        using var held = BundleCache.Open("levels", old)!;
        BundleCache.ClearOthers("levels", current);

        Assert.Equal([current], BundleCache.Versions("levels"));
        Assert.Null(BundleCache.Open("levels", old));
        Assert.Equal(("levels", "old"), (held.Name, held.Text("a")));
        Assert.Empty(stage.Errors);
    }

    /// <summary>
    /// Text that is no full hash reads as zeros instead of throwing, and capital digits are written
    /// small.
    /// </summary>
    [Theory]
    [InlineData("", "00000000000000000000000000000000")]
    [InlineData("0", "00000000000000000000000000000000")]
    [InlineData("00ff00000000000000000000000000AB", "00ff00000000000000000000000000ab")]
    [InlineData("no hash", "00000000000000000000000000000000")]
    public void A_hash_reads_and_writes_32_digits(string text, string written) =>
        Assert.Equal(written, ContentHash.Parse(text).ToString());

    static Bundle Pack(params (string Path, byte[] Content)[] assets) => Bundle.Open(Zip(assets), "test");

    static byte[] Zip(params (string Path, byte[] Content)[] assets)
    {
        var file = new MemoryStream();
        // The archive writes its directory only when it is disposed, so this block must end before
        // the bytes are taken. The stream stays open for that.
        using (var archive = new ZipArchive(file, ZipArchiveMode.Create, leaveOpen: true))
        {
            foreach (var asset in assets)
            {
                // Closed in each round, because an archive being created can have just one entry
                // open for writing.
                using var entry = archive.CreateEntry(asset.Path).Open();
                entry.Write(asset.Content);
            }
        }
        return file.ToArray();
    }

    static byte[] Png(int width, int height) => Encode(width, height, SKEncodedImageFormat.Png);

    static byte[] Encode(int width, int height, SKEncodedImageFormat format)
    {
        using var bitmap = new SKBitmap(width, height);
        return bitmap.Encode(format, 100).ToArray();
    }
}
