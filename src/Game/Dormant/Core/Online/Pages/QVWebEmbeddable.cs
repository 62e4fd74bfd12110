using Kestrane.Game.Core.Commerce.Ads.Placement;
using Kestrane.Game.Core.Online.Pages;

namespace Kestrane.Game.Dormant.Core.Online.Pages;

/// <summary>
/// Shows the game's pages inside its own rectangle, and follows it. Pages of the web open in the browser. The game uses
/// <c>QVWeb</c>.
/// </summary>
public sealed class QVWebEmbeddable : Component
{
    PageView? view;

    public bool ShowCloseButton { get; init; }

    public WebViewEvents Events { get; } = new();

    public void NavigateTo(string url, bool autoVisible = true)
    {
        if (Events.Fetch(url) is not { } html)
            return;
        (view ??= InitializeWebview()).LoadHTML(html);
        SetVisible(autoVisible);
        Events.OnWebViewLoaded.Raise(url);
    }

    /// <summary>The banner ad stays away while the page is seen.</summary>
    public void SetVisible(bool visible) => view?.Node.Parent!.ActiveSelf = visible;

    /// <summary>Keeps the page so far from the edges of the rectangle.</summary>
    public void UpdateMargins(float left, float right, float top, float bottom) => view?.Node.Fill(left, top, right, bottom);

    /// <summary>How far the rectangle is from the edges of the screen, in pixels. Only left and right can be negative.</summary>
    public (int Left, int Right, int Top, int Bottom) GetAllowedBounds()
    {
        var (low, high) = (Node.ToScreen(Node.Min), Node.ToScreen(Node.Min + Node.Size));
        return ((int)low.X, (int)(Screen.Width - high.X), (int)Math.Max(0, Screen.Height - high.Y), (int)Math.Max(0, low.Y));
    }

    [GalleryPage("A page in a rectangle")]
    static void ShowInGallery(Node page)
    {
        var web = page.Part("Web", at => at.Fill(60, 60, 60, 260)).Add(new QVWebEmbeddable { ShowCloseButton = true });
        page.Button(Skin.Violet, "Privacy", Bottom(60, -220), () => web.NavigateTo(Settings.Current.PrivacyPage), 400, 150);
        page.Button(Skin.Violet, "Terms", Bottom(60, 220), () => web.NavigateTo(Settings.Current.TermsPage), 400, 150);
        web.NavigateTo(Settings.Current.PrivacyPage);
    }

    PageView InitializeWebview()
    {
        var sheet = Node.Plate(Plates.Card, Fill()).Node;
        sheet.Add<HideBannerWhenEnable>();
        var page = sheet.Part("Page", Fill(54)).Add<PageView>();
        Events.Watch(page);
        page.OnLink.Add(address => NavigateTo(address));
        if (ShowCloseButton)
            sheet.CloseButton(TopRight(-20, -20), () => SetVisible(false));
        return page;
    }
}
