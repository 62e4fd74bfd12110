using Kestrane.Game.Testing.Screens;

namespace Kestrane.Game.Tests.App;

public class ScreenTests
{
    public static TheoryData<string> Screens => [.. GameScreen.All.Select(screen => screen.Name)];

    [Theory]
    [MemberData(nameof(Screens))]
    public void A_screen_reads_well_in_every_language_and_window(string name)
    {
        using var stage = GameScreen.All.Single(screen => screen.Name == name).Show();
        stage.ReadsWell();
    }
}
