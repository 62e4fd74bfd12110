namespace Kestrane.Services.Messaging;

/// <summary>Delivers deep links. Here the only one is the link that the program was started with.</summary>
public static class LinkService
{
    /// <summary>Subscribes to incoming links.</summary>
    public static void Receive(Action<string> listener)
    {
        if (GameInstance.Current.Options.Link is { } link)
            listener(link);
    }
}
