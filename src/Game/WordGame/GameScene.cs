using Kestrane.Game.Core.Classic;
using Kestrane.Game.Core.Play.Progress.Packs;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.WordGame.Gifts;

namespace Kestrane.Game.WordGame;

/// <summary>The scene that the game is played in. There is one for each of the game's interfaces.</summary>
static class GameScene
{
    public static void Build(Node root)
    {
        var game = new Node("Game", root) { Tag = CUtils.ControllerTag };
        game.Add(new DialogController { IsRebranded = QVGameManager.Instance.IsRebrandingUI });
        game.Add<PackManager>();
        game.Add<MainController>();
        game.Add<MessageGifts>();
    }
}
