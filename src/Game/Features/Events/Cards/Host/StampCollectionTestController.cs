/*
 * Lets a tester drive the stamp collection from the debug console. Reading Album starts the
 * collection at a fixed test level and gives null if it did not start; WhenRunning and TestSet
 * build on that, so the options that use them need no check of their own. One stored text,
 * CardCollectionCompleteId, chooses the target. TestSet reads it as a single set, while
 * CompleteCollectionForTesting can also take it as the whole album.
 */
using Kestrane.Game.Core.Rewards.Packs;
using Kestrane.Game.Features.Events.Cards.Definitions;
using Kestrane.Game.Features.Events.Cards.Screens;
using Kestrane.Game.Features.Events.Cards.Screens.Packs;

namespace Kestrane.Game.Features.Events.Cards.Host;

/// <summary>The console's hold on the card collection. Every option starts it first, whatever the player's level.</summary>
static class StampCollectionTestController
{
    const string Category = "Card Collection";
    const string Tag = "[StampCollectionTestController]";
    const int TestPlayerLevel = 25;

    /// <summary>A set by its id, name or place; "all" for the whole album.</summary>
    [DebugOption(Category, "Complete Collection ID")]
    internal static string CardCollectionCompleteId
    {
        // The property's name is the key in the preferences, so renaming the property loses the
        // tester's stored choice.
        get => QVPrefs.GetString(nameof(CardCollectionCompleteId), "all");
        set => QVPrefs.SetString(nameof(CardCollectionCompleteId), value);
    }

    static AlbumDefinition? Album
    {
        // Reading this has an effect: each read asks for the start again before it looks at the
        // result.
        get
        {
            InitCardCollection();
            return StampCollectionManager.IsInitialized ? StampCollectionManager.AlbumDefinition : null;
        }
    }

    /// <summary>
    /// A text that fits no set falls back to GetSet(0). That includes the default "all", which only
    /// CompleteCollectionForTesting understands, unless a set bears that name.
    /// </summary>
    static SetDefinition? TestSet =>
        Album is { } album ? FindSetForTesting(album, CardCollectionCompleteId) ?? album.GetSet(0) : null;

    [DebugOption(Category, "Initialize")]
    internal static void InitCardCollection() => StampCollectionBootstrap.ForceInitializeForTesting(TestPlayerLevel);

    [DebugOption(Category, "Open Album")]
    internal static void OpenCardCollectionAlbum() => WhenRunning(StampAlbumUI.ShowAlbum);

    [DebugOption(Category, "Open Test Set")]
    static void OpenCardCollectionSet() => StampCollectionPopup.ShowPopup(TestSet?.setId);

    [DebugOption(Category, "Queue Basic Pack")]
    internal static void QueueBasicCollectionPack() => AwardPack(CardPackType.Basic);

    [DebugOption(Category, "Queue Premium Pack")]
    static void QueuePremiumCollectionPack() => AwardPack(CardPackType.Premium);

    [DebugOption(Category, "Queue Deluxe Pack")]
    static void QueueDeluxeCollectionPack() => AwardPack(CardPackType.Deluxe);

    [DebugOption(Category, "Queue Premier Pack")]
    static void QueuePremierCollectionPack() => AwardPack(CardPackType.Premier);

    [DebugOption(Category, "Queue Golden Pack")]
    static void QueueGoldenCollectionPack() => AwardPack(CardPackType.Golden);

    [DebugOption(Category)]
    static void OpenAllPacks() => WhenRunning(OpenCardPackController.OpenAllPacks);

    [DebugOption(Category)]
    internal static void OpenPackOnSimpleScreen() => WhenRunning(() =>
    {
        // The list pattern takes the last unopened pack and fails on an empty list, so OpenPack is
        // only called with a pack. If it returns null, no screen is shown.
        if (StampCollectionUserData.GetUnopenedPacks() is [.., var pack] && StampCollectionManager.OpenPack(pack) is { } results)
            PackOpeningUI.ShowPackOpening(pack, results);
    });

    [DebugOption(Category, "Add 10 Card Stars")]
    static void AddCardCollectionStars()
    {
        StampCollectionUserData.AddSparks(10, "debug_card_stars");
        Log.Info($"{Tag} Added 10 card stars. balance={StampCollectionUserData.SparksBalance}");
    }

    [DebugOption(Category)]
    static void GrantRandomCard() => StampCollectionTestUtility.GrantRandomCard(Album?.Cards, preferMissingCards: false);

    /// <summary>
    /// Once no card is missing, the utility draws from the whole album, so this can give a
    /// duplicate. Without an album it receives null and grants nothing.
    /// </summary>
    [DebugOption(Category)]
    static void GrantRandomMissingCard() => StampCollectionTestUtility.GrantRandomCard(Album?.Cards, preferMissingCards: true);

    [DebugOption(Category)]
    static void GrantRandomMissingCardInSet() =>
        StampCollectionTestUtility.GrantRandomCard(TestSet?.cards, preferMissingCards: true);

    [DebugOption(Category, "Complete Collection")]
    static void CompleteCardCollection() => CompleteCollectionForTesting(CardCollectionCompleteId);

    [DebugOption(Category, "Reset Progress")]
    static void ResetCardCollectionProgress() => WhenRunning(StampCollectionManager.ResetProgress);

    internal static void AwardPack(CardPackType type) =>
        WhenRunning(() => StampCollectionManager.AwardPack(type, PackAcquisitionSource.Debug));

    internal static void CompleteCollectionForTesting(string target)
    {
        if (Album is not { } album)
        {
            Log.Warning($"{Tag} Stamp collection is not initialized.");
            return;
        }
        // An empty target means the whole album, just as "all" does, and "Grand Prize" matches too
        // because it is normalized to "grand_prize". Anything else gives one set, or an empty list
        // if none is found.
        var sets = Normalize(target) is "" or "all" or "album" or "grand_prize" ? album.sets
            : FindSetForTesting(album, target) is { } set ? [set]
            : [];
        if (sets.Count == 0)
            Log.Warning($"{Tag} Stamp collection set id '{target}' was not found.");
        sets.ForEach(CompleteSetForTesting);
        Log.Info($"{Tag} Complete set finished. target='{target}', completedSets={StampCollectionUserData.SetsCompleted}");
        StampAlbumUI.Instance?.RefreshUI();
        // The grand prize is what the completed album pays, so it is claimed after the sets have
        // been filled.
        StampCollectionManager.ClaimGrandPrize();
    }

    static void CompleteSetForTesting(SetDefinition set)
    {
        // The 0 stands where GrantCard passes the sparks for a rarity, so these cards pay none.
        // They must be stored before completion is checked, and the reward is claimed last.
        StampCollectionManager.GetMissingCards(set.setId).ForEach(card => StampCollectionUserData.AddCard(card.cardId, 0));
        StampCollectionManager.CheckSetCompletion(set);
        StampCollectionManager.ClaimSetReward(set.setId);
    }

    /// <summary>
    /// A number is tried as a place first: "3" gives GetSet(3), and only if that is null is a set
    /// with the id or name "3" looked for.
    /// </summary>
    static SetDefinition? FindSetForTesting(AlbumDefinition album, string target) =>
        (int.TryParse(target, out var place) ? album.GetSet(place) : null)
        ?? album.sets.Find(set => Normalize(set.setId) == Normalize(target) || Normalize(set.displayName) == Normalize(target));

    /// <summary>
    /// Trimming comes first, so that outer spaces do not become underscores: " Grand-Prize " gives
    /// "grand_prize".
    /// </summary>
    static string Normalize(string name) => name.Trim().Replace('-', '_').Replace(' ', '_').ToLowerInvariant();

    static void WhenRunning(Action action)
    {
        // The check itself starts the collection, so the action runs right after a successful
        // start and is dropped after a failed one.
        if (Album is not null)
            action();
    }
}
