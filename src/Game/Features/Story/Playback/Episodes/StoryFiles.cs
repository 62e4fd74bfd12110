using System.Text.Json;
using Kestrane.Game.Features.Story.Playback.Packs;

namespace Kestrane.Game.Features.Story.Playback.Episodes;

/// <summary>Parses the texts of the packs. One that is broken is null, with a warning.</summary>
static class StoryFiles
{
    public static T? Parse<T>(string? text, string what)
        where T : class
    {
        try
        {
            return Json.Read<T>(text);
        }
        catch (JsonException e)
        {
            Log.Warning($"[StoryManager] Skipping a broken {what}: {e.Message}");
            return null;
        }
    }

    /// <summary>The tasks of a room, as far as triggers need them; empty for a room that is missing.</summary>
    public static List<RoomTask> TasksOf(string? roomId) =>
        [.. Parse<Room>(StoryAssetProvider.LoadRoomData(roomId ?? ""), "room")?.tasks?.OfType<RoomTask>() ?? []];

    public sealed record RoomTask(string taskId, int order);

    sealed record Room(List<RoomTask?>? tasks);
}
