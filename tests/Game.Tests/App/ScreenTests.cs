/*
 * Shows each screen of GameScreen.All by itself, checks that it can be read, and then presses
 * Escape if windows are open on it. Escape may close the topmost window at most: the scene, the
 * home screen and the windows below must stay, and the game must not be minimized.
 */
using Kestrane.Game.Testing.Screens;
using Kestrane.Game.WordGame.Home;

namespace Kestrane.Game.Tests.App;

public class ScreenTests
{
    public static TheoryData<string> Screens => [.. GameScreen.All.Select(screen => screen.Name)];

    [Theory]
    [MemberData(nameof(Screens))]
    public void A_screen_reads_well_in_every_language_and_window_and_takes_Escape_for_itself(string name)
    {
        using var stage = GameScreen.All.Single(screen => screen.Name == name).Show();
        stage.ReadsWell();

        // Listed before Escape is pressed, because a closed window would be missing afterwards;
        // the last one in the list is the topmost.
        var windows = QVModal.OpenModals.OfType<QVWindow>().Where(window => window.IsShowing).ToList();
        var (scene, isHome) = (Scenes.Active, ScreenManager2026.Instance.IsOnHomeScreen);
        if (windows is [])
            return;
        stage.Press(Key.Escape);
        Assert.All(windows.SkipLast(1), below => Assert.True(below.IsShowing));
        Assert.Equal((scene, isHome, false), (Scenes.Active, ScreenManager2026.Instance.IsOnHomeScreen, stage.Host.IsMinimized));
    }
}
