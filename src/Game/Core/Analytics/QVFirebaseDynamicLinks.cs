namespace Kestrane.Game.Core.Analytics;

/// <summary>Receives the links that lead players into the game. None leads to a place of its own, so they are only noted.</summary>
public class QVFirebaseDynamicLinks : Component
{
    /// <summary>Takes a link from any thread.</summary>
    public void OnDynamicLinkReceived(string link) =>
        MainThreadDispatcher.Enqueue(() =>
        {
            if (Uri.TryCreate(link, UriKind.Absolute, out var url))
                HandleDynamicLink(url);
            else
                Log.Warning("No dynamic link received");
        });

    protected virtual void HandleDynamicLink(Uri url)
    {
        Log.Info($"Received dynamic link {url.OriginalString}");
        Log.Info($"Dynamic Link parameters: {url.Query}");
        Log.Info($"Dynamic Deep link: {url.Fragment}");
    }
}
