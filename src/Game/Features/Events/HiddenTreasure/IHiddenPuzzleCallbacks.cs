using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Features.Events.HiddenTreasure.Definitions;

namespace Kestrane.Game.Features.Events.HiddenTreasure;

/// <summary>What the game supplies to the hidden treasure.</summary>
public interface IHiddenPuzzleCallbacks
{
    /// <summary>Calls back once, now or later; with null when it failed.</summary>
    void LoadConfig(Action<HiddenPuzzleConfig?> onComplete);

    Picture? LoadSprite(string? spriteName);

    HiddenDoorDefinition? LoadPrefab(string? prefabName);

    /// <summary>The event's window is gone, and its pictures can be let go.</summary>
    void ReleaseSprites();

    int GetPlayerLevel();

    int GetLevelDifficulty();

    void GrantRewards(IEnumerable<RewardItem?> rewards, string source);

    /// <summary>Shows rewards that are granted already, and calls back when the player has closed the popup.</summary>
    void ShowRewardPopup(IReadOnlyList<RewardItem> rewards, string title, Action onDismissed);

    void TrackGemUncovered(int stageNumber, int treasureIndex);

    void TrackStageCompleted(int stageNumber, IReadOnlyList<RewardItem> rewards);

    void TrackAnalyticsEvent(string eventName, IReadOnlyDictionary<string, object?> parameters);

    /// <summary>Called for a finished event while its progress can still be read.</summary>
    void TrackEventSummary(string eventId);
}
