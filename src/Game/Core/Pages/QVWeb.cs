namespace Kestrane.Game.Core.Pages;

/// <summary>
/// Shows the pages that come with the game, such as its terms, inside the game. Those of the web open in the browser.
/// The game lays these pages out itself, so unlike a phone's web view they stay open to a device that has had freezes.
/// </summary>
public sealed class QVWeb : Singleton<QVWeb>
{
    /// <summary>Tells the message of a page's button.</summary>
    public static readonly Signal<string> OnWebViewJsCallback = new();

    /// <summary>Tells the address of each page that is shown.</summary>
    public static readonly Signal<string> OnWebViewLoaded = new();

    /// <summary>Tells each address that could not be opened.</summary>
    public static readonly Signal<string> OnWebViewErr = new();

    PageWindow? window;
    bool isPaused;

    /// <summary>Whether the game's window is put away.</summary>
    internal static bool IsPaused => Instance.isPaused;

    public static void NavigateTo(string url, bool autoVisible = true)
    {
        if (IsPaused)
        {
            Log.Error("Refusing to navigate webview; application paused.");
            return;
        }
        if (WebPages.Shipped(url) is { } html)
        {
            Instance.Show(html);
            SetVisible(autoVisible);
            OnWebViewLoaded.Raise(url);
        }
        else
        {
            OpenOutside(url.Replace("http://", "https://"));
        }
    }

    public static void SetVisible(bool visible)
    {
        if (visible)
            Instance.window.OrNone()?.Show();
        else
            Instance.window.OrNone()?.Hide();
    }

    public static void ClosePressed() => Instance.window.OrNone()?.CloseWindow();

    protected override void OnPause(bool paused) => isPaused = paused;

    static void OpenOutside(string url)
    {
        if (!WebPages.Open(url))
            OnWebViewErr.Raise(url);
    }

    void Show(string html)
    {
        if (window is not { IsShowing: true })
        {
            window.OrNone()?.Node.Destroy();
            window = new("Icons/Scroll");
            window.Open();
            window.View.OnMessage.Add(OnWebViewJsCallback.Raise);
        }
        window.View.LoadHTML(html);
    }
}
