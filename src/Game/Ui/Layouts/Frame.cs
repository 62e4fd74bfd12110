namespace Kestrane.Game.Ui.Layouts;

/// <summary>Keeps the parts of a screen together where a window is wider than they need.</summary>
sealed class Frame : LayoutRule
{
    /// <summary>How wide a screen becomes whose parts stand one above the other.</summary>
    public const float MostWidth = 1400;

    const float MostWidthAbreast = 1920;

    protected override void Arrange() =>
        Node.Size = Node.Size with { X = Math.Min(Node.Parent!.Width, Screen.IsLandscape ? MostWidthAbreast : MostWidth) };
}
