using System.Collections;
using System.Numerics;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Providers;
using Kestrane.Game.Features.Story.Playback.Cast;
using Kestrane.Game.Features.Story.Shell.Screens;
using Kestrane.Game.Features.Story.Shell.Screens.Bar;
using Kestrane.Game.WordGame.Home;
using SkiaSharp;

namespace Kestrane.Game.Features.Story.Rooms.Screens;

/// <summary>The buttons of the events along both sides of the room, and the flight of what a level has earned.</summary>
sealed class EventCorner : Component
{
    const float TopEdge = 200, BottomEdge = 290, ButtonScale = 0.92f, RowHeight = EntryButton.Height + 14;
    const double RuntimeUiRefreshInterval = 0.5, DelayBetweenRewards = 0.15;
    const float HomeEventObstaclePaddingX = 40, HomeEventObstaclePaddingY = 30;
    const int MostEventIcons = 5;

    static readonly Vector2 obstaclePadding = new(HomeEventObstaclePaddingX, HomeEventObstaclePaddingY);
    static readonly FlyingRewardIcon flight = new();

    static readonly Dictionary<Earning, double> delays = new()
    {
        [Earning.Keys] = 0.5,
        [Earning.JigsawPoints] = 0.8,
        [Earning.VialSortPoints] = 1.2,
        [Earning.Picks] = 1.5,
    };

    readonly List<(RoomEntry Entry, EntryButton Button)> buttons = [];
    double nextRefreshTime;

    public bool IsDelivering { get; private set; }

    IEnumerable<Node> Shown => buttons.Select(each => each.Button.Node).Where(node => node.ActiveSelf);

    /// <summary>The rectangles of the buttons, with a margin, in another part's coordinates; Top is the lower y.</summary>
    public List<SKRect> GetObstacleRects(Node space) =>
    [
        .. from node in Shown
           let low = space.FromScreen(node.ToScreen(node.Min)) - obstaclePadding
           let high = space.FromScreen(node.ToScreen(node.Min + node.Size)) + obstaclePadding
           select new SKRect(low.X, low.Y, high.X, high.Y),
    ];

    /// <summary>Lets the earnings fly to their counters once the room is ready. They are credited already.</summary>
    public void SpawnDeferredFlyingRewards(LevelEarnings earned, BalanceDisplay stars, Func<bool> isReady)
    {
        this.Run(Steps());

        IEnumerator Steps()
        {
            yield return Wait.Until(isReady);
            IsDelivering = true;
            yield return Wait.Seconds(0.5);
            var goals = buttons.Where(each => each.Button.Node.ActiveSelf && delays.ContainsKey(each.Entry.Earning));
            var waiting = 0;
            foreach (var (entry, button) in goals.Where(each => earned.ForEvents[each.Entry.Earning] > 0))
            {
                waiting++;
                this.Schedule(delays[entry.Earning], () =>
                {
                    waiting--;
                    Fly(entry, button, earned.ForEvents[entry.Earning]);
                });
            }

            yield return Wait.Seconds(0.2);
            if (earned.Stars > 0)
                Fly(GameServices.HintUndoBalance.StarIcon, stars.Icon.Node, earned.Stars, "Star", () =>
                    stars.Change(StarManager.Instance.Stars));
            yield return Wait.Until(() => waiting == 0 && !FlyingRewardIcon.IsAnyFlying);
            IsDelivering = false;
        }
    }

    protected override void OnCreated()
    {
        foreach (var entry in Feature.All.Select(feature => feature.RoomEntry).OfType<RoomEntry>().Append(new(NoAdsPopup.Entry)))
        {
            var guarded = entry.Entry with
            {
                Open = () =>
                {
                    if (RoomUI.Instance is { IsBusy: false })
                        entry.Entry.Open();
                },
            };
            buttons.Add((entry, EntryButton.Medallion(Node, guarded)));
        }
    }

    protected override void OnResized() => Refresh();

    protected override void OnUpdate()
    {
        if (Time.UnscaledNow >= nextRefreshTime)
            Refresh();
    }

    void Refresh()
    {
        nextRefreshTime = Time.UnscaledNow + RuntimeUiRefreshInterval;
        buttons.ForEach(each => each.Button.Refresh());
        Arrange();
        CharacterSpriteController.Instance?.RefreshRoomSafePositions();
    }

    static void Fly(RoomEntry entry, EntryButton button, int amount)
    {
        var count = entry.Earning == Earning.Keys ? amount : Math.Min(amount, MostEventIcons);
        Fly(Resources.Picture(entry.Picture), button.Picture, count, "Pop", () => button.Look.PunchScale(0.2f, 0.3, 5, 0.5f));
    }

    static void Fly(Picture? picture, Node target, int count, string sound, Action arrived) =>
        flight.SpawnMultiple(picture, new Vector2(Screen.Width, Screen.Height) / 2, target, count, DelayBetweenRewards, sound,
            arrived);

    // Left and right by turns, from the top, where they hide only sky and wall.
    void Arrange()
    {
        var shown = Shown.ToList();
        var scale = Math.Min(ButtonScale, (Node.Height - TopEdge - BottomEdge) / Math.Max(1, (shown.Count + 1) / 2) / RowHeight);
        foreach (var (place, node) in shown.Index())
        {
            node.At(place % 2, 1, place % 2 == 0 ? 14 : -14, -TopEdge - place / 2 * RowHeight * scale);
            node.Scale = new(scale);
        }
    }
}
