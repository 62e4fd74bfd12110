namespace Kestrane.Game.WordGame;

/// <summary>The header bar. In a wide window it spans board and wheel and includes the pause button.</summary>
sealed class GameHeader(Node pause) : LayoutRule
{
    /// <summary>How much higher the header stands in a wide window, which has little height.</summary>
    public const float WideRise = 36;

    readonly Node wheel = pause.Parent!;

    protected override void Arrange()
    {
        var isWide = Screen.IsLandscape;
        Node.Size = Node.Size with { X = isWide ? Node.Parent!.Width : Math.Min(Node.Parent!.Width, Frame.MostWidth) };
        Node.Position = new(0, isWide ? WideRise : 0);
        if (pause.Parent != (isWide ? Node : wheel))
            pause.SetParent(isWide ? Node : wheel);
        (isWide ? TopLeft(366, 60) : TopLeft(50, 656))(pause);
    }
}
