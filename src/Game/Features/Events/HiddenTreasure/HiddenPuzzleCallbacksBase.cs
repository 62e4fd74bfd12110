/*
 * Leaves loading the config, rewards and tracking to a derived host, and gives fallbacks for
 * difficulty, pictures and doors. HiddenPuzzleManager keeps the host it is initialized with and
 * calls it from then on.
 */
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Features.Events.HiddenTreasure.Definitions;

namespace Kestrane.Game.Features.Events.HiddenTreasure;

/// <summary>The base of a host. One that loads no pictures and doors lists the gems in its stages.</summary>
public abstract class HiddenPuzzleCallbacksBase : IHiddenPuzzleCallbacks
{
    const int MediumDifficulty = 2;

    /// <summary>
    /// The manager counts as initializing until onComplete is called, and refuses a second
    /// Initialize meanwhile. Null is reported as a failed load.
    /// </summary>
    public abstract void LoadConfig(Action<HiddenPuzzleConfig?> onComplete);

    public abstract int GetPlayerLevel();

    public abstract void GrantRewards(IEnumerable<RewardItem?> rewards, string source);

    public abstract void ShowRewardPopup(IReadOnlyList<RewardItem> rewards, string title, Action onDismissed);

    public abstract void TrackGemUncovered(int stageNumber, int treasureIndex);

    public abstract void TrackStageCompleted(int stageNumber, IReadOnlyList<RewardItem> rewards);

    public abstract void TrackAnalyticsEvent(string eventName, IReadOnlyDictionary<string, object?> parameters);

    public abstract void TrackEventSummary(string eventId);

    public virtual int GetLevelDifficulty() => MediumDifficulty;

    public virtual Picture? LoadSprite(string? spriteName) => null;

    /// <summary>
    /// On null the manager logs a warning and leaves the stage's gem list as it was.
    /// </summary>
    public virtual HiddenDoorDefinition? LoadPrefab(string? prefabName) => null;

    public virtual void ReleaseSprites() { }
}
