using Kestrane.Game.Core.Start.Bundles.Packs;

namespace Kestrane.Game.Features.Story.Playback.Packs;

/// <summary>Tells the pack manager which room lies in which pack, so that it can fetch the next one early.</summary>
public sealed class StoryRooms : IStoryRooms
{
    public int GetPackIndexForRoom(string roomId) => StoryAssetProvider.GetPackIndexForRoom(roomId);

    public string? GetNextRoom(string roomId) =>
        StoryAssetProvider.GetAllRoomIdsOrdered().SkipWhile(room => room != roomId).ElementAtOrDefault(1);

    public IEnumerable<string> GetAllRoomIds() => StoryAssetProvider.GetAllRoomIds();
}
