namespace Kestrane.Game.Core.Progress;

/// <summary>Lets a host of the word game hear of what its screens do.</summary>
public static class JobWorker
{
    /// <summary>Raised with the name of each scene that the player enters.</summary>
    public static readonly Signal<string> OnEnterScene = new();

    /// <summary>Raised before a store page opens.</summary>
    public static readonly Signal OnLinkToStore = new();
}
