/*
 * Builds a gallery page on which the older menu's pieces can be tried together: a holder with four
 * buttons, the settings button that is handed this holder, the quit button with its
 * AndroidQuitScreen, and the bottom bar.
 */
namespace Kestrane.Game.WordGame.Menu.Older;

static class OlderMenuPages
{
    [GalleryPage("Older menu")]
    static void Menu(Node page)
    {
        page.Add<DialogController>();
        var holder = page.Part("Holder", Top(360), (900, 800));
        holder.Button(Skin.Violet, "Pause", Top(), SettingsButton.Pause, 700);
        holder.Button(Skin.Violet, "Continue", Top(200), SettingsButton.UnPause, 700);
        holder.Button(Skin.Violet, "Privacy Policy", Top(400), SettingsButton.PrivacyPolicy, 700);
        // The button's own action is empty; the question comes from the ButtonReplay on its node.
        holder.Button(Skin.Violet, "Replay", Top(600), () => { }, 700).Node.Add<ButtonReplay>();
        page.Button(Skin.Green, "Settings", Top(160), page.Add(new SettingsButton(holder)).ChangeState, 700);

        var quit = page.Button(Skin.Gold, "Exit Game", Top(1160), AndroidQuitScreen.QuitAndroidGame, 700).Node;
        quit.Hide();
        page.Add(new AndroidQuitScreen(quit));
        page.Plate(Plate.Round(Skin.Violet), Bottom(20), (900, 100)).Node.Add<BottomBar>();
    }
}
