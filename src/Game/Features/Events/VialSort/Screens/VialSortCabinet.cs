/*
 * Builds the cabinet and keeps its shelves: Current stands on the floor plank, and history holds
 * the judged ones, newest first. BeginShelf moves Current into history, drops the oldest beyond
 * three, lets Arrange send each shelf to its plank and then builds the new one below. Arrange also
 * fades a plank's still life out while a shelf stands there, so the still lifes must be in plank
 * order.
 */
namespace Kestrane.Game.Features.Events.VialSort.Screens;

/// <summary>
/// The cabinet: the shelf that is being filled, and above it the last three attempts, the newest lowest. Planks without an
/// attempt hold decorations.
/// </summary>
sealed class VialSortCabinet : Component
{
    public const int MAX_VISIBLE_HISTORY = 3;

    const int VialsOnShow = 7;
    const float FloorHeight = 66;
    const float LowestHistory = 340;
    const float HistoryStep = 184;
    const double SlideSeconds = 0.3;

    readonly List<VialSortShelfUI> history = [];
    readonly List<Image> stillLifes = [];

    public VialSortShelfUI? Current { get; private set; }

    public static VialSortCabinet Build(Node board, Place place)
    {
        var node = board.Part("Cabinet", place, (1032, 920));
        node.Add(new Image { Painting = new CabinetPainting() });
        var cabinet = node.Add<VialSortCabinet>();

        AddPlank(FloorHeight, 44);
        for (var plank = 0; plank < MAX_VISIBLE_HISTORY; plank++)
        {
            AddPlank(HeightOf(plank), 28);
            var stillLife = new Image { Picture = Resources.Picture(VialSortVisuals.StillLife(plank)), CatchesTouches = false };
            cabinet.stillLifes.Add(node.Part("Still life", Bottom(HeightOf(plank) - 6), (960, 160)).Add(stillLife));
        }
        return cabinet;

        // The height given is the plank's upper surface, where things stand, so the plate itself
        // starts lower: the floor plank runs from 22 to 66.
        void AddPlank(float top, float thickness) => node.Plate(VialSortVisuals.Plank, Bottom(top - thickness), (996, thickness));
    }

    public void Clear()
    {
        foreach (var shelf in history.Append(Current))
            shelf?.Node.Destroy();
        history.Clear();
        Current = null;
        // With the history empty, this brings every still life back.
        Arrange(0);
    }

    /// <summary>Puts an empty shelf in, and moves the one that was judged up.</summary>
    public VialSortShelfUI BeginShelf(int vialCount, bool isAnimated)
    {
        if (Current is not null)
            history.Insert(0, Current);
        if (history.Count > MAX_VISIBLE_HISTORY)
        {
            // One shelf is added at a time, so at most four are here and the last one is at index
            // 3.
            history[^1].Node.Destroy();
            history.RemoveAt(MAX_VISIBLE_HISTORY);
        }
        // Runs before the new shelf is built, while Current still refers to the judged one that
        // now lies in history.
        Arrange(isAnimated ? SlideSeconds : 0);
        Current = VialSortShelfUI.Build(Node, Bottom(FloorHeight), vialCount);
        if (isAnimated)
        {
            var fade = Current.Node.Add(new FadeGroup { Alpha = 0 });
            fade.FadeTo(1, SlideSeconds).Ease(Ease.InQuad);
        }

        return Current;
    }

    /// <summary>Fills the shelf for a player who has solved every stage.</summary>
    public void ShowEveryVial()
    {
        // Slot and vial share the index here, so the seven slots show vials 0 to 6 in order.
        foreach (var (vial, slot) in BeginShelf(VialsOnShow, isAnimated: false).Slots.Index())
            slot.SetLockedCorrect(vial);
    }

    /// <summary>
    /// Plank 0 is the lowest: the heights are 340, 524 and 708.
    /// </summary>
    static float HeightOf(int plank) => LowestHistory + plank * HistoryStep;

    void Arrange(double seconds)
    {
        foreach (var (plank, shelf) in history.Index())
            shelf.AnimateSlideUp(HeightOf(plank), seconds);
        // After one attempt, the still life of plank 0 goes to 0 while those of planks 1 and 2
        // stay at 1.
        foreach (var (plank, stillLife) in stillLifes.Index())
            stillLife.FadeTo(plank < history.Count ? 0 : 1, seconds).Named("still life");
    }
}
