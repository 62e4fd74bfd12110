using Kestrane.Game.Core.Online;
using Kestrane.Game.Core.Online.Pages;
using Kestrane.Services.Messaging;

namespace Kestrane.Game.Core.Start.Manager.Framework;

/// <content>Store links and deep links.</content>
public abstract partial class QVGameManager<T>
{
    /// <summary>Receives deep links; null in a game that has none.</summary>
    public QVFirebaseDynamicLinks? DynamicLinksHandler => Node.Get<QVFirebaseDynamicLinks>();

    /// <summary>The game's page in the store, where players rate it.</summary>
    public virtual string GetGameRatingLink()
    {
        var (link, remote) = (StoreLinks.GetGameLink(), Value<string>("gameLink"));
        if (remote.Length == 0 || remote == link)
            return link;
        Log.Error(
            $"New GetGameRatingLink() got {link} which is different than hardcoded {remote}. "
            + $"Returning hardcoded {remote} instead.");
        return remote;
    }

    /// <summary>Where players get the newest version.</summary>
    public virtual string GetUpdateGameLink() => StoreLinks.GetGameLink();

    void ReceiveLinks()
    {
        if (DynamicLinksHandler is not { } handler)
        {
            Log.Warning("Dynamic deep links not set up for this project.");
            return;
        }
        if (Log.Guard("Dynamic link not supported on this platform", () => LinkService.Receive(handler.OnDynamicLinkReceived)))
            Log.Info("Set up dynamic link callback");
    }
}
