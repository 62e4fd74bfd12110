/*
 * Fills a gallery page with two buttons: one opens the confirm popup, the other shows an unlock
 * popup that is built once with the page.
 */
using Kestrane.Game.Core.Player.Boosters;
using Kestrane.Game.Dormant.Core.Player.Boosters;
using Kestrane.Game.WordGame.Help;

namespace Kestrane.Game.Dormant.WordGame.Help;

static class BoosterPages
{
    [GalleryPage("A new booster")]
    static void NewBooster(Node page)
    {
        // Stays blank until the unlock popup runs the callback it was given.
        var text = page.Text("", Top(20), 48, Palette.White);
        page.Button(Skin.Violet, "Confirm", Bottom(40), () => BoosterConfirmPopup.Show(BoosterType.Wand, 720, null, null));
        var popup = BoosterUnlockPopup.Build(page);
        page.Button(Skin.Gold, "Show it", Top(140), () => popup.Show(
            "Wand", BoosterLook.Of(BoosterType.Wand).Promise, "Icons/Wand", 3, () => text.Text = "It was seen"));
    }
}
