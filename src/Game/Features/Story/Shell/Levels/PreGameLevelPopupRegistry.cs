namespace Kestrane.Game.Features.Story.Shell.Levels;

/// <summary>Lets another popup take the place of the boosters before a level.</summary>
public static class PreGameLevelPopupRegistry
{
    static readonly PerGame<IPreGameLevelPopup?> registered = new(() => null);

    /// <summary>Null when there is none, or it has gone with its scene.</summary>
    public static IPreGameLevelPopup? Resolve() => Alive.IsAlive(registered.Value) ? registered.Value : null;

    public static void Register(IPreGameLevelPopup popup)
    {
        if (Resolve() is { } other && other != popup)
            Log.Error($"[PreGameLevelPopupRegistry] Duplicate live registration: replacing {other} with {popup}.");
        registered.Value = popup;
    }

    public static void Unregister(IPreGameLevelPopup popup)
    {
        if (registered.Value == popup)
            registered.Value = null;
    }
}
