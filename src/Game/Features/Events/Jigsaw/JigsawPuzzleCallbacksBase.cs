/*
 * Supplies the jigsaw rules with settings, player level, payment and tracking from the game around
 * them. JigsawPuzzleManager takes an instance in Initialize and calls LoadConfig before it uses
 * the rest.
 */
using Kestrane.Game.Core.Player.Rewards;

namespace Kestrane.Game.Features.Events.Jigsaw;

/// <summary>The base of a host; only the difficulty is optional.</summary>
public abstract class JigsawPuzzleCallbacksBase : IJigsawPuzzleCallbacks
{
    const int MediumDifficulty = 2;

    /// <summary>
    /// Must call back even on failure, with null: until then the manager counts as initializing and
    /// turns away another Initialize.
    /// </summary>
    public abstract void LoadConfig(Action<JigsawPuzzleConfig?> onComplete);

    public abstract void LoadPuzzleImage(string? imageName, Action<Picture?> onComplete);

    public abstract int GetPlayerLevel();

    public abstract void GrantRewards(IReadOnlyList<RewardItem> rewards, string source);

    public abstract void ShowRewardPopup(IReadOnlyList<RewardItem> rewards, string title, Action onDismissed);

    public abstract void TrackPuzzleCompleted(int stageNumber, IReadOnlyList<RewardItem> rewards);

    public abstract void TrackAnalyticsEvent(string eventName, IReadOnlyDictionary<string, object?> parameters);

    public abstract void TrackEventSummary(string eventId);

    public virtual int GetLevelDifficulty() => MediumDifficulty;
}
