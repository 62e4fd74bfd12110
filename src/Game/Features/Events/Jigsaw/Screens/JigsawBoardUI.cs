using System.Numerics;
using Kestrane.Game.Features.Events.Jigsaw.Shapes;
using SkiaSharp;

namespace Kestrane.Game.Features.Events.Jigsaw.Screens;

/// <summary>The picture in its frame: a slot for each piece, above the outline of the cut.</summary>
public sealed class JigsawBoardUI : Component
{
    public const float FrameSide = Side + 2 * Rim + 8;

    /// <summary>How long <see cref="Celebrate"/> takes.</summary>
    public const double CelebrationSeconds = 2.2;

    const float Side = 888;
    const float Rim = 24;
    const float OutlineWidth = 4;
    const double WaveSeconds = 0.6;
    const double RestoreStep = 0.012;

    static readonly SKColor groundColor = 0xFF35125F;
    static readonly SKColor lineColor = 0xFF67D9FF;
    static readonly FramedPanel frame = new(groundColor, groundColor) { RimWidth = Rim, Corner = 34 };
    static readonly Plate jewel = new(0xFFFFA8D8, 0xFFE8409A) { Corner = 6, Rim = Palette.PaleGold, RimWidth = 5, Shadow = 4 };

    Node content = null!;
    PiecePainting[] pieces = [];

    /// <summary>By the numbers of their pieces; empty until a stage is set up.</summary>
    public IReadOnlyList<JigsawSlotUI> Slots { get; private set; } = [];

    public int GridSize { get; private set; }

    public float CellSize => Side / GridSize;

    /// <summary>How large a slot is in the world, whatever the window has done to the board.</summary>
    public float SlotWorldSize => CellSize * Node.WorldScale.X;

    public PiecePainting GetPieceSprite(int index) => pieces[index];

    public bool IsAllPlaced() => Slots.Count > 0 && Slots.All(slot => slot.IsPlaced);

    /// <summary>Empties the frame, and shows that a picture is on its way.</summary>
    public void ShowWaiting()
    {
        ClearBoard();
        content.Hourglass(Middle(), 150);
    }

    public void SetupBoard(int gridSize, Picture? picture, IReadOnlySet<int> placedPieces)
    {
        ClearBoard();
        (GridSize, pieces) = (gridSize, JigsawPieceShapeGenerator.GenerateAllPieces(picture, gridSize));
        var grid = content.Part("Grid", Fill());
        grid.Add(new Image { Painting = new OutlinePainting(pieces, groundColor, lineColor, OutlineWidth) });
        Slots = [.. pieces.Select(piece => BuildSlot(grid, piece))];
        foreach (var (order, slot) in Slots.Where(slot => placedPieces.Contains(slot.SlotIndex)).Index())
            slot.Restore(order * RestoreStep);

        Log.Info($"[JigsawBoard] SetupBoard: gridSize={gridSize}, cellSize={CellSize:F1}, "
            + $"paddingRatio={pieces[0].PaddingRatio:F3}");
    }

    /// <summary>Shows a piece in its slot, and lets a light run from there through the others.</summary>
    public void RevealPieceAt(int index, Action onComplete)
    {
        foreach (var other in Slots.Where(slot => slot.IsPlaced))
        {
            var distance = Vector2.Distance(other.Cell, Slots[index].Cell);
            if (distance < 2)
                other.Shimmer(0.08 * distance, 0.3f / distance);
        }

        Slots[index].RevealPiece(onComplete);
    }

    /// <summary>A wave runs across the finished picture, and its cuts melt away.</summary>
    public void Celebrate(Picture? picture)
    {
        Sound.Play("JigsawWhole");
        foreach (var slot in Slots)
            slot.Shimmer(WaveSeconds * (slot.Cell.X + slot.Cell.Y) / (2 * GridSize), 0.6f);

        content.After(WaveSeconds, () =>
        {
            ShowWhole(picture);
            Node.PunchScale(0.04f, 0.5, vibrato: 5, elasticity: 0.4f);
            Node.Parent!.Confetti();
        });
    }

    /// <summary>Fades in the picture without its cuts.</summary>
    public void ShowWhole(Picture? picture)
    {
        if (picture is null)
            return;

        var whole = content.Icon(picture, Middle(), Side);
        whole.Color = Palette.White.Fade(0);
        whole.FadeTo(1, 0.35).Then(whole.Node.Glitter);
    }

    /// <summary>
    /// The free slot that a dragged piece would fall into. Its middle chooses; where that is over no free one, the pointer does.
    /// None while the pointer is back in the tray.
    /// </summary>
    public JigsawSlotUI? FreeSlotBelow(JigsawPieceUI piece) =>
        piece.IsBack ? null : FreeSlotAt(piece.Node.ToScreen()) ?? FreeSlotAt(piece.Pointer);

    public void UpdateHighlightForDraggedPiece(JigsawPieceUI piece) => Highlight(FreeSlotBelow(piece));

    public void ClearAllHighlights() => Highlight(null);

    public void ClearBoard()
    {
        content.StopTweens();
        content.DestroyChildren();
        (Slots, pieces) = ([], []);
    }

    protected override void OnCreated()
    {
        Node.Framed(frame, Fill());
        content = Node.Part("Content", Middle(), (Side, Side));
        foreach (var corner in new[] { TopLeft(-8, -8), TopRight(-8, -8), BottomLeft(-8, -8), BottomRight(-8, -8) })
            Node.Part("Corner", corner, (46, 46)).Plate(jewel, Middle(), (46, 46)).Node.Rotation = 45;
    }

    JigsawSlotUI? FreeSlotAt(Vector2 screenPoint)
    {
        var point = Node.ToWorld(Node.FromScreen(screenPoint));
        return Slots.FirstOrDefault(slot => !slot.IsPlaced && slot.Node.Contains(point));
    }

    void Highlight(JigsawSlotUI? lit)
    {
        foreach (var slot in Slots)
            slot.SetHighlight(slot == lit);
    }

    JigsawSlotUI BuildSlot(Node grid, PiecePainting piece)
    {
        var slot = new JigsawSlotUI(piece);
        var place = (slot.Cell - new Vector2((GridSize - 1) / 2f)) * CellSize;
        return grid.Part($"Slot_{piece.Index}", Middle(place.X, -place.Y), (CellSize, CellSize)).Add(slot);
    }
}
