using Kestrane.Game.Core.Ads.Placement;

namespace Kestrane.Game.Core.Pages;

/// <summary>A page on a card above the game, with a picture that looks over its upper edge.</summary>
sealed class PageWindow(string picture) : QVWindow
{
    public PageView View { get; private set; } = null!;

    protected override void OnCreated()
    {
        var card = Card("", (960, 1240), (1500, 900));
        card.Picture(picture, Top(-80), 200).Node.PopIn(0.1);
        View = card.Part("Page", at => at.Fill(64, 124, 64, 54)).Add<PageView>();
        View.OnLink.Add(address => QVWeb.NavigateTo(address));
        Node.Add<HideBannerWhenEnable>();
    }
}
