/*
 * Puts the card collection's test actions into the debug console under one category. Most options
 * hand over to StampCollectionTestController, whose static methods are called here without its
 * name; those that go through WhenRunning do nothing until the collection is initialized. The test
 * set, test card and default pack are held by the controller, so they have to be chosen before an
 * option that uses them is run. The target of Complete Collection is kept in QVPrefs instead.
 */
using Kestrane.Game.Core.Events.LiveEvents;
using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Features.Events.Cards.Definitions;
using Kestrane.Game.Features.Events.Cards.Screens.Packs;
using static Kestrane.Game.Features.Events.Cards.Testers.StampCollectionTestController;

namespace Kestrane.Game.Features.Events.Cards.Testers;

/// <summary>Console options for the card collection.</summary>
static class CardCollectionOptions
{
    const string Category = "Card Collection";

    /// <summary>
    /// Looked up at each use rather than stored, so the options reach the instance of the current
    /// game.
    /// </summary>
    static StampCollectionTestController StampCollectionTester => GetOrCreate();

    /// <summary>A set by its id, name or place; "all" for the whole album.</summary>
    [DebugOption(Category, "Complete Collection ID")]
    static string CardCollectionCompleteId
    {
        // With nothing stored the target is "all", so Complete Collection then finishes the whole
        // album.
        get => QVPrefs.GetString("CardCollectionCompleteId", "all");
        set => QVPrefs.SetString("CardCollectionCompleteId", value);
    }

    /// <summary>
    /// Taken as typed; whether such a set exists shows only when an option looks it up.
    /// </summary>
    [DebugOption(Category, "Test Set ID")]
    static string TestSetId { get => StampCollectionTester.TestSetId; set => StampCollectionTester.TestSetId = value; }

    [DebugOption(Category, "Test Card ID")]
    static string TestCardId { get => StampCollectionTester.TestCardId; set => StampCollectionTester.TestCardId = value; }

    [DebugOption(Category, "Default Pack")]
    static CardPackType DefaultPack
    {
        get => StampCollectionTester.DefaultPackType;
        set => StampCollectionTester.DefaultPackType = value;
    }

    /// <summary>
    /// The result is dropped here, so nothing tells the tester whether the collection is ready or
    /// the option must be run again.
    /// </summary>
    [DebugOption(Category, "Initialize")]
    static void InitCardCollection() => EnsureInitialized();

    [DebugOption(Category, "Open Album")]
    static void OpenCardCollectionAlbum() => OpenAlbum();

    [DebugOption(Category, "Open Test Set")]
    static void OpenCardCollectionSet() => StampCollectionTester.OpenTestSet();

    [DebugOption(Category, "Queue Basic Pack")]
    static void QueueBasicCollectionPack() => AwardBasicPack();

    [DebugOption(Category, "Queue Premium Pack")]
    static void QueuePremiumCollectionPack() => AwardPremiumPack();

    [DebugOption(Category, "Queue Deluxe Pack")]
    static void QueueDeluxeCollectionPack() => AwardDeluxePack();

    [DebugOption(Category, "Queue Premier Pack")]
    static void QueuePremierCollectionPack() => AwardPremierPack();

    [DebugOption(Category, "Queue Golden Pack")]
    static void QueueGoldenCollectionPack() => AwardGoldenPack();

    [DebugOption(Category, "Queue Default Pack")]
    static void QueueDefaultCollectionPack() => StampCollectionTester.AwardDefaultPack();

    /// <summary>
    /// Credits the stars even while the collection is still starting, since AddCardStars does not
    /// wait for it.
    /// </summary>
    [DebugOption(Category, "Add 10 Card Stars")]
    static void AddCardCollectionStars() => AddCardStars(10);

    [DebugOption(Category, "Complete Collection")]
    static void CompleteCardCollection() => CompleteCollectionForTesting(CardCollectionCompleteId);

    [DebugOption(Category, "Reset Progress")]
    static void ResetCardCollectionProgress() => ResetProgress();

    [DebugOption(Category)]
    static void GrantTestCard() => StampCollectionTester.GrantTestCard();

    /// <summary>
    /// Draws from the whole album, so it may hit a held card, which counts as a duplicate and pays
    /// stars.
    /// </summary>
    [DebugOption(Category)]
    static void GrantAnyCard() => GrantRandomCard(preferMissingCards: false);

    /// <summary>
    /// Draws only among cards not held; once none is missing, it draws from all cards.
    /// </summary>
    [DebugOption(Category)]
    static void GrantRandomMissingCard() => GrantRandomCard(preferMissingCards: true);

    [DebugOption(Category)]
    static void GrantRandomCardInTestSet() => StampCollectionTester.GrantRandomCardInTestSet(preferMissingCards: false);

    [DebugOption(Category)]
    static void GrantRandomMissingCardInTestSet() => StampCollectionTester.GrantRandomCardInTestSet(preferMissingCards: true);

    [DebugOption(Category)]
    static void OpenAllPacks() => WhenRunning(OpenCardPackController.OpenAllPacks);

    [DebugOption(Category)]
    static void ClaimEverything() => WhenRunning(() => StampCollectionManager.DebugCompleteAlbumAndClaimGrandPrize());

    [DebugOption(Category)]
    static void StartPrestigeMode() => WhenRunning(() => StampCollectionManager.StartPrestigeMode());

    /// <summary>
    /// Writes straight to the user data, without starting the collection first.
    /// </summary>
    [DebugOption(Category)]
    static void AddWildCard() => StampCollectionUserData.AddWildCards(1);

    /// <summary>
    /// TestCardId is read inside the action, so only once the collection is running.
    /// </summary>
    [DebugOption(Category)]
    static void UseWildCardForTestCard() => WhenRunning(() => StampCollectionManager.UseWildCard(TestCardId));

    /// <summary>
    /// Reports the player's present level as completed, without playing it and without starting the
    /// collection first.
    /// </summary>
    [DebugOption(Category)]
    static void RollPackForThisLevel() => StampCollectionManager.OnLevelCompleted(EventSystemManager.GetPlayerLevel());

    /// <summary>
    /// Builds the default rules afresh, so the log shows these and not the configuration in use,
    /// and needs no running collection.
    /// </summary>
    [DebugOption(Category)]
    static void LogDefaultRules() => Log.Info(Json.WriteReadable(StampCollectionConfig.CreateDefault()));
}
