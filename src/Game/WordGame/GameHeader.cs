namespace Kestrane.Game.WordGame;

/// <summary>
/// The line above the board. In a wide window it runs over board and wheel, takes the pause button in, and leaves the praise
/// the place of the traced word.
/// </summary>
sealed class GameHeader(Node pause, Node praise) : LayoutRule
{
    readonly Node wheel = pause.Parent!;

    protected override void Arrange()
    {
        var isWide = Screen.IsLandscape;
        Node.Size = Node.Size with { X = isWide ? Node.Parent!.Width : Math.Min(Node.Parent!.Width, Frame.MostWidth) };
        if (pause.Parent != (isWide ? Node : wheel))
            pause.SetParent(isWide ? Node : wheel);
        (isWide ? TopLeft(366, 60) : TopLeft(40, 620))(pause);
        Top(isWide ? -10 : -80)(praise);
    }
}
