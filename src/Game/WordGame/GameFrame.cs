namespace Kestrane.Game.WordGame;

/// <summary>Puts the board above the wheel, or beside it where the window is wide.</summary>
sealed class GameFrame(Node board, Node wheel) : LayoutRule
{
    const float WheelRoom = 1000;
    const float BoardRoom = 920;
    const float HeaderRoom = 170;
    const float Edge = 18;
    const float LargestWheel = 1.08f;
    const float WidestWheel = 1240;
    const float MostHeight = 1400;

    /// <summary>The wheel's smallest scale, used when the board above it is short of height.</summary>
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
            ArrangeWide();
        else
            ArrangeTall();

        // Only the places glide: a board that changed its size in every frame would paint all its tiles anew each time.
        var lag = Node.Size / 4 * ((Screen.IsLandscape ? 1 : 0) - Wideness);
        board.Position += lag;
        wheel.Position -= lag;
    }

    void ArrangeWide()
    {
        var scale = Math.Min(1, (Node.Height - HeaderRoom) / WheelRoom);
        var width = Math.Min(Node.Width - WheelRoom * scale - Edge, Frame.MostWidth);
        var margin = (Node.Width - WheelRoom * scale - Edge - width) / 2;
        board.At(0, 0, margin + Edge).Size = new(width, Node.Height + GameHeader.WideRise);
        wheel.At(1, 0.5f, -margin, -HeaderRoom / 2).Size = new(WheelRoom);
        wheel.Scale = new(scale);
    }

    void ArrangeTall()
    {
        var scale = Math.Clamp((Node.Height - BoardRoom) / WheelRoom, LeastWheel, LargestWheel);
        var height = Math.Min(Node.Height - WheelRoom * scale, MostHeight);
        var spare = Node.Height - WheelRoom * scale - height;
        board.At(0.5f, 1).Size = new(Math.Min(Node.Width, Frame.MostWidth), height);
        wheel.At(0.5f, 0, 0, spare / 2).Size = new(Math.Min(Node.Width, WidestWheel) / scale, WheelRoom);
        wheel.Scale = new(scale);
    }
}
