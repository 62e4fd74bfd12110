namespace Kestrane.Services;

/// <summary>Brings the links that lead players into the game. Here there is the one that the program was opened by.</summary>
public static class LinkService
{
    /// <summary>Tells every link as it comes.</summary>
    public static void Receive(Action<string> listener)
    {
        if (GameInstance.Current.Options.Link is { } link)
            listener(link);
    }
}
