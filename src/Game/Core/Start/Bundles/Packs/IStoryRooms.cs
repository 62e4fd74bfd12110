namespace Kestrane.Game.Core.Start.Bundles.Packs;

/// <summary>What the pack manager needs to know of the story's rooms.</summary>
public interface IStoryRooms
{
    int GetPackIndexForRoom(string roomId);

    /// <summary>The id of the next room; null after the last one, or while the order is unknown.</summary>
    string? GetNextRoom(string roomId);

    IEnumerable<string> GetAllRoomIds();
}
