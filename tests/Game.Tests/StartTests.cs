using Kestrane.Engine.Testing;
using Kestrane.Game.Gallery;

namespace Kestrane.Game.Tests;

public class StartTests
{
    [Fact]
    public void The_game_opens_on_its_first_scene()
    {
        using var stage = Stage.Start(() => GameStart.Open());
        Assert.Equal(GalleryScene.Name, Scenes.Active.Name);
        Assert.Empty(stage.Frames(3).Errors);
    }
}
