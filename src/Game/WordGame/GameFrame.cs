namespace Kestrane.Game.WordGame;

/// <summary>Puts the board above the wheel, or beside it where the window is wide.</summary>
sealed class GameFrame(Node board, Node wheel) : LayoutRule
{
    const float WheelRoom = 1000;
    const float BoardRoom = 900;
    const float MostHeight = 1250;

    /// <summary>How small the wheel may get, as a part of its size, where the board above it has little height.</summary>
    public float LeastWheel { get; init; } = 1;

    /// <summary>0 in a tall window, 1 in a wide one, and in between while board and wheel glide to their new places.</summary>
    float Wideness { get; set => Change(ref field, value); }

    protected override void OnCreated() => Node.Add(new OrientationUpdater
    {
        AdditionalKeyData = [OrientationUpdaterKeyData.Number(() => Wideness, value => Wideness = value, new(0, 1))],
    });

    protected override void Arrange()
    {
        if (Screen.IsLandscape)
        {
            var width = Math.Min(Node.Width - WheelRoom, Frame.MostWidth);
            var margin = (Node.Width - WheelRoom - width) / 2;
            board.At(0, 0.5f, margin).Size = new(width, Node.Height);
            wheel.At(1, 0.5f, -margin).Size = new(WheelRoom);
            wheel.Scale = new(1);
        }
        else
        {
            var scale = Math.Clamp((Node.Height - BoardRoom) / WheelRoom, LeastWheel, 1);
            var height = Math.Min(Node.Height - WheelRoom * scale, MostHeight);
            board.At(0.5f, 1).Size = new(Math.Min(Node.Width, Frame.MostWidth), height);
            wheel.At(0.5f, 0).Size = new(1080 / scale, WheelRoom);
            wheel.Scale = new(scale);
        }

        // Only the places glide: a board that changed its size in every frame would paint all its tiles anew each time.
        var lag = Node.Size / 4 * ((Screen.IsLandscape ? 1 : 0) - Wideness);
        board.Position += lag;
        wheel.Position -= lag;
    }
}
