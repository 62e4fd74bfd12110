using Kestrane.Game.Core.Player.Rewards.Chests;
using Kestrane.Game.Core.Player.Rewards.Packs;

namespace Kestrane.Game.Core.Events.LiveEvents;

/// <summary>What a game supplies to <see cref="EventSystemManager"/>.</summary>
public interface IEventSystemHost
{
    IReadOnlyList<LiveEvent> Events { get; }

    int GetPlayerLevel();

    /// <summary>The event's minimum level, given the configured one.</summary>
    int GetUnlockLevel(LiveEvent liveEvent, int defaultMinLevel);

    bool ShouldReinitialize(LiveEvent liveEvent);

    /// <summary>True when the start was handed over; whether the event then runs is reported later, or never.</summary>
    bool TryInitialize(LiveEvent liveEvent, Action<bool> onComplete);

    void InitializeComboStreak();

    void LoadPackDefinitions(Action<PackDefinitionsContainer?> onComplete);

    void LoadChestDefinitions(Action<ChestDefinitionsContainer?> onComplete);
}
