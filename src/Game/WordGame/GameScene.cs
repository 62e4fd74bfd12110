using Kestrane.Game.Dialogs;
using Kestrane.Game.Economy;
using Kestrane.Game.Progression;
using Kestrane.Game.Progression.Packs;

namespace Kestrane.Game.WordGame;

/// <summary>The scene that the game is played in. There is one for each of the game's interfaces.</summary>
static class GameScene
{
    public const string Classic = "Main";
    public const string New = "Main2026";

    /// <summary>The one of the interface that the player has.</summary>
    public static string Current => ExperimentHelper.IsUpdate2026Enabled() ? New : Classic;

    public static void Build(Node root)
    {
        var game = new Node("Game", root);
        game.Add<DialogController>();
        game.Add<PackManager>();
        game.Add<MainController>();
        game.Add<MessageGifts>();
    }
}
