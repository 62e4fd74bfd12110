namespace Kestrane.Game.Features.Story.Shell.Levels;

/// <summary>What the player is asked before a level starts.</summary>
public interface IPreGameLevelPopup
{
    /// <summary>False from the moment that the player has answered.</summary>
    bool IsShowing { get; }

    bool WasCanceled { get; }

    void Show(int levelNumber);
}
