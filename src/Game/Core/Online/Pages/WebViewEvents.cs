namespace Kestrane.Game.Core.Online.Pages;

/// <summary>What a view of pages reports. Each event but the first tells an address.</summary>
public sealed class WebViewEvents
{
    /// <summary>Raised with the message of a page's button.</summary>
    public Listeners<string> OnWebViewJsCallback { get; } = new();

    public Listeners<string> OnWebViewStarted { get; } = new();

    public Listeners<string> OnWebViewLoaded { get; } = new();

    /// <summary>A link on the page was tapped.</summary>
    public Listeners<string> OnWebViewHooked { get; } = new();

    /// <summary>The game has no page of that name.</summary>
    public Listeners<string> OnWebViewHttpErr { get; } = new();

    /// <summary>The browser could not be asked for it.</summary>
    public Listeners<string> OnWebViewErr { get; } = new();

    internal void Watch(PageView view)
    {
        view.OnMessage.Add(OnWebViewJsCallback.Raise);
        view.OnLink.Add(OnWebViewHooked.Raise);
    }

    /// <summary>The HTML of a page of the game; any other address goes to the browser, and the answer is null.</summary>
    internal string? Fetch(string url)
    {
        if (QVWeb.IsPaused)
        {
            Log.Error("Refusing to navigate webview; application paused.");
            return null;
        }

        OnWebViewStarted.Raise(url);
        if (WebPages.Shipped(url) is { } html)
            return html;
        if (!WebPages.Open(url.Replace("http://", "https://")))
            (url.StartsWith(WebPages.Folder, StringComparison.Ordinal) ? OnWebViewHttpErr : OnWebViewErr).Raise(url);
        return null;
    }
}
