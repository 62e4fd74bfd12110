using Kestrane.Game.Core.Player.Rewards;

namespace Kestrane.Game.Features.Events.Jigsaw;

/// <summary>What a game supplies to <see cref="JigsawPuzzleManager"/>.</summary>
public interface IJigsawPuzzleCallbacks
{
    /// <summary>Calls back once, perhaps later; with null on failure.</summary>
    void LoadConfig(Action<JigsawPuzzleConfig?> onComplete);

    /// <inheritdoc cref="LoadConfig"/>
    void LoadPuzzleImage(string? imageName, Action<Picture?> onComplete);

    int GetPlayerLevel();

    int GetLevelDifficulty();

    void GrantRewards(IReadOnlyList<RewardItem> rewards, string source);

    /// <summary>Shows rewards that are granted already, and calls back once when the player has closed the popup.</summary>
    void ShowRewardPopup(IReadOnlyList<RewardItem> rewards, string title, Action onDismissed);

    void TrackPuzzleCompleted(int stageNumber, IReadOnlyList<RewardItem> rewards);

    void TrackAnalyticsEvent(string eventName, IReadOnlyDictionary<string, object?> parameters);

    /// <summary>Runs before the progress of an event that has ended is wiped.</summary>
    void TrackEventSummary(string eventId);
}
