namespace Kestrane.Game.Core.Bundles.Packs;

/// <summary>What the pack manager needs to know of the story's rooms.</summary>
public interface IStoryRooms
{
    int GetPackIndexForRoom(string roomId);

    /// <summary>The id of the room that follows; null behind the last one, or while the order is not known.</summary>
    string? GetNextRoom(string roomId);

    IEnumerable<string> GetAllRoomIds();
}
