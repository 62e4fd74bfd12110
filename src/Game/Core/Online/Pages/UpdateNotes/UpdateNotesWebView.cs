using System.Collections;

namespace Kestrane.Game.Core.Online.Pages.UpdateNotes;

/// <summary>
/// The window of one showing of update notes. When the screen has changed and come to rest, it builds its page again.
/// </summary>
sealed class UpdateNotesWebView(PageWindow window, Func<string> buildPage) : Component
{
    const double RebuildDelaySeconds = 0.35;

    (int, int) size = (Screen.Width, Screen.Height);
    Routine? rebuild;

    /// <returns>The window; null while no page may open.</returns>
    public static PageWindow? LoadHTML(Func<string> buildPage)
    {
        if (!CanOpenWebView("load update notes html"))
            return null;
        var html = buildPage();
        var window = new PageWindow("Icons/Popper");
        window.Open();
        window.View.LoadHTML(html);
        window.Node.Add(new UpdateNotesWebView(window, buildPage));
        return window;
    }

    protected override void OnCreated() => Screen.OnResized.Add(RebuildHTML, this);

    static bool CanOpenWebView(string action)
    {
        if (QVWeb.IsPaused)
            Log.Error($"Refusing to {action}; application paused.");
        return !QVWeb.IsPaused;
    }

    // The screen also counts as changed when the banner goes, which this window itself brings about.
    void RebuildHTML()
    {
        if (size == (Screen.Width, Screen.Height) || !window.IsShowing || !CanOpenWebView("rebuild update notes html"))
            return;
        size = (Screen.Width, Screen.Height);
        rebuild?.Stop();
        rebuild = this.Run(Rebuild());
    }

    IEnumerator Rebuild()
    {
        yield return Wait.RealSeconds(RebuildDelaySeconds);
        Log.Info("[UpdateNotes] Rebuilding the page");
        window.View.LoadHTML(buildPage());
    }
}
