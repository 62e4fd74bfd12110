/*
 * Shows how far the room has come and which level is next, and passes taps on to the two callbacks
 * it was given. OnCreated builds the controls, Refresh fills them from what is stored, and
 * OnUpdate keeps the price and the look of the level button current in every frame.
 * AnimateAreaProgress moves the progress bar in its own time, and Refresh leaves the bar alone
 * until that is over.
 */
using Kestrane.Game.Core.Play.Levels;
using Kestrane.Game.Features.Story.Shell.Levels;
using Kestrane.Game.Features.Story.Shell.Screens;

namespace Kestrane.Game.Features.Story.Rooms.Screens;

/// <summary>The room's progress, which opens its tasks, and the button of the next level.</summary>
sealed class RoomBottomBar(Action onLevel, Action onArea) : Component
{
    const float EntranceDistance = 240;
    const float AreaProgressTextPunchScale = 0.12f;
    const double AreaProgressTextPunchDuration = 0.25;

    /// <summary>
    /// These controls are null until OnCreated has run, so Refresh and AnimateAreaProgress must
    /// come after it.
    /// </summary>
    Label areaText = null!, price = null!;
    Image roomBadge = null!;
    ProgressBar progress = null!;
    Node gift = null!, tick = null!;
    Badge areaBadge = null!;
    Tween? entrance;
    Tween? filling;
    int level;

    public PushButton LevelButton { get; private set; } = null!;

    public Button AreaButton { get; private set; } = null!;

    /// <summary>
    /// False before the first Enter as well as during the slide, and false again once Enter starts
    /// another.
    /// </summary>
    public bool HasArrived => entrance is { IsOver: true };

    public void Enter(double delay)
    {
        // An earlier slide would otherwise go on moving the same node against the new one.
        entrance?.Stop();
        Node.Position = new(0, -EntranceDistance);
        entrance = Node.MoveYTo(0, 0.4).Ease(Ease.OutBack).Delay(delay);
    }

    public void Refresh(RoomData room, int level)
    {
        this.level = level;
        LevelButton.Label.Text = $"Level {level}";
        areaText.Text = $"Area {room.chapter}";
        roomBadge.SetPicture(room.LoadBadge());
        // The mark depends on the first open task alone; a room with no open task gets none,
        // however many stars there are.
        var isAffordable = RoomManager.GetOpenTasks(room) is [var next, ..] && StarManager.Instance.CanAfford(next.starCost);
        areaBadge.Show(isAffordable ? "!" : "");
        (gift.ActiveSelf, tick.ActiveSelf) = (!AreaRewards.IsPaid(room), AreaRewards.IsPaid(room));
        // True when no filling was ever started or the last one is over. Writing the stored value
        // during a filling would make the bar jump to its end.
        if (filling is not { IsOver: false })
            (progress.Value, progress.Text) = ProgressOf(room);
    }

    /// <summary>Moves on from what is shown to what is stored.</summary>
    public void AnimateAreaProgress(RoomData room, double seconds)
    {
        var (value, text) = ProgressOf(room);
        areaBadge.Show("");
        filling = progress.MoveTo(value, seconds);
        // The text follows after a quarter of the time, when the bar is visibly moving: with 2
        // seconds, after half a second.
        Node.After(seconds / 4, () =>
        {
            progress.Text = text;
            progress.Label.Node.PunchScale(AreaProgressTextPunchScale, AreaProgressTextPunchDuration, 5, 0.5f);
        });
    }

    public static (float Value, string Text) ProgressOf(RoomData room)
    {
        // With 5 tasks of which 2 are open, 3 are done: the value is 0.6 and the text "3/5". A
        // room without tasks gives 0 and "0/0", as the divisor is at least 1.
        var done = room.tasks.Count - RoomManager.GetOpenTasks(room).Count;
        return (done / (float)Math.Max(1, room.tasks.Count), $"{done}/{room.tasks.Count}");
    }

    protected override void OnCreated()
    {
        var area = Node.Button(StoryPopup.Theme.Ribbon, "", BottomLeft(36, 44), onArea, 440, 176);
        (AreaButton, area.Node.Name, areaText) = (area, "Area", area.Label);
        area.Precedence = 1;
        (areaText.FontSize, areaText.Align) = (54, Align.Left);
        areaText.Node.Fill(left: 152, top: 10, right: 30, bottom: 84);
        var face = area.Face.Node;
        roomBadge = face.Icon(null, Left(14), 130);
        progress = face.ProgressBar(BottomLeft(146, 20), 236, height: 62);
        progress.Track.Painting = Plate.Flat(StoryPopup.Theme.Ribbon.Lip);
        gift = face.Picture("Icons/Gift", BottomRight(14, 14), 84).Node;
        tick = face.Tick(BottomRight(22, 18), 66);
        areaBadge = face.Badge(place: TopRight(10, -8));
        LevelButton = Node.Button(Skin.Gold, "", BottomRight(36, 44), onLevel, 540, 176);
        LevelButton.Sheen();
        LevelButton.Node.Name = "Play";
        LevelButton.Label.Outline = new(Skin.Gold.Lip, 0.11f);
        LevelButton.Label.Node.Fill(left: 30, top: 6, right: 30, bottom: 84);
        BuildDeal(LevelButton.Face.Node.Plate(Plate.Flat(Skin.Gold.Lip.Fade(0.8f)), Bottom(14), (350, 66)).Node);
    }

    protected override void OnUpdate()
    {
        price.Text = StoryLevel.CostsLife(level) ? "1" : "0";
        // Further levels may arrive while the player looks on.
        var skin = LevelManager.LevelExists(level) ? Skin.Gold : Skin.Off;
        // Compared first, so that the skin is set on a change and not in every frame.
        if (LevelButton.Skin != skin)
            LevelButton.Skin = skin;
    }

    // A level from here costs a life and brings up to three stars, unlike one from the home screen.
    void BuildDeal(Node pill)
    {
        pill.Picture("UI/heart_icon", Left(12), 54);
        price = pill.Heading("", at => at.Fill(left: 68, right: 244), 48, Palette.White);
        pill.Sign(Sign.Next, Middle(right: -38), 40);
        for (var star = 0; star < 3; star++)
            pill.Picture("UI/star_icon", Right(12 + star * 54), 54);
    }
}
