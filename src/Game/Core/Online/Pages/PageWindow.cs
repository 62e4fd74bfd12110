/*
 * Frames a PageView with a picture and connects its title to the card and its links to QVWeb. View
 * is null until OnCreated has run, so a page can be loaded only after that.
 */
using Kestrane.Game.Core.Commerce.Ads.Placement;

namespace Kestrane.Game.Core.Online.Pages;

/// <summary>A page on a card above the game. Its title stands on the ribbon, its picture in a small landscape.</summary>
sealed class PageWindow(string picture) : QVWindow
{
    public PageView View { get; private set; } = null!;

    protected override void OnCreated()
    {
        var card = Card("Kestrane", (960, 1460), (1700, 990));
        CardTitle!.IsQuoted = true;
        BuildArt(card.Part("Art", Top()).Turns(Top(126).Sized(872, 270), BottomLeft(44, 44).Sized(440, 820)));
        // Upright, the art ends at 126 + 270 = 396 and the page starts at 424; sideways, it ends
        // at 484 and the page starts at 540.
        var page = card.Part("Page", Fill()).Turns(at => at.Fill(64, 424, 64, 54), at => at.Fill(540, 132, 70, 44));
        View = page.Add(new PageView { ShowTitle = title => CardTitle.Text = title });
        View.OnLink.Add(address => QVWeb.NavigateTo(address));
        Node.Add<HideBannerWhenEnable>();
    }

    void BuildArt(Node art)
    {
        art.Add(new Mask { Radius = 44 });
        art.Part("Dusk", Fill()).Add(new Image { Painting = Background.Numbered(1) });
        art.Glow(Middle(), 460, Palette.Sunlight);
        var emblem = art.Sticker(picture, Middle(), 220);
        emblem.PopIn(0.1);
        emblem.Sway(4, 1.8);
    }
}
