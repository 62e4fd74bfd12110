/*
 * Keeps a list of rooms and the index of the first one in view, and rebuilds its badges and arrows
 * at every Select. Taps do not move the strip themselves: they call navigate, and the owner is
 * expected to answer with Select, which shifts the window and marks the chosen room.
 */
using Kestrane.Game.Features.Story.Shell.Screens;

namespace Kestrane.Game.Features.Story.Rooms.Popups;

/// <summary>A strip of room badges between two arrows. It moves as little as it must to keep the chosen room in view.</summary>
sealed class Passport(RoomData current, Action<RoomData> navigate) : Component
{
    const int Slots = 4;
    const float SlotStep = 160;
    const double Stagger = 0.06;

    static readonly Plate halo = Plate.Round(StoryPopup.Theme.Ribbon);

    /// <summary>
    /// Rooms without loaded data are left out. Union appends the current room if it is missing, so
    /// that Select can find its index.
    /// </summary>
    readonly List<RoomData> rooms =
        [.. RoomManager.GetRoomOrderByChapter().Select(RoomManager.Instance.GetRoomData).OfType<RoomData>().Union([current])];

    int windowStart = -1;

    /// <summary>The first room in view; a strip that was not placed yet, at -1, opens on the chosen room's page.</summary>
    public static int WindowStart(int start, int chosen, int slots, int count) =>
        Math.Clamp(
            start < 0 ? chosen / slots * slots : Math.Clamp(start, chosen - slots + 1, chosen), 0, Math.Max(0, count - slots));

    public void Select(RoomData room)
    {
        // isOpening has to be read before windowStart is overwritten, since only the first Select
        // lets the badges grow in.
        var (chosen, isOpening) = (rooms.IndexOf(room), windowStart < 0);
        // With ten rooms, choosing index 6 first gives 6 / 4 * 4 = 4 and shows 4 to 7. Choosing 8
        // next moves the start to 5, just far enough; a strip that opens on 9 starts at 6, not 8,
        // so that it stays full.
        windowStart = WindowStart(windowStart, chosen, Slots, rooms.Count);
        Node.DestroyChildren();
        var shown = rooms.Skip(windowStart).Take(Slots).ToList();
        foreach (var (place, each) in shown.Index())
        {
            var offset = FromMiddle(place, shown.Count) * SlotStep;
            var slot = Node.Part($"FlagLayout_item {each.roomId}", Middle(offset), (136, 136));
            BuildSlot(slot, each, each == room);
            if (isOpening)
                slot.GrowIn(Stagger * (place + 1));
        }
        BuildArrow(Sign.Back, "Arrow_Left_btn", Left(), rooms.ElementAtOrDefault(chosen - 1));
        BuildArrow(Sign.Next, "Arrow_Right_btn", Right(), rooms.ElementAtOrDefault(chosen + 1));
    }

    /// <summary>
    /// At either end of the list goal is null: the arrow is greyed and not interactable, which is
    /// what makes goal! acceptable in the handler.
    /// </summary>
    void BuildArrow(Sign sign, string name, Place place, RoomData? goal) =>
        Node.SignButton(goal is null ? Skin.Off : Skin.Violet, sign, name, place, () => navigate(goal!), 96)
            .ForQuickTaps()
            .Interactable = goal is not null;

    void BuildSlot(Node slot, RoomData room, bool isChosen)
    {
        var state = RoomManager.GetRoomState(room.roomId);
        var look = slot.Part("Look", Fill());
        if (isChosen)
            look.Plate(halo, Fill(-12));
        var badge = look.Icon(room.LoadBadge(), Middle(), 136);
        if (state == RoomState.Completed)
            look.Tick(BottomRight(-6, -6), 56).Name = "CompletedOverlay";
        if (state == RoomState.Locked)
        {
            badge.Color = 0xFF6E6490;
            look.Picture("UI/lock_icon", Middle(), 64);
        }
        // Locked rooms can be tapped too, to look at their page.
        Buttons.Pressable(slot, look, () => navigate(room));
    }
}
