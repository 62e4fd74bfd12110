/*
 * Tests how the story's pictures and level packs are loaded and kept. Start builds a manager on a
 * local manifest with room for two cached pictures, and waits until the foyer can be used.
 */
using Kestrane.Game.Dormant.Features.Story.Playback;

namespace Kestrane.Game.Tests.Dormant.Features.Story.Playback;

public class StoryAssetManagerTests
{
    [Fact]
    public void The_least_recently_used_picture_leaves_the_cache()
    {
        using var stage = Start(out var manager);
        // Loading foyer_1 again makes foyer_2 the one unused for longest, so library_1 pushes that
        // out.
        foreach (var name in new[] { "foyer_1", "foyer_2", "foyer_1" })
            manager.LoadRoomSpriteSync(name);
        Picture? downloaded = null;
        manager.LoadRoomSprite("library_1", picture => downloaded = picture, Assert.Fail);
        stage.Until(() => downloaded is not null);
        Assert.Equal(["foyer_1", "library_1"], manager.CachedSprites);
    }

    [Theory]
    [InlineData(5, new string[0])]
    [InlineData(10, new[] { "local_pack_1" })]
    [InlineData(30, new[] { "local_pack_2" })]
    public void A_pack_is_fetched_once_when_its_levels_are_near(int level, string[] fetched)
    {
        using var stage = Start(out var manager);
        var started = new List<string>();
        manager.OnPackDownloadStarted.Add(started.Add);
        manager.PreloadForLevel(level);
        manager.PreloadForLevel(level);
        // TrueForAll holds for an empty list, so the case without a download ends at once.
        stage.Until(() => started.TrueForAll(manager.IsPackAvailable));
        Assert.Equal(fetched, started);
    }

    static Stage Start(out StoryAssetManager manager)
    {
        var stage = Stage.Start();
        // The second variable is needed because a lambda cannot capture an out parameter.
        var made = manager = new Node().Add(new StoryAssetManager(DownloadPage.WriteLocalManifest()) { MaxCachedSprites = 2 });
        return stage.Until(() => made.IsRoomAvailable("foyer"));
    }
}
