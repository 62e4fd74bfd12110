namespace Kestrane.Game.WordGame.Wheel;

/// <summary>A place of the wheel. It stays where it is when the letters are shuffled.</summary>
sealed class WheelTile(GameLook look) : Component
{
    Image face = null!;

    public bool IsTraced { get; private set; }

    /// <summary>Turns gold when the finger takes its letter, and white again when it lets go.</summary>
    public void Mark(bool isTraced)
    {
        IsTraced = isTraced;
        face.Painting = isTraced ? look.Traced : look.Letter;
        Node.Bump(isTraced ? 0.16f : -0.08f);
        if (isTraced)
            Node.Ripple(Node.Width * 1.6f, Skin.Gold.Top);
    }

    protected override void OnCreated() => face = Node.Plate(look.Letter, Fill());
}
