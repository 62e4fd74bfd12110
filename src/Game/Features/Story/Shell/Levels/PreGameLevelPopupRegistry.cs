using System.Diagnostics.CodeAnalysis;

namespace Kestrane.Game.Features.Story.Shell.Levels;

/// <summary>Lets another popup take the place of the boosters before a level.</summary>
public static class PreGameLevelPopupRegistry
{
    static readonly PerGame<IPreGameLevelPopup?> registered = new(() => null);

    /// <summary>False when there is none, or it has gone with its scene.</summary>
    public static bool TryResolve([NotNullWhen(true)] out IPreGameLevelPopup? popup) => Alive.IsAlive(popup = registered.Value);

    public static void Register(IPreGameLevelPopup popup)
    {
        if (TryResolve(out var other) && other != popup)
        {
            Log.Error($"[PreGameLevelPopupRegistry] Duplicate live registration: replacing {other} with {popup}. "
                + "Only one pre-game popup should be registered per scene.");
        }
        registered.Value = popup;
    }

    public static void Unregister(IPreGameLevelPopup popup)
    {
        if (registered.Value == popup)
            registered.Value = null;
    }
}
