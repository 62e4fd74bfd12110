using Kestrane.Engine.Testing;

namespace Kestrane.Game.Tests;

public class StartTests
{
    [Fact]
    public void An_empty_game_runs()
    {
        using var stage = Stage.Start();
        Assert.Empty(stage.Frames(3).Errors);
    }
}
