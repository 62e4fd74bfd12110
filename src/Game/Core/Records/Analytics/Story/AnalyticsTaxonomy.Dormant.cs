namespace Kestrane.Game.Core.Records.Analytics.Story;

/// <content>The place as "chapter_room", both as numbers, for events that the game does not send.</content>
public static partial class AnalyticsTaxonomy
{
    public static string BuildGameMode2() => BuildGameMode2(GetStoryModeInfo().Chapter, GetStoryModeInfo().RoomId);

    public static string BuildGameMode2(int chapter, string roomId) => $"{chapter}_{ResolveNumericRoomId(roomId)}";

    public static string BuildGameMode2OrCurrent(int chapter = 0, string roomId = "") =>
        chapter > 0 && roomId.Length > 0 ? BuildGameMode2(chapter, roomId) : BuildGameMode2();

    /// <summary>The number in the id, else the room's place in the story counted from 1, else 0.</summary>
    public static int ResolveNumericRoomId(string roomId) =>
        int.TryParse(roomId, out var number) ? number
        : ExtractTrailingNumber(roomId) is > 0 and var trailing ? trailing
        : StoryFacts.Current.RoomOrder().ToList().IndexOf(roomId) + 1;

    public static int ExtractTrailingNumber(string value) =>
        int.TryParse(value.AsSpan(value.AsSpan().LastIndexOfAnyExceptInRange('0', '9') + 1), out var number) ? number : 0;
}
