/*
 * Exercises the pack downloads without a server. WriteLocalManifest describes the bundles in the
 * content folder with file addresses and writes that to the data folder; Build hands the address
 * to a StoryAssetManager. The room buttons then ask the manager for a picture, and Show or the
 * error text reports the result.
 */
using Kestrane.Game.Core.Start.Bundles.Downloads;
using Kestrane.Game.Features.Story.Playback.Packs;
using SkiaSharp;

namespace Kestrane.Game.Dormant.Features.Story.Playback;

/// <summary>Tries the <see cref="StoryAssetManager"/> on the game's own packs, as local files.</summary>
static class DownloadPage
{
    /// <summary>
    /// Pack i covers the levels i * 20 + 1 to (i + 1) * 20, so pack 1 has 21 to 40, without gaps or
    /// overlaps.
    /// </summary>
    const int LevelsInAPack = 20;

    /// <summary>
    /// The position of a row is both the pack's number in its bundle name and its priority, so the
    /// order must match the bundles.
    /// </summary>
    static readonly string[][] rooms = [["foyer", "kitchen"], ["library", "conservatory"], ["ballroom", "observatory"]];

    /// <summary>Writes a manifest of the packs that came with the game, and returns its address.</summary>
    internal static string WriteLocalManifest()
    {
        var options = GameInstance.Current.Options;
        var packs = rooms.Select((ids, i) =>
        {
            var name = StoryPackNames.NormalizeRuntimeBundleName($"{StoryPackNames.STORY_PACK_PREFIX}{i}");
            // The bundle must exist, since its length and its bytes are read below.
            var file = new FileInfo(Path.Combine(options.ContentFolder, EmbeddedBundleProvider.EmbeddedDir, $"{name}.bundle"));
            return new StoryPackInfo
            {
                packId = $"local_pack_{i}",
                priority = i,
                levelRange = new(i * LevelsInAPack + 1, (i + 1) * LevelsInAPack),
                rooms = [.. ids],
                bundleSize = file.Length,
                bundleHash = $"{ContentHash.Of(File.ReadAllBytes(file.FullName))}",
                bundleUrl = new Uri(file.FullName).AbsoluteUri,
            };
        });
        var path = Path.Combine(options.DataFolder, "story-manifest.json");
        // The query above is lazy: the files are read here, when the packs are put into the list.
        // The totals come to 2 * 3 = 6 rooms and 20 * 3 = 60 levels.
        File.WriteAllText(
            path, Json.Write(new StoryManifest("local", "0.0.0", [.. packs], 2 * rooms.Length, LevelsInAPack * rooms.Length)));
        return new Uri(Path.GetFullPath(path)).AbsoluteUri;
    }

    [GalleryPage("Story: pack downloads")]
    static void Build(Node page)
    {
        // With room for two pictures and three room buttons, loading the third room pushes out the
        // least recently used one.
        var manager = page.Add(new StoryAssetManager(WriteLocalManifest()) { MaxCachedSprites = 2 });
        // The image stays transparent until Show gives it a picture and turns it white.
        var picture = page.Part("Room", Top(20), (960, 720)).Add(new Image { KeepsAspect = true, Color = SKColors.Transparent });
        var status = page.Text("", Top(760), 40, Palette.White);
        status.IsVerbatim = true;
        // Only the first room of each pack gets a button; "foyer" asks for the picture "foyer_5".
        foreach (var (index, room) in rooms.Select(ids => ids[0]).Index())
            page.Button(Skin.Violet, room, Top(860 + index * 180), () => Load($"{room}_5"), 640, 150).Label.IsVerbatim = true;
        page.Button(Skin.Red, "Low memory", Top(1400), () => StoryAssetManager.Instance?.OnLowMemory(), 640, 150)
            .Label.IsVerbatim = true;

        void Load(string name) => manager.LoadRoomSprite(name, Show, error => status.Text = error);

        void Show(Picture sprite) =>
            (picture.Picture, picture.Color, status.Text) =
                (sprite, Palette.White, $"Cached: {string.Join(", ", manager.CachedSprites)}");
    }
}
