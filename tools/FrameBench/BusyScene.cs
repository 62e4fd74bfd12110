/*
 * Builds a canvas of nodes: a backdrop, a grid of tiles and confetti. Pieces works out all places
 * from an index and a time. The first tiles carry a Mover and each confetti node a Flake, which
 * ask Pieces again on every update and move their node.
 */
namespace Kestrane.FrameBench;

/// <summary>The busy scene as the game would build it.</summary>
static class BusyScene
{
    public static void Build(Node root)
    {
        var canvas = new Node("Canvas", root);
        canvas.Add<Canvas>();
        new Node("Backdrop", canvas).Fill().Add(new Image { Painting = new Backdrop() });
        for (var i = 0; i < Pieces.Tiles; i++)
        {
            var tile = new Node("Tile", canvas) { Size = new(Pieces.TileSize) };
            tile.Add(new Image { Painting = new Tile() });
            Place(tile, Pieces.Tile(i, 0));
            if (i < Pieces.MovingTiles)
                tile.Add(new Mover(i));
        }
        for (var i = 0; i < Pieces.Confetti; i++)
        {
            var flake = new Node("Flake", canvas) { Size = new(Pieces.ConfettiSize.Width, Pieces.ConfettiSize.Height) };
            flake.Add(new Image { Color = Pieces.Color(i) });
            flake.Add(new Flake(i));
        }
    }

    /// <summary>
    /// Pieces counts from the upper left corner downwards, nodes from the middle upwards: (140,
    /// 580) becomes (-400, 380).
    /// </summary>
    static void Place(Node node, System.Numerics.Vector2 fromTop) => node.Position = new(fromTop.X - 540, 960 - fromTop.Y);

    sealed class Mover(int index) : Component
    {
        protected override void OnUpdate() => Place(Node, Pieces.Tile(index, Time.Now));
    }

    sealed class Flake(int index) : Component
    {
        protected override void OnUpdate()
        {
            var (place, turn) = Pieces.Flake(index, Time.Now);
            Place(Node, place);
            // Place mirrors the vertical axis, so the turn changes its sign too.
            Node.Rotation = -turn;
        }
    }
}
