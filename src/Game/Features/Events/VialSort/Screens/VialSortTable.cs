/*
 * Runs a stage between the tray and the cabinet's current shelf. SetUpStage fetches the hidden
 * order, restores judged attempts, begins a new one and puts its saved vials back. A tap leads to
 * Place or TakeBack, which change the points and save the order; when a vial lands, JudgeIfFull
 * passes a full shelf to VialSortManager, and ShowJudgement ends in OnSolved or the next
 * BeginAttempt. Taps are ignored while a vial is moving or once the shelf is being judged.
 */
using System.Collections;
using Data = Kestrane.Game.Features.Events.VialSort.VialSortUserData;

namespace Kestrane.Game.Features.Events.VialSort.Screens;

/// <summary>
/// Where a stage is played: a tap sends a vial from the tray to the first empty slot, or back; a full shelf is judged.
/// </summary>
sealed class VialSortTable(VialSortCabinet cabinet, Node tray, VialSortToast toast) : Component
{
    const double SecondsToNextAttempt = 0.8;

    /// <summary>
    /// The vials of the present attempt, in the tray or on the shelf; confirmed ones are not among
    /// them.
    /// </summary>
    readonly List<VialSortVialUI> vials = [];
    /// <summary>
    /// The answer by slot: hidden[2] is the vial that belongs in the third slot.
    /// </summary>
    int[] hidden = [];

    /// <summary>Raised a moment after the shelf was judged right.</summary>
    public Listeners OnSolved { get; } = new();

    public void Clear()
    {
        // Stopped first, as a judgement still running would go on to begin an attempt on the
        // cleared table.
        this.StopRoutines();
        cabinet.Clear();
        ClearTray();
        RefreshPoints();
    }

    /// <summary>Builds the current stage as the player left it.</summary>
    public void SetUpStage()
    {
        Clear();
        hidden = VialSortManager.GetCorrectOrder();
        // Numbered before the cut, so of five attempts the last three are still reported as 3 to
        // 5. Going from old to new leaves the newest on the lowest plank.
        foreach (var (index, order) in Data.GetPriorAttemptOrders().Index().TakeLast(VialSortCabinet.MAX_VISIBLE_HISTORY))
        {
            // ShowResults reads one entry for each slot, so an order that is too short would fail
            // there.
            if (order.Length == hidden.Length && order.All(hidden.Contains))
                cabinet.BeginShelf(hidden.Length, isAnimated: false).ShowResults(order, hidden);
            else
                Log.Warning($"[VialSortPopup] Saved attempt {index + 1} has {order.Length} vials, expected {hidden.Length}.");
        }
        // Comes after the history, since it moves the last restored shelf up and makes the Current
        // that RestoreShelf fills.
        BeginAttempt(isAnimated: false);
        RestoreShelf(cabinet.Current!);
        RefreshPoints();
    }

    public void RefreshPoints()
    {
        // Judging destroys the vials it replaces, so they must leave the list before the lines
        // below use it.
        vials.RemoveAll(vial => vial.IsDestroyed);
        var hasPoints = Data.Points > 0;
        toast.LacksPoints = !hasPoints && vials.Exists(vial => !vial.IsPlaced);
        // A placed vial stays available at 0 points, because taking it back costs nothing and
        // returns a point.
        vials.ForEach(vial => vial.SetAvailable(hasPoints || vial.IsPlaced));
        cabinet.Current?.ShowNextSlot();
    }

    void ClearTray()
    {
        vials.ForEach(vial => vial.Node.Destroy());
        vials.Clear();
        tray.DestroyChildren();
    }

    void BeginAttempt(bool isAnimated)
    {
        var shelf = cabinet.BeginShelf(hidden.Length, isAnimated);
        // Saved slots outside this stage's range are skipped, as they would index past the shelf.
        foreach (var slot in Data.ConfirmedCorrect.Where(slot => slot >= 0 && slot < hidden.Length))
            shelf.Slots[slot].SetLockedCorrect(hidden[slot]);
        ClearTray();
        // Sorted by index, so the tray does not give the order away: with 3, 0, 2, 1 hidden and
        // vial 0 confirmed, it shows 1, 2, 3.
        var waiting = hidden.Order().Except(Data.ConfirmedCorrectVials).ToList();
        foreach (var (place, vial) in waiting.Index())
        {
            var size = (VialSortShelfUI.SlotWidth(waiting.Count), VialSortVialUI.Size);
            var stand = tray.Part("Place", Middle(VialSortShelfUI.SlotOffset(place, waiting.Count)), size);
            // The spacing follows the vials still waiting, but the zoom follows the whole stage,
            // so a vial is as large here as in its slot.
            stand.Scale = new(VialSortShelfUI.Zoom(hidden.Length));
            // A node of its own for the pop-in, which leaves the zoom on its parent alone.
            var home = stand.Part("Home", Fill());
            vials.Add(VialSortVialUI.Build(home, vial, OnVialTapped));
            home.PopIn(0.04 * place);
        }
    }

    void RestoreShelf(VialSortShelfUI shelf)
    {
        var order = Data.GetCurrentAttemptOrder();
        // Confirmed slots are left out because BeginAttempt has already filled them.
        var placed = order.Index()
            .Where(each => each.Item != Data.NoVial && !Data.ConfirmedCorrect.Contains(each.Index))
            .ToList();
        var found = placed.ConvertAll(each => vials.Find(vial => vial.VialIndex == each.Item));
        // An empty order means that nothing was saved. Otherwise each saved vial must be found in
        // the tray just once: a vial saved in two slots gives one distinct vial for two entries,
        // and the attempt is cleared.
        if (order.Length > 0
            && (order.Length != hidden.Length || found.OfType<VialSortVialUI>().Distinct().Count() < found.Count))
        {
            Log.Warning(order.Length != hidden.Length
                ? $"[VialSortPopup] Saved current attempt has {order.Length} vials, expected {hidden.Length}. Clearing it."
                : "[VialSortPopup] Saved current attempt contains invalid vial data. Clearing it.");
            Data.ClearCurrentAttempt();
            return;
        }
        foreach (var ((slot, _), vial) in placed.Zip(found))
        {
            // No point is spent here, as Place took it when the vial was first put down.
            shelf.Slots[slot].PlaceMovingVial(vial!);
            vial!.MoveToSlotInstant(shelf.Slots[slot].PlacementTarget);
        }
        // The last vial may still have been in the air when the screen closed.
        if (placed.Count > 0)
            this.Schedule(0.5, () => JudgeIfFull(shelf));
    }

    void OnVialTapped(VialSortVialUI vial)
    {
        // Also returns when there is no shelf, as the pattern does not match null.
        if (cabinet.Current is not { IsEvaluated: false } shelf || vials.Exists(each => each.IsAnimating))
            return;
        if (vial.IsPlaced)
            TakeBack(shelf, vial);
        else if (!shelf.IsFull)
            Place(shelf, vial);
    }

    void Place(VialSortShelfUI shelf, VialSortVialUI vial)
    {
        var index = shelf.NextEmptySlotIndex;
        // Asked before SpendPoint, so a refused vial costs nothing.
        if (!VialSortManager.CanPlaceVial(vial.VialIndex, index))
        {
            Sound.Play(Sound.Others.Incorrect);
            vial.Refuse();
            toast.ShowToast("You already tried this vial here!");
            return;
        }
        if (!Data.SpendPoint())
        {
            Sound.Play("Land");
            vial.Refuse();
            toast.Nudge();
            return;
        }
        VialSortManager.TrackVialPlacementGuess();
        Sound.Play("Pop", 0.7f);
        shelf.Slots[index].PlaceMovingVial(vial);
        vial.AnimateToSlot(shelf.Slots[index].PlacementTarget, Node, () =>
        {
            Sound.Play("Clink", pitch: Sound.Climb(index));
            JudgeIfFull(shelf);
        });
        // Saved at once and not on landing, so a vial in flight is still there when the screen is
        // opened again.
        Save(shelf);
    }

    void TakeBack(VialSortShelfUI shelf, VialSortVialUI vial)
    {
        Sound.Play("Bubble");
        // The slot is emptied before Save, which would otherwise store the vial as still placed.
        shelf.Slots.First(slot => slot.MovingVial == vial).RemoveVial();
        vial.AnimateHome(Node, RefreshPoints);
        Data.RefundPoint();
        Save(shelf);
    }

    void Save(VialSortShelfUI shelf)
    {
        // With no vial placed, an empty order is stored instead of one that holds only confirmed
        // vials and gaps.
        Data.SaveCurrentAttempt(vials.Exists(vial => vial.IsPlaced) ? shelf.GetPlacedOrder() : []);
        RefreshPoints();
    }

    void JudgeIfFull(VialSortShelfUI shelf)
    {
        // Both a landing and the delayed call from RestoreShelf come here; IsEvaluated keeps the
        // shelf from being judged twice.
        if (!shelf.IsFull || shelf.IsEvaluated || vials.Exists(vial => vial.IsAnimating))
            return;
        var result = VialSortManager.EvaluateAttempt(shelf.GetPlacedOrder());
        // The shelf stays unjudged after a repeated order, so its vials can still be taken back
        // and rearranged.
        if (result.isDuplicateOrder)
        {
            toast.ShowToast("You already tried this order!");
            return;
        }
        this.Run(ShowJudgement(shelf, result.allCorrect));
    }

    IEnumerator ShowJudgement(VialSortShelfUI shelf, bool isSolved)
    {
        yield return shelf.AnimateResults(hidden);
        // Drops the vials that the judgement has just destroyed.
        RefreshPoints();
        if (isSolved)
        {
            Sound.Play("Complete");
            Node.Confetti();
        }

        yield return Wait.Seconds(SecondsToNextAttempt);
        if (isSolved)
        {
            OnSolved.Raise();
            yield break;
        }
        // The hidden order stays the same; slots confirmed so far are locked on the new shelf, and
        // the other vials return to the tray.
        BeginAttempt(isAnimated: true);
        RefreshPoints();
    }
}
