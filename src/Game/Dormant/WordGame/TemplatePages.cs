/*
 * Builds two gallery pages that wire the older components together by hand. The results page feeds
 * fixed sample values to the score windows, the sound player and a moving cube. The menu page
 * joins buttons to the components that act on them.
 */
using Kestrane.Game.Dormant.WordGame.Menu;

namespace Kestrane.Game.Dormant.WordGame;

/// <summary>The gallery's pages for what is left of the word-game template.</summary>
static class TemplatePages
{
    [GalleryPage("Older results")]
    static void Results(Node page)
    {
        var player = page.Add(new SystemPlayer(["Fanfare", "Chime", "Complete"]));
        page.Switch("Sounds", Top(20), true, isOn => player.SetMute(!isOn));
        // With no download the made-up 0.4 is the progress, and 61 seconds read "01:01s".
        page.ProgressBar(Top(140), 700, new LeanLoading(FakeProgress: 0.4f).Progress, UiWinWindow.GetTimeString(61, ""));
        var window = page.Part("Results", Top(320), (800, 720));
        var win = window.Part("Win", Fill()).Add(new UiWinWindow(player.Play));
        // 1250 beats 1100, so the crown appears; the dimmed node stands in as the losing side,
        // which Show hides.
        window.Add(new UiResultWindow(win, window.Dim().Node)).Show(currentScore: 1250, bestScore: 1100);
        var cube = CubeTouch.Create(page, new(-200, -560));
        new TweenArgs(Speed: 2, TweenArgs.LoopType.PingPong).Start(seconds => cube.MoveBy(new(400, 0), seconds));
    }

    [GalleryPage("Older menu")]
    static void Menu(Node page)
    {
        page.Add<DialogController>();
        var holder = page.Part("Holder", Top(360), (900, 800));
        holder.Button(Skin.Violet, "Pause", Top(), SettingsButton.Pause, 700);
        holder.Button(Skin.Violet, "Continue", Top(200), SettingsButton.UnPause, 700);
        holder.Button(Skin.Violet, "Privacy Policy", Top(400), SettingsButton.PrivacyPolicy, 700);
        // The click action is empty because ButtonReplay brings its own.
        holder.Button(Skin.Violet, "Replay", Top(600), () => { }, 700).Node.Add<ButtonReplay>();
        // Sits on the page, not in the holder: ChangeState hides the holder, and the button would
        // vanish with it.
        page.Button(Skin.Green, "Settings", Top(160), page.Add(new SettingsButton(holder)).ChangeState, 700);

        var quit = page.Button(Skin.Gold, "Exit Game", Top(1160), AndroidQuitScreen.QuitAndroidGame, 700).Node;
        quit.Hide();
        page.Add(new AndroidQuitScreen(quit));
        page.Plate(Plate.Round(Skin.Violet), Bottom(20), (900, 100)).Node.Add<BottomBar>();
    }
}
