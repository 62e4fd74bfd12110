using System.Collections;
using SlotState = Kestrane.Game.Features.Events.VialSort.Screens.VialSortSlotUI.SlotState;

namespace Kestrane.Game.Features.Events.VialSort.Screens;

/// <summary>One row of slots: the one that is being filled, or an earlier attempt with its judgement.</summary>
sealed class VialSortShelfUI : Component
{
    const float Width = 952;
    const float WidestSlot = 230;
    const double JudgingStep = 0.16;

    readonly List<VialSortSlotUI> slots = [];

    public IReadOnlyList<VialSortSlotUI> Slots => slots;

    public bool IsEvaluated { get; private set; }

    /// <summary>The first empty slot from the left; -1 when the shelf is full.</summary>
    public int NextEmptySlotIndex => slots.FindIndex(slot => slot.State == SlotState.Empty);

    public bool IsFull => NextEmptySlotIndex < 0;

    /// <summary>How much room each of so many vials has in a row.</summary>
    public static float SlotWidth(int vialCount) => Math.Min(WidestSlot, Width / Math.Max(1, vialCount));

    /// <summary>How much larger than usual the vials of a stage are, where there are few of them.</summary>
    public static float Zoom(int vialCount) => Math.Clamp(SlotWidth(vialCount) / 160, 1, 1.2f);

    /// <summary>How far the middle of a slot is to the right of the row's.</summary>
    public static float SlotOffset(int index, int vialCount) => FromMiddle(index, vialCount) * SlotWidth(vialCount);

    public static VialSortShelfUI Build(Node cabinet, Place place, int vialCount)
    {
        var shelf = cabinet.Part("Shelf", place, (Width, VialSortVialUI.Size)).Add<VialSortShelfUI>();
        for (var index = 0; index < vialCount; index++)
            shelf.slots.Add(VialSortSlotUI.Build(shelf.Node, index, vialCount));
        return shelf;
    }

    public int[] GetPlacedOrder() => [.. slots.Select(slot => slot.PlacedVialIndex)];

    public void ShowNextSlot()
    {
        foreach (var (index, slot) in slots.Index())
            slot.ShowAsNext(index == NextEmptySlotIndex);
    }

    /// <summary>Shows an earlier judgement at once.</summary>
    public void ShowResults(int[] order, int[] correctOrder)
    {
        IsEvaluated = true;
        foreach (var (index, slot) in slots.Index())
            ShowResult(slot, order[index], correctOrder[index]);
    }

    /// <summary>Judges the vials one after the other, from the left.</summary>
    public IEnumerator AnimateResults(int[] correctOrder)
    {
        IsEvaluated = true;
        var rightSoFar = 0;
        foreach (var (index, slot) in slots.Index().Where(each => each.Item.State == SlotState.Filled).ToList())
        {
            yield return Wait.Seconds(JudgingStep);
            var vial = slot.PlacedVialIndex;
            ShowResult(slot, vial, correctOrder[index]);
            if (slot.State == SlotState.Correct)
                slot.PlayCorrect(pitch: Sound.Climb(rightSoFar++));
            else
                slot.PlayShatter(vial);
        }
    }

    /// <summary>Moves up to a plank of the history. Its vials shrink, but stay above their slots.</summary>
    public void AnimateSlideUp(float targetY, double duration)
    {
        const float smaller = 0.78f;
        Node.MoveYTo(targetY, duration).Ease(Ease.OutCubic);
        slots.ForEach(slot => slot.Node.ScaleTo(smaller, duration));
    }

    static void ShowResult(VialSortSlotUI slot, int vial, int correctVial)
    {
        if (vial == correctVial)
            slot.ShowCorrect(vial);
        else
            slot.ShowWrong(vial);
    }
}
