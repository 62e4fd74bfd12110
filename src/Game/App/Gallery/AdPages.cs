/*
 * Opens the full-screen ad in its two forms and switches the banner on and off, with a text that
 * shows which callbacks have run.
 */
using Kestrane.Game.Core.Ads;

namespace Kestrane.Game.App.Gallery;

/// <summary>The game's ads for itself.</summary>
static class AdPages
{
    [GalleryPage("Ads")]
    static void Ads(Node page)
    {
        var text = page.Text("", Top(20), 48, Palette.White);
        // The closing callback appends to the text, so "Watched and closed" shows that both ran,
        // and in which order.
        page.Button(Skin.Gold, "With a reward", Top(140), () => FullScreenAd.Open(
            5, "Your reward comes in ", () => text.Text = "Watched", () => text.Text += " and closed"), 760);
        page.Button(Skin.Violet, "Between levels", Top(380), () => FullScreenAd.Open(
            3, "The game goes on in ", null, () => text.Text = "Closed"), 760);
        BannerAd? banner = null;
        page.Button(Skin.Violet, "Banner", Top(620), Switch, 760);

        void Switch()
        {
            // Asks whether the banner still lives, not just whether one was made, since its node
            // may have gone meanwhile.
            if (banner.IsAlive())
                banner.Node.Destroy();
            else
                banner = BannerAd.Create();
        }
    }
}
