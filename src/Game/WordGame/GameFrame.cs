namespace Kestrane.Game.WordGame;

/// <summary>Puts the board above the wheel, or beside it where the window is wide.</summary>
sealed class GameFrame(Node board, Node wheel) : LayoutRule
{
    const float WheelRoom = 1000;
    const float MostHeight = 1250;

    protected override void Arrange()
    {
        if (Screen.IsLandscape)
        {
            var width = Math.Min(Node.Width - WheelRoom, Frame.MostWidth);
            var margin = (Node.Width - WheelRoom - width) / 2;
            board.At(0, 0.5f, margin).Size = new(width, Node.Height);
            wheel.At(1, 0.5f, -margin).Size = new(WheelRoom);
        }
        else
        {
            board.At(0.5f, 1).Size = new(Math.Min(Node.Width, Frame.MostWidth), Math.Min(Node.Height - WheelRoom, MostHeight));
            wheel.At(0.5f, 0).Size = new(1080, WheelRoom);
        }
    }
}
