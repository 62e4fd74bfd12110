namespace Kestrane.Game.WordGame;

/// <summary>Puts the board above the wheel, or beside it where the window is wide.</summary>
sealed class GameFrame(Node board, Node wheel) : LayoutRule
{
    const float WheelRoom = 1000;
    const float MostWidth = 1400;
    const float MostHeight = 1250;

    protected override void Arrange()
    {
        if (Screen.IsLandscape)
        {
            var width = Math.Min(Node.Width - WheelRoom, MostWidth);
            var margin = (Node.Width - WheelRoom - width) / 2;
            board.At(0, 0.5f, margin).Size = new(width, Math.Min(Node.Height, MostHeight));
            wheel.At(1, 0.5f, -margin).Size = new(WheelRoom);
        }
        else
        {
            board.At(0.5f, 1).Size = new(Math.Min(Node.Width, MostWidth), Math.Min(Node.Height - WheelRoom, MostHeight));
            wheel.At(0.5f, 0).Size = new(1080, WheelRoom);
        }
    }
}
