/*
 * Draws one slot of a shelf and holds its state. Build makes the stand and a target node with a
 * ghost bottle; the table then fills or empties the slot with PlaceMovingVial and RemoveVial,
 * until a judgement replaces the vial with a fixed picture. Each change goes through Become, which
 * keeps the state, the vial index and the moving vial in agreement. Showing a result is separate
 * from playing its sound and effects, so earlier attempts can be restored silently.
 */
namespace Kestrane.Game.Features.Events.VialSort.Screens;

/// <summary>A place on a shelf: empty, holding a vial that can be taken back, or showing how its vial was judged.</summary>
sealed class VialSortSlotUI : Component
{
    public enum SlotState
    {
        /// <summary>
        /// Must stay first: as the default value, it is the state of a newly built slot.
        /// </summary>
        Empty,
        Filled,
        Correct,
        Wrong,
        /// <summary>
        /// Set before play for a vial confirmed earlier. The shelf's animated judgement takes only
        /// Filled slots, so this one is not judged again.
        /// </summary>
        LockedCorrect,
    }

    static readonly Plate coaster = new(0xFF8F6BE8, 0xFF5A38B0) { Corner = 0.5f };

    Image ghost = null!;
    Image stand = null!;

    public SlotState State { get; private set; }

    /// <summary>
    /// Starts as NoVial because 0 is itself the index of a vial.
    /// </summary>
    public int PlacedVialIndex { get; private set; } = VialSortUserData.NoVial;

    /// <summary>The vial that stands here until the shelf is judged.</summary>
    public VialSortVialUI? MovingVial { get; private set; }

    /// <summary>Where a vial's middle belongs.</summary>
    public Node PlacementTarget { get; private set; } = null!;

    public static VialSortSlotUI Build(Node shelf, int index, int vialCount)
    {
        var (width, right) = (VialSortShelfUI.SlotWidth(vialCount), VialSortShelfUI.SlotOffset(index, vialCount));
        var node = shelf.Part($"Slot {index}", Bottom(0, right), (width, VialSortVialUI.Size + 20));
        node.Scale = new(VialSortShelfUI.Zoom(vialCount));
        // Narrow slots get a narrower stand: with 7 vials a slot is 136 wide and the stand 120,
        // with 8 it is 119 and the stand 107.
        var stand = node.Plate(coaster, Bottom(-4), (Math.Min(120, width - 12), 24));
        var target = node.Part("Target", Middle(up: 4), (width, VialSortVialUI.Size));
        var ghost = target.Picture(VialSortVisuals.Ghost, Middle(), VialSortVialUI.Size);
        return node.Add(new VialSortSlotUI { stand = stand, PlacementTarget = target, ghost = ghost });
    }

    /// <summary>Lights the slot that the next vial goes to.</summary>
    public void ShowAsNext(bool isNext)
    {
        // The shelf calls this for all its slots, so judged ones are passed over to keep their
        // green stand.
        if (State is SlotState.Empty or SlotState.Filled)
            stand.Painting = isNext ? Plate.Round(Skin.Gold) : coaster;
        ghost.Color = Palette.White.Fade(isNext ? 1 : 0.5f);
    }

    public void PlaceMovingVial(VialSortVialUI vial) => Become(SlotState.Filled, vial.VialIndex, vial);

    /// <summary>
    /// Only lets go of the vial; the table sends it back to the tray.
    /// </summary>
    public void RemoveVial() => Become(SlotState.Empty, VialSortUserData.NoVial);

    public void SetLockedCorrect(int vialIndex) => ShowRight(SlotState.LockedCorrect, vialIndex);

    public void ShowCorrect(int vialIndex) => ShowRight(SlotState.Correct, vialIndex);

    /// <summary>Leaves the shards of the vial that was judged here.</summary>
    public void ShowWrong(int vialIndex)
    {
        MovingVial?.Node.Destroy();
        // The index is lost here, so a caller that needs it for the shards' colour must read it
        // before.
        Become(SlotState.Wrong, VialSortUserData.NoVial);
        stand.Node.Hide();
        PlacementTarget.Picture(VialSortVisuals.Shards(vialIndex), Middle(up: -10), VialSortVialUI.Size);
    }

    public void PlayCorrect(float pitch)
    {
        Sound.Play("GlassRight", pitch: pitch);
        PlacementTarget.PunchPosition(new(0, 34), 0.35, vibrato: 6, elasticity: 0);
        PlacementTarget.Burst(Skin.Green.Top, 320);
    }

    public void PlayShatter(int vialIndex)
    {
        var potion = VialSortVisuals.GetColor(vialIndex);
        Sound.Play("GlassBreak", pitch: Rng.Effects.Range(0.9f, 1.1f));
        PlacementTarget.Dust(potion);
        PlacementTarget.Splinters(potion, potion, 0xFFE8F4FF);
    }

    void ShowRight(SlotState state, int vialIndex)
    {
        // The picture added below takes the vial's place. The table drops the destroyed vial from
        // its list at the next RefreshPoints. A restored or locked slot has no moving vial to
        // destroy.
        MovingVial?.Node.Destroy();
        Become(state, vialIndex);
        stand.Painting = Plate.Round(Skin.Green);
        PlacementTarget.Glow(Middle(up: -14), 260, 0xB07BE07A);
        PlacementTarget.Picture(VialSortVisuals.Bottle(vialIndex), Middle(), VialSortVialUI.Size);
        PlacementTarget.Tick(Middle(40, -64), 54);
    }

    /// <summary>
    /// Leaving out the vial clears MovingVial, so every change but PlaceMovingVial also gives up
    /// the reference.
    /// </summary>
    void Become(SlotState state, int vialIndex, VialSortVialUI? vial = null)
    {
        (State, PlacedVialIndex, MovingVial) = (state, vialIndex, vial);
        ghost.Node.ActiveSelf = state == SlotState.Empty;
    }
}
