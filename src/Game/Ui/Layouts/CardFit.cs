using System.Numerics;

namespace Kestrane.Game.Ui.Layouts;

/// <summary>Switches a card to its wide size in a wide window, and scales it down where it does not fit.</summary>
/// <param name="card">The centred card.</param>
/// <param name="wideSize">Its size in a wide window.</param>
/// <param name="headroom">How far parts of it stand out at its top.</param>
sealed class CardFit(Node card, Vector2 wideSize, float headroom = 0) : LayoutRule
{
    const float Margin = 40;

    readonly Vector2 size = card.Size;

    /// <summary>Told, whenever the card is placed, whether it reaches over the counters of the screen below.</summary>
    public Action<bool>? OnPlaced { get; init; }

    // The corner in which screens keep their counters.
    static Vector2 CounterCorner => new(400, Screen.IsLandscape ? 112 : 180);

    protected override void Arrange()
    {
        card.Size = Screen.IsLandscape ? wideSize : size;
        var room = Node.Size - new Vector2(2 * Margin);
        var scale = Math.Min(1, Math.Min(room.X / card.Width, room.Y / (card.Height + headroom)));
        card.Scale = new(scale);
        if (headroom > 0)
            card.Position = new(0, -headroom * scale / 2);
        var free = (Node.Size - card.Size * scale) / 2 - card.Position;
        OnPlaced?.Invoke(free.X < CounterCorner.X && free.Y < CounterCorner.Y);
    }
}
