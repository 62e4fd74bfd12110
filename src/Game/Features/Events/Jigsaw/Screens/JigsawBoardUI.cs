using System.Numerics;
using Kestrane.Game.Features.Events.Jigsaw.Shapes;
using SkiaSharp;

namespace Kestrane.Game.Features.Events.Jigsaw.Screens;

/// <summary>
/// The picture in its frame. A slot is as large on every board, that of a 5 x 5 one, so a smaller picture lies on a mount and
/// grows
/// to fill the frame when it is whole.
/// </summary>
public sealed class JigsawBoardUI : Component
{
    public const float FrameSide = Side + 2 * Rim + 16;

    const float Side = 880;
    const float Rim = 24;
    const int FullGrid = 5;

    static readonly SKColor lineColor = 0xFF67D9FF;
    static readonly FramedPanel frame = new(0xFF5A2296, 0xFF3A1270) { RimWidth = Rim };

    Node content = null!;
    PiecePainting[] pieces = [];

    /// <summary>By the numbers of their pieces; none until a stage is set up.</summary>
    public IReadOnlyList<JigsawSlotUI> Slots { get; private set; } = [];

    public float CellSize { get; private set; }

    public PiecePainting GetPieceSprite(int index) => pieces[index];

    public bool IsAllPlaced() => Slots.Count > 0 && Slots.All(slot => slot.IsPlaced);

    /// <summary>Empties the frame, and shows that a picture is on its way.</summary>
    public void ShowWaiting()
    {
        Clear();
        var glass = content.Picture("Icons/Hourglass", Middle(), 150).Node;
        glass.Rotation = -14;
        glass.TurnTo(14, 0.5).Ease(Ease.InOutSine).Yoyo().Restless();
    }

    public void SetupBoard(int gridSize, Picture? picture, IReadOnlySet<int> placedPieces)
    {
        Clear();
        pieces = JigsawPieceShapeGenerator.GenerateAllPieces(picture, gridSize);
        CellSize = Side / Math.Max(gridSize, FullGrid);
        var side = CellSize * gridSize;
        if (gridSize < FullGrid)
            BuildMount(side);
        var grid = content.Part("Grid", Middle(), (side, side));
        grid.Add(new Image { Painting = new OutlinePainting(pieces, 0xFF35125F, lineColor.Mix(0xFF35125F, 0.35f), 3) });
        Slots = [.. pieces.Select(piece => BuildSlot(grid, piece))];
        foreach (var slot in Slots.Where(slot => placedPieces.Contains(slot.SlotIndex)))
            slot.Place();
        Log.Info($"[JigsawBoard] SetupBoard: gridSize={gridSize}, cellSize={CellSize:F1}");
    }

    /// <summary>Lets the cuts melt away and the picture fill the frame.</summary>
    public void ShowWhole(Picture? picture, double seconds)
    {
        if (picture is null)
            return;
        var whole = content.Part("Whole", Middle(), (Side, Side));
        var image = whole.Add(new Image { Painting = new PiecePainting(picture, 1, 0, default), Color = Palette.White.Fade(0) });
        whole.Scale = new(Slots.Count > 0 ? CellSize * pieces[0].GridSize / Side : 1);
        image.FadeTo(1, seconds * 0.3);
        whole.ScaleTo(1, seconds * 0.45).Delay(seconds * 0.3).Ease(Ease.InOutQuad).Then(whole.Glitter);
    }

    /// <summary>The free slot at a point of the screen.</summary>
    public JigsawSlotUI? FreeSlotAt(Vector2 screenPoint)
    {
        var point = Node.ToWorld(Node.FromScreen(screenPoint));
        return Slots.FirstOrDefault(slot => !slot.IsPlaced && slot.Node.Contains(point));
    }

    /// <summary>Lights one slot, or none.</summary>
    public void Highlight(JigsawSlotUI? lit)
    {
        foreach (var slot in Slots)
            slot.SetHighlight(slot == lit);
    }

    public void Clear()
    {
        content.DestroyChildren();
        (Slots, pieces) = ([], []);
    }

    protected override void OnCreated()
    {
        Node.Framed(frame, Fill());
        content = Node.Part("Content", Fill());
        var jewel = new Plate(0xFFFFA8D8, 0xFFE8409A) { Corner = 6, Rim = 0xFFFFE9A0, RimWidth = 5, Shadow = 4 };
        foreach (var corner in new[] { TopLeft(-8, -8), TopRight(-8, -8), BottomLeft(-8, -8), BottomRight(-8, -8) })
            Node.Part("Corner", corner, (46, 46)).Plate(jewel, Middle(), (46, 46)).Node.Rotation = 45;
    }

    void BuildMount(float side)
    {
        content.Sunburst(Middle(), Side, 0x70E8A0FF);
        var reach = (Side + side) / 4 + 8;
        var size = Math.Min(84, (Side - side) / 2 - 50);
        for (var i = 0; i < 4 && size > 50; i++)
        {
            var (x, y) = (i % 2 == 0 ? -reach : reach, i < 2 ? reach : -reach);
            var shape =
                new SilhouettePainting(new(JigsawEdgeType.Tab, JigsawEdgeType.Blank, JigsawEdgeType.Blank, JigsawEdgeType.Tab));
            content.Part("Ornament", Middle(x, y), (size, size))
                .Add(new Image { Painting = shape, Color = Palette.White.Fade(0.16f) }).Node.Rotation = 20 + i * 70;
        }
        content.Framed(new(0xFF35125F, 0xFF35125F) { Corner = 18, RimWidth = 10 }, Middle(), (side + 28, side + 28));
    }

    JigsawSlotUI BuildSlot(Node grid, PiecePainting piece)
    {
        var (row, column) = Math.DivRem(piece.Index, piece.GridSize);
        var middle = (piece.GridSize - 1) / 2f;
        return grid.Part(
            $"Slot_{piece.Index}", Middle((column - middle) * CellSize, (middle - row) * CellSize), (CellSize, CellSize))
            .Add(new JigsawSlotUI(piece));
    }
}
