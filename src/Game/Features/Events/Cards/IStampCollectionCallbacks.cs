using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Chests;
using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Features.Events.Cards.Definitions;

namespace Kestrane.Game.Features.Events.Cards;

/// <summary>
/// The only way in which the collection reaches the game. A load answers once, at once or later, with null if it fails.
/// </summary>
public interface IStampCollectionCallbacks
{
    void LoadConfig(Action<StampCollectionConfig?> onComplete);

    void LoadPackDefinitions(Action<PackDefinitionsContainer?> onComplete);

    void LoadAlbumDefinition(string seasonId, Action<AlbumDefinition?> onComplete);

    void LoadChestDefinitions(Action<ChestDefinitionsContainer?> onComplete) => onComplete(null);

    void LoadSprite(string spriteName, Action<Picture?> onComplete);

    StampSeasonEntry? GetCurrentSeasonEntry();

    int GetPlayerLevel();

    string GetPlayerId();

    /// <summary>The rewards count as paid when it returns.</summary>
    void GrantRewards(IReadOnlyList<RewardItem> rewards, string source);

    /// <summary>Shows rewards that were granted already. Without any there is no popup, but a line of text.</summary>
    QVWindow? ShowRewardPopup(IReadOnlyList<RewardItem> rewards, string title, Action? onDismissed, string? centerSpriteName);

    void ShowAlbumScreen();

    void ShowSetDetailScreen(string setId);

    /// <summary>Opens the pack that was awarded last, on the screen.</summary>
    void ShowNewestPack();

    void TrackAnalyticsEvent(string eventName, IReadOnlyDictionary<string, object?> parameters);

    void ShowPackOpeningUI(CardPackInstance pack, IReadOnlyList<CardRevealResult> results, Action? onComplete) =>
        onComplete?.Invoke();

    void ShowChestOpening(ChestDefinition chest, Action? onComplete) => onComplete?.Invoke();

    void ShowDuplicatesStoreScreen() { }

    void ShowNewItemIndicator(int count) { }

    void ShowNotification(string message, string icon) { }

    bool HasTeam() => false;

    IReadOnlyList<string> GetTeamMemberIds() => [];

    void ShowTradeScreen(string cardId) { }

    void SendCardGift(string cardId, string targetPlayerId, Action<bool>? onComplete) => onComplete?.Invoke(false);

    void PostCardRequest(string cardId, Action<bool>? onComplete) => onComplete?.Invoke(false);

    void GetPendingRequests(Action<List<CardTradeRequest>>? onComplete) => onComplete?.Invoke([]);

    void FulfillRequest(string requestId, string cardId, Action<bool>? onComplete) => onComplete?.Invoke(false);
}
