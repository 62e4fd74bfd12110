using System.Numerics;

namespace Kestrane.Game.Dormant.WordGame;

/// <summary>A test object that makes another one of its kind at its own place whenever it is pressed.</summary>
sealed class CubeTouch : Component
{
    public static Node Create(Node parent, Vector2 position) =>
        parent.Part("Cube", Middle(position.X, position.Y), (140, 140)).Add<CubeTouch>().Node;

    protected override void OnCreated() =>
        Buttons.Pressable(Node, Node.Plate(Plates.GoldTile, Fill()).Node, () => Create(Node.Parent!, Node.Position).PopIn());
}
