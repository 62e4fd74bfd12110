using System.Numerics;
using Kestrane.Game.Core.Hooks;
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
    const double RuntimeUiRefreshInterval = 0.5, DelayBetweenRewards = 0.15, SecondsToLook = 0.5;
    const float HomeEventObstaclePaddingX = 40, HomeEventObstaclePaddingY = 30;
    const int MostEventIcons = 5;

    static readonly Vector2 obstaclePadding = new(HomeEventObstaclePaddingX, HomeEventObstaclePaddingY);
    static readonly FlyingRewardIcon flight = new();

    readonly List<(RoomEntry Entry, EntryButton Button)> buttons = [];
    double nextRefreshTime;
    int deliveries;

    public bool IsDelivering => deliveries > 0;

    IEnumerable<Node> Shown => buttons.Select(each => each.Button.Node).Where(node => node.ActiveSelf);

    /// <summary>The rectangles of the buttons, with a margin, in another part's coordinates; Top is the lower y.</summary>
    public List<SKRect> GetObstacleRects(Node space) =>
    [
        .. from node in Shown
           let low = space.FromScreen(node.ToScreen(node.Min)) - obstaclePadding
           let high = space.FromScreen(node.ToScreen(node.Min + node.Size)) + obstaclePadding
           select new SKRect(low.X, low.Y, high.X, high.Y),
    ];

    /// <summary>Lets what a level has earned for an event fly to its button, unless that is hidden.</summary>
    public void Deliver(Earning earning, int amount, double delay)
    {
        var (entry, button) = buttons.Find(each => each.Entry.Earning == earning);
        if (button is null || !button.Node.ActiveSelf)
            return;
        var count = earning == Earning.Keys ? amount : Math.Min(amount, MostEventIcons);
        Deliver(Resources.Picture(entry.Picture), button.Picture, count, delay, "Pop", () =>
            button.Look.PunchScale(0.2f, 0.3, 5, 0.5f));
    }

    /// <summary>Lets icons fly from the middle of the window, a moment after the player has seen the room.</summary>
    public void Deliver(Picture? picture, Node target, int count, double delay, string sound, Action arrived)
    {
        if (count < 1)
            return;
        deliveries++;
        this.Schedule(SecondsToLook + delay, () =>
            flight.SpawnMultiple(picture, new Vector2(Screen.Width, Screen.Height) / 2, target, count, DelayBetweenRewards, sound, () =>
            {
                deliveries--;
                arrived();
            }));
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
