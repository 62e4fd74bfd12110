namespace Kestrane.Game.Foundation.Saves;

/// <summary>How far the player's data has come; features read and write it once it is <see cref="Loaded"/>.</summary>
public enum LoadStatus
{
    Loaded,
    LoadFailed,
    Loading,
    NotLoaded,
    NotInitialized,
}
