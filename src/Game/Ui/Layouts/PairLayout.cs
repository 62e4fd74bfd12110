using System.Numerics;

namespace Kestrane.Game.Ui.Layouts;

/// <summary>
/// Keeps two blocks together in the middle of their parent: one above the other in a tall window, side by side in a wide one,
/// and smaller where there is no room for them.
/// </summary>
public sealed class PairLayout(Node first, Node second, float gap = 30, float margin = 30) : LayoutRule
{
    protected override void Arrange()
    {
        var along = Screen.IsLandscape ? Vector2.UnitX : Vector2.UnitY;
        var whole = Vector2.Max(Vector2.Max(first.Size, second.Size), (first.Size + second.Size + new Vector2(gap)) * along);
        var room = (Node.Size - new Vector2(2 * margin)) / whole;
        var scale = Math.Min(1, Math.Min(room.X, room.Y));
        var onward = along * new Vector2(1, -1) * scale / 2;
        Put(first, (first.Size - whole) * onward);
        Put(second, (whole - second.Size) * onward);

        void Put(Node block, Vector2 position) => block.At(0.5f, 0.5f, position.X, position.Y).Scale = new(scale);
    }
}
