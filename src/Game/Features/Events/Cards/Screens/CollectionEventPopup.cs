/*
 * Presents the season's album on a pair of cards: the cover with its picture, name and timer, and
 * the offer with the grand prize. Its button only logs the tap and closes the window.
 */
using Kestrane.Game.Core.Events.LiveEvents.Screens;

namespace Kestrane.Game.Features.Events.Cards.Screens;

/// <summary>Announces a season's album.</summary>
sealed class CollectionEventPopup : CollectionPopup
{
    public static QVWindow ShowPopup() => new CollectionEventPopup().Open();

    protected override void OnCreated()
    {
        var (cover, offer) = this.PairCard(CardLooks.Theme, "New Album!", firstHeight: 620, secondHeight: 620);
        cover.Sunburst(Middle(up: 90), 760, Skin.Gold.Top);
        SeasonPicture.Show(cover, "header/1", Top(-10), (1080, 520)).Node.PopIn(0.15);
        // The picture reaches from -10 to 510 below the top, so the title at 420 overlaps it and
        // is added afterwards to lie over it.
        cover.Title(CardLooks.Album.displayName, Top(420), 84, CardLooks.Theme.Ink).AsName();
        cover.MiniSeasonTimer(Bottom(6));

        offer.Text("Win card packs in events and fill the album before the season ends!",
            Top(), 44, Palette.White, 820, lines: 2);
        offer.GrandPrizePanel(Top(146));
        offer.Button(Skin.Gold, "Continue", Bottom(), OnContinue, 540, 160).Sheen();
        Sound.Play("Chime");
    }

    void OnContinue()
    {
        Log.Info("[CollectionEventPopup] Continue button clicked");
        CloseWindow();
    }
}
