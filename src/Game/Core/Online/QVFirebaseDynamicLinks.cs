using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Online;

/// <summary>
/// Receives the links that lead players into the game, and builds such links. None leads to a screen, so they are only logged.
/// </summary>
public class QVFirebaseDynamicLinks : Component
{
    /// <summary>Takes a link from any thread.</summary>
    public void OnDynamicLinkReceived(string? link)
    {
        Log.Info("Received Firebase dynamic link, continuing on main thread to avoid crashes");
        MainThreadDispatcher.Enqueue(() =>
        {
            Log.Info("Back on main thread for Firebase dynamic link");
            if (Uri.TryCreate(link, UriKind.Absolute, out var url))
                HandleDynamicLink(url);
            else
                Log.Warning("No dynamic link received");
        });
    }

    /// <param name="urlPrefix">The link service's address.</param>
    /// <param name="androidPackageName">The game's id on Android.</param>
    /// <param name="appleStoreId">Its number in Apple's store.</param>
    /// <param name="iOSBundleID">Its id on iOS.</param>
    /// <param name="deepLink">Where the link leads; by default to the publisher's home page.</param>
    /// <param name="parameters">What the link carries; a key with an empty value stands alone.</param>
    public virtual string CreateDynamicLink(
        string urlPrefix, string androidPackageName, string appleStoreId, string iOSBundleID, string? deepLink = null,
        IEnumerable<KeyValuePair<string, string?>>? parameters = null)
    {
        var pairs = (parameters ?? []).Select(
            each => each.Value.IsNullWhiteSpaceOrEmptyJson() ? each.Key : $"{each.Key}={each.Value}");
        var prefix = urlPrefix.EndsWith('/') ? urlPrefix[..^1] : urlPrefix;
        return $"{prefix}/?link={deepLink ?? Settings.Current.HomePage}?{Uri.EscapeDataString(string.Join('&', pairs))}"
            + $"&apn={androidPackageName}&isi={appleStoreId}&ibi={iOSBundleID}";
    }

    protected virtual void HandleDynamicLink(Uri url)
    {
        Log.Info($"Received dynamic link {url.OriginalString}");
        Log.Info($"Dynamic Link parameters: {url.Query}");
        Log.Info($"Dynamic Deep link: {url.Fragment}");
    }

    [DebugOption("Links")]
    static void ReceiveTrialLink() =>
        QVGameManager.Instance.DynamicLinksHandler?.OnDynamicLinkReceived($"{Settings.Current.HomePage}?from=console#home");
}
