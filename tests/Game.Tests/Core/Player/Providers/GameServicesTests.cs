/*
 * Checks that a service slot refuses a second provider while the first lives, and can be filled
 * again once that one is destroyed.
 */
using Kestrane.Game.Core.Player.Providers;

namespace Kestrane.Game.Tests.Core.Player.Providers;

public sealed class GameServicesTests
{
    [Fact]
    public void A_slot_keeps_its_first_provider_for_as_long_as_that_lives()
    {
        using var game = SaveStage.Start();
        var (first, second) = (new Node().Add<Loader>(), new Node().Add<Loader>());
        Assert.True(GameServices.RegisterSceneLoader(first));
        // The coin provider is refused although none was registered here, since the started game
        // already fills that slot.
        Assert.False(GameServices.RegisterSceneLoader(second) || GameServices.RegisterCoins(new KestraneCoinProvider()));
        first.Node.Destroy();
        game.Frames();
        Assert.Null(GameServices.SceneLoader);
        // Nothing is passed in: the bootstrap itself has to find the loader that is still alive.
        GameServicesBootstrap.RegisterServices();
        Assert.Same(second, GameServices.SceneLoader);
    }

    sealed class Loader : Component, ISceneLoaderProvider
    {
        public void LoadGameScene(int levelNumber) => throw new NotSupportedException();

        public void LoadStoryScene() => throw new NotSupportedException();

        public void ReturnToStoryMode() => throw new NotSupportedException();
    }
}
