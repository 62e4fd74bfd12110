using Kestrane.Game.Core.Player.Lives;
using Kestrane.Game.Core.Player.Powerups;
using Kestrane.Game.Core.Records.Analytics.Story;
using Kestrane.Game.Features.Story.Playback;
using Kestrane.Game.Features.Story.Rooms;
using Kestrane.Game.Features.Story.Rooms.Screens;

namespace Kestrane.Game.Features.Story;

/// <summary>Tells analytics where the player stands in the story, and what they spend there.</summary>
static class StoryReports
{
    public static void Start()
    {
        var facts = StoryFacts.Current;
        facts.Stars = () => StarManager.Instance.Stars;
        facts.Room = () => RoomUI.Instance?.GetCurrentRoom() is { } room ? (room.chapter, room.roomId) : null;
        facts.RoomOrder = RoomManager.GetRoomOrderByChapter;
        // The story is loaded for those only who know it.
        facts.HighestSeenEpisode = () =>
            QVPrefs.HasKey(StoryManager.SeenKey) ? StoryManager.Instance.GetHighestSeenEpisodeNumber() : 0;

        // The saves may be loaded again, after a sign-in.
        LifeManager.Instance.OnLifeLost.Remove(ReportLife);
        LifeManager.Instance.OnLifeLost.Add(ReportLife);
        HintUndoBalanceAnalyticsBridge.RegisterPurchaseAnalyticsHook();
        HintUndoBalanceManager.Instance.LogBalances();
    }

    static void ReportLife(int remaining) => GameAnalyticsHelper.SendCurrencySinkHeartSpend();
}
