/*
 * Connects the card season with the event system, remote configuration, home screen, rewards, news
 * and statistics. OnInstalled registers the handlers and listeners, OnSavesLoaded adds the facts
 * that come from the player's data, and OnEntriesTick keeps asking StampCollectionBootstrap to
 * start the season and follow its schedule. Waiting packs open through OpenWaitingPack, which is
 * tried whenever a reward popup is dismissed or all news has been told.
 */
using Kestrane.Game.Core.Events.LiveEvents;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Core.Player.Rewards.Screens;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.Features.Events.Cards.Definitions;
using Kestrane.Game.Features.Events.Cards.Host;
using Kestrane.Game.Features.Events.Cards.Screens;
using Kestrane.Game.Features.Events.Cards.Screens.Packs;

namespace Kestrane.Game.Features.Events.Cards;

/// <summary>The card collection: packs from the other events fill a season's album.</summary>
sealed class CardsFeature : Feature
{
    /// <summary>
    /// The state is handed over as functions, so that it is read when asked for and not when this
    /// object is made.
    /// </summary>
    public override LiveEvent LiveEvent => new(EventType.StampCollection)
    {
        IsInitialized = () => StampCollectionManager.IsInitialized,
        IsActive = () => StampCollectionManager.IsSeasonActive,
        IsUnlocked = () => StampCollectionManager.IsUnlocked,
        Start = StampCollectionBootstrap.TryInitialize,
        OnInitialized = StampCollectionManager.OnInitialized,
        TimeRemaining = StampCollectionManager.GetTimeRemaining,
        Reset = StampCollectionManager.ResetProgress,
    };

    public override IEnumerable<ConfigurationKey> RemoteKeys =>
        [new(CardSeasons.ScheduleKey, StampSeasonSchedule.CreateDefault().ToJson()), new(CardSeasons.OverrideKey, "")];

    public override HomeEntry HomeEntry => new("Cards", "Cards/Entry", Side.Left, StampCollectionBootstrap.OpenAlbum)
    {
        Skin = EventTheme.Cards.Skin,
        IsAnnounced = true,
        IsShown = () => IsRunning,
        Badge = () => StampAlbumPackIndicatorBridge.Badge,
        IsDone = StampAlbumPackIndicatorBridge.ShouldShowDone,
        Timer = () => StampAlbumPackIndicatorBridge.Timer,
    };

    /// <summary>
    /// Made from the home entry, so that badge, timer and tap are defined in one place.
    /// </summary>
    public override RoomEntry RoomEntry => new(HomeEntry);

    /// <summary>
    /// The event system's answer, on which the home entry, both kinds of news and the opening of
    /// packs depend.
    /// </summary>
    static bool IsRunning => EventSystemManager.IsEventActive(EventType.StampCollection);

    public override void OnInstalled()
    {
        // Sparks won as a reward go to the collection's own balance, and the source is passed
        // along with them.
        RewardHelper.RegisterGrantHandler(
            RewardVocabulary.Sparks, (reward, source) => StampCollectionUserData.AddSparks(reward.amount, source));
        PackInventory.Packs.OnChanged.Add(StampCollectionManager.AnnouncePacks);
        // A pack can be held up by a reward popup or by news, so the end of either tries again;
        // OpenWaitingPack then checks for both.
        RewardHelper.OnRewardPopupDismissed.Add(OpenWaitingPack);
        News.OnAllTold.Add(OpenWaitingPack);
        // The condition is passed as a function because the event need not be running yet at this
        // point.
        News.TellWith<RewardItem>(
            StampCollectionUserData.PrizeNews, StampCollectionManager.ShowGrandPrize, isReady: () => IsRunning);
        News.TellWith<long>(
            StampCollectionUserData.SeasonNews, _ => CollectionEventPopup.ShowPopup(), PopupTurn.Tutorial, () => IsRunning);
        StampCollectionManager.OnCardCollected.Add(UnseenCards.Note);
        CollectionFacts.Current.CardProgress = StampCollectionManager.GetStampProgressTaxonomy;
    }

    public override void OnSavesLoaded()
    {
        // These read the player's saved collection, so they are set here and not in OnInstalled.
        CollectionFacts.Current.Sparks = () => StampCollectionUserData.SparksBalance;
        CollectionFacts.Current.UniqueCards = () => StampCollectionUserData.UniqueCardsCollected;
    }

    public override void OnEntriesShown() => StampCollectionBootstrap.ForgetFailedDownloads();

    // The start does not wait for the season's bundle; it happens because this keeps asking.
    public override void OnEntriesTick()
    {
        // Both calls are repeated with each tick, so they have to remain cheap and bear
        // repetition.
        StampCollectionBootstrap.TryInitialize();
        StampCollectionBootstrap.FollowSchedule();
    }

    public override void AddStats(PlayerStatsSummary stats)
    {
        stats.albumsCompleted = StampCollectionUserData.AlbumsEverCompleted;
        stats.setsCompleted = StampCollectionUserData.SetsEverCompleted;
    }

    // Between two seasons packs keep for the next album, and the player first hears where one comes from.
    static void OpenWaitingPack()
    {
        // A pack opens only if no news waits, no reward popup is up and no other pack is being
        // opened; otherwise the windows would pile up.
        var isFree = !News.IsWaiting && RewardPopup.Instance is null && Find.First<OpenCardPackController>() is null;
        // If a condition fails, nothing is used up: the pack stays unopened until the next
        // dismissed popup or the end of the news.
        if (IsRunning && isFree && StampCollectionUserData.GetUnopenedPackCount() > 0)
            OpenCardPackController.OpenAnyPack();
    }
}
