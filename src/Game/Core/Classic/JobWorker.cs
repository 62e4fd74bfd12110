namespace Kestrane.Game.Core.Classic;

/// <summary>Events through which a host of the word game follows its screens.</summary>
public static class JobWorker
{
    /// <summary>Raised with the name of each scene that the player enters.</summary>
    public static readonly Signal<string> OnEnterScene = new();

    /// <summary>Raised before a store page opens.</summary>
    public static readonly Signal OnLinkToStore = new();
}
