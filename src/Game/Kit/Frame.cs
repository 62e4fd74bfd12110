namespace Kestrane.Game.Kit;

/// <summary>Keeps the parts of a screen together where a window is wider than they need.</summary>
sealed class Frame : LayoutRule
{
    const float MostWidth = 1500;

    protected override void Arrange() =>
        Node.Size = Node.Size with { X = Math.Min(Node.Parent!.Width, MostWidth) };
}
