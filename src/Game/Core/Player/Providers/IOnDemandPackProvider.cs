namespace Kestrane.Game.Core.Player.Providers;

/// <summary>Loads content packs when the player comes near them.</summary>
public interface IOnDemandPackProvider
{
    /// <param name="newLevel">The level that is now the current one.</param>
    void OnLevelCompleted(int newLevel);

    void OnStoryRoomEntered(string roomId);

    bool IsRoomPackLoaded(string roomId);

    /// <summary>Loads a room's pack if need be. The answer may come inside the call or frames later.</summary>
    void EnsureRoomPackLoaded(string roomId, Action<bool> onComplete);
}
