using Kestrane.Game.Features.Story.Playback.Packs;

namespace Kestrane.Game.Features.Story.Rooms;

/// <summary>A room of the inn, as its file in a story pack describes it.</summary>
public sealed record RoomData
{
    public string roomId = "";
    public string displayName = "";
    public int chapter;
    public string initialSprite = "";
    public string badgeSprite = "";
    public string rewardChest = "";
    public List<TaskData> tasks = [];

    public int FinalTaskOrder => tasks.Select(task => task.order).Append(0).Max();

    /// <summary>The picture follows the leading run of finished tasks; one that is done out of turn does not show yet.</summary>
    public string GetCurrentSprite(Func<string, string, bool> isTaskCompleted) =>
        tasks.TakeWhile(task => isTaskCompleted(roomId, task.taskId)).LastOrDefault()?.roomSprite ?? initialSprite;

    public string GetCompletedSprite() =>
        tasks.FindLast(task => !string.IsNullOrEmpty(task.roomSprite))?.roomSprite ?? initialSprite;

    public Picture? LoadPicture(string? name) =>
        string.IsNullOrEmpty(name) ? null : StoryAssetProvider.LoadBackgroundSpriteForRoom(name, roomId);

    public Picture? LoadCurrentPicture() => LoadPicture(GetCurrentSprite(RoomManager.IsTaskCompleted));

    public Picture? LoadBadge() =>
        string.IsNullOrEmpty(badgeSprite) ? null : StoryAssetProvider.LoadUISprite(badgeSprite) ?? LoadPicture(badgeSprite);
}
