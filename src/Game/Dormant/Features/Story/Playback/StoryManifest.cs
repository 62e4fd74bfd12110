using Kestrane.Game.Features.Story.Playback.Episodes;
using Kestrane.Game.Features.Story.Playback.Packs;

namespace Kestrane.Game.Dormant.Features.Story.Playback;

/// <summary>The packs that a <see cref="StoryAssetManager"/> can download.</summary>
public sealed record StoryManifest(
    string? version, string? minAppVersion, List<StoryPackInfo>? packs, int totalRooms, int totalLevels)
{
    const int Levels = 100;

    /// <summary>One pack for each chapter of the rooms that are there already; none of them has an address.</summary>
    public static StoryManifest CreateManifestFromResources()
    {
        var rooms = StoryAssetProvider.LoadAllRoomData().Select(text => StoryFiles.Parse<Room>(text, "room"))
            .OfType<Room>().ToList();
        var packs = rooms.GroupBy(room => room.chapter, room => room.roomId).Select((chapter, i) => new StoryPackInfo
        {
            packId = $"{StoryPackNames.STORY_PACK_PREFIX}{i}",
            version = "dev",
            priority = i,
            levelRange = new(1, Levels),
            rooms = [.. chapter],
        });
        return new("dev", "0.0.0", [.. packs], rooms.Count, Levels);
    }

    sealed record Room(string roomId, int chapter);
}
