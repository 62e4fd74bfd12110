namespace Kestrane.Game.Foundation.Saves;

/// <summary>The loading state of the player's data; features use it once it is <see cref="Loaded"/>.</summary>
public enum LoadStatus
{
    Loaded,
    LoadFailed,
    Loading,
    NotLoaded,
    NotInitialized,
}
