namespace Kestrane.Game.Ui.Layouts;

/// <summary>Limits the width of a screen's content in a wide window.</summary>
sealed class Frame : LayoutRule
{
    /// <summary>The greatest width of a single-column screen.</summary>
    public const float MostWidth = 1400;

    const float MostWidthAbreast = 1920;

    protected override void Arrange() =>
        Node.Size = Node.Size with { X = Math.Min(Node.Parent!.Width, Screen.IsLandscape ? MostWidthAbreast : MostWidth) };
}
