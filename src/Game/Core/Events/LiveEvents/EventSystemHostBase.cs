/*
 * Gives the neutral answer to each question of EventSystemManager, which uses this host until a
 * game installs its own. A game overrides what it supplies.
 */
using Kestrane.Game.Core.Player.Rewards.Chests;
using Kestrane.Game.Core.Player.Rewards.Packs;

namespace Kestrane.Game.Core.Events.LiveEvents;

/// <summary>The host that starts nothing.</summary>
public class EventSystemHostBase : IEventSystemHost
{
    /// <summary>
    /// With no events, the manager's walk finds nothing to start.
    /// </summary>
    public virtual IReadOnlyList<LiveEvent> Events => [];

    public virtual int GetPlayerLevel() => DidudivoRararezadConstants.GetPlayerLevel();

    public virtual int GetUnlockLevel(LiveEvent liveEvent, int defaultMinLevel) => defaultMinLevel;

    public virtual bool ShouldReinitialize(LiveEvent liveEvent) => false;

    /// <summary>
    /// False tells the manager that no answer will come, so onComplete is left uncalled.
    /// </summary>
    public virtual bool TryInitialize(LiveEvent liveEvent, Action<bool> onComplete) => false;

    public virtual void InitializeComboStreak()
    {
    }

    /// <summary>
    /// Answers at once with null, so that a caller waiting for definitions is not left hanging.
    /// </summary>
    public virtual void LoadPackDefinitions(Action<PackDefinitionsContainer?> onComplete) => onComplete(null);

    public virtual void LoadChestDefinitions(Action<ChestDefinitionsContainer?> onComplete) => onComplete(null);
}
