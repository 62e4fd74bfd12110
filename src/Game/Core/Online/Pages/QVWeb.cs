namespace Kestrane.Game.Core.Online.Pages;

/// <summary>
/// Shows the pages that come with the game, such as its terms, inside the game. Those of the web open in the browser.
/// The game lays these pages out itself, so unlike a phone's web view they stay open to a device that has had freezes.
/// </summary>
public sealed class QVWeb : Singleton<QVWeb>
{
    readonly WebViewEvents events = new();
    PageWindow? window;
    bool isPaused;

    public static WebViewEvents Events => Instance.events;

    /// <summary>Whether a page is open inside the game.</summary>
    public static bool IsShowing => Instance.window is { IsShowing: true };

    /// <summary>Whether the game's window is minimised.</summary>
    internal static bool IsPaused => Instance.isPaused;

    public static void NavigateTo(string url, bool autoVisible = true)
    {
        if (Events.Fetch(url) is not { } html)
            return;
        var window = IsShowing ? Instance.window! : Instance.InitializeWebview(url);
        window.View.LoadHTML(html);
        SetVisible(autoVisible);
        Events.OnWebViewLoaded.Raise(url);
    }

    public static void SetVisible(bool visible)
    {
        if (visible)
            Instance.window.OrNull()?.Show();
        else
            Instance.window.OrNull()?.Hide();
    }

    public static void ClosePressed() => Instance.window.OrNull()?.CloseWindow();

    protected override void OnPause(bool paused) => isPaused = paused;

    static string PictureOf(string url) =>
        url switch
        {
            "Pages/Privacy" => "Icons/Shield",
            "Pages/Credits" => "Icons/Palette",
            "Pages/Store" => "Icons/Heart",
            _ => "Icons/Scroll",
        };

    PageWindow InitializeWebview(string url)
    {
        window.OrNull()?.Node.Destroy();
        window = new(PictureOf(url));
        window.Open();
        events.Watch(window.View);
        return window;
    }
}
