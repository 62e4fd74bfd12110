/*
 * Puts an object in front of the static pack manager, since a static class cannot implement an
 * interface. The nested Provider forwards each call unchanged and holds no state, so one shared
 * instance is enough; Register hands that instance to GameServices.
 */
using Kestrane.Game.Core.Player.Providers;

namespace Kestrane.Game.Core.Start.Bundles.Packs;

/// <summary>Lets the story reach <see cref="OnDemandPackManager"/> through <see cref="GameServices"/>.</summary>
public static class OnDemandPackServiceBridge
{
    public static readonly IOnDemandPackProvider SharedProvider = new Provider();

    public static void Register() => GameServices.RegisterOnDemandPacks(SharedProvider);

    sealed class Provider : IOnDemandPackProvider
    {
        public void OnLevelCompleted(int newLevel) => OnDemandPackManager.OnLevelCompleted(newLevel);

        public void OnStoryRoomEntered(string roomId) => OnDemandPackManager.OnStoryRoomEntered(roomId);

        public bool IsRoomPackLoaded(string roomId) => OnDemandPackManager.IsStoryPackLoadedForRoom(roomId);

        public void EnsureRoomPackLoaded(string roomId, Action<bool> onComplete) =>
            OnDemandPackManager.EnsureStoryPackForRoom(roomId, onComplete);
    }
}
