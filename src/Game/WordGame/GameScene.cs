namespace Kestrane.Game.WordGame;

/// <summary>The scene that the game is played in. There is one for each of the game's interfaces.</summary>
static class GameScene
{
    public const string Classic = "Main";
    public const string New = "Main2026";

    public static void Build(Node root) => new Node("Game", root).Add<MainController>();
}
