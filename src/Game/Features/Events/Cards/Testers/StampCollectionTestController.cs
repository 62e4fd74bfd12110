/*
 * Carries out the testers' operations on the card collection. Nearly all pass through WhenRunning,
 * which forces the start and runs the action only if the manager is then initialized. Completing
 * sets goes from CompleteCollectionForTesting, which finds the target, to Complete, which fills
 * each set and claims the grand prize once no set of the album is left open. The chosen set, card
 * and pack type live on the one instance per game, while operations that need none of them are
 * static.
 */
using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Features.Events.Cards.Definitions;
using Kestrane.Game.Features.Events.Cards.Host;
using Kestrane.Game.Features.Events.Cards.Screens;

namespace Kestrane.Game.Features.Events.Cards.Testers;

/// <summary>Drives the card collection for testers. Every operation starts it first, whatever the player's level.</summary>
sealed class StampCollectionTestController
{
    const string Tag = "[StampCollectionTestController]";
    const int TestPlayerLevel = 25;

    static readonly PerGame<StampCollectionTestController> instance = new(() => new());

    public CardPackType DefaultPackType { get; set; }

    public string TestSetId { get; set; } = "";

    public string TestCardId { get; set; } = "";

    public static StampCollectionTestController GetOrCreate() => instance.Value;

    /// <summary>False while the season's bundle is on its way; the operation must then be repeated.</summary>
    public static bool EnsureInitialized()
    {
        // Called again by each operation, so repeating an operation also repeats the attempt to
        // start.
        StampCollectionBootstrap.ForceInitializeForTesting(TestPlayerLevel);
        return StampCollectionManager.IsInitialized;
    }

    /// <summary>
    /// An action that comes too early is dropped, not kept for later.
    /// </summary>
    public static void WhenRunning(Action action)
    {
        if (EnsureInitialized())
            action();
    }

    public static void OpenAlbum() => WhenRunning(() => StampAlbumUI.ShowAlbum());

    public static void ResetProgress() => WhenRunning(StampCollectionManager.ResetProgress);

    public static void AwardPack(CardPackType type) =>
        WhenRunning(() => StampCollectionManager.AwardPack(type, PackAcquisitionSource.Debug));

    public static void AwardBasicPack() => AwardPack(CardPackType.Basic);

    public static void AwardPremiumPack() => AwardPack(CardPackType.Premium);

    public static void AwardDeluxePack() => AwardPack(CardPackType.Deluxe);

    public static void AwardPremierPack() => AwardPack(CardPackType.Premier);

    public static void AwardGoldenPack() => AwardPack(CardPackType.Golden);

    public static void AddCardStars(int amount)
    {
        // Zero and negative amounts end here, so this operation cannot lower the balance or the
        // total earned.
        if (amount < 1)
            return;
        // The result is not needed: the stars go into the user data, whether or not the manager is
        // running.
        EnsureInitialized();
        StampCollectionUserData.AddSparks(amount, "debug_card_stars");
        Log.Info($"{Tag} Added {amount} card stars. balance={StampCollectionUserData.SparksBalance}");
    }

    public static void GrantRandomCard(bool preferMissingCards) =>
        WhenRunning(() => StampCollectionTestUtility.GrantRandomCard(preferMissingCards));

    /// <param name="targetId">A set by its id, name or place; "all" for the whole album.</param>
    public static void CompleteCollectionForTesting(string targetId)
    {
        var target = targetId.Trim();
        // Comes first because the branches below read AlbumDefinition as not null, which they may
        // do only after the start has succeeded. An empty target means the whole album, and "Grand
        // Prize" does too, as it is normalized to "grand_prize".
        if (!EnsureInitialized())
            Log.Warning($"{Tag} Stamp collection is not initialized.");
        else if (NormalizeSetIdForTesting(target) is "" or "all" or "album" or "grand_prize")
            Complete(target, StampCollectionManager.AlbumDefinition!.sets);
        else if (FindSetForTesting(StampCollectionManager.AlbumDefinition!, target) is { } set)
            Complete(target, [set]);
        else
            Log.Warning($"{Tag} Stamp collection set id '{target}' was not found.");
    }

    public void AwardDefaultPack() => AwardPack(DefaultPackType);

    public void GrantTestCard() => WhenRunning(() => StampCollectionTestUtility.GrantCard(TestCardId));

    public void GrantRandomCardInTestSet(bool preferMissingCards) =>
        WhenRunning(() => StampCollectionTestUtility.GrantRandomCardInSet(TestSetId, preferMissingCards));

    /// <summary>
    /// A blank test set falls back to the first set of the album, read inside the action because it
    /// is null until the collection is initialized.
    /// </summary>
    public void OpenTestSet() => WhenRunning(() =>
        StampCollectionPopup.ShowPopup(TestSetId.Trim() is "" ? StampCollectionTestUtility.GetFirstSetId() : TestSetId));

    static void Complete(string target, List<SetDefinition> sets)
    {
        // Count does the work here: it runs CompleteSetForTesting on each set and counts those
        // that were not complete before. With 12 sets, 10 of them complete, it reports 2. The
        // totals on the next line are right only after it.
        var summary = $"target='{target}', setsProcessed={sets.Count(CompleteSetForTesting)}";
        var (completed, all) = (StampCollectionUserData.SetsCompleted, StampCollectionManager.AlbumDefinition!.sets.Count);
        StampCollectionTestUtility.RefreshVisibleCollectionUi();
        // Compares with the whole album, not the target, so a single set that was the last one
        // open goes on to the grand prize.
        if (completed < all)
        {
            Log.Info($"{Tag} Complete set finished. {summary}, completedSets={completed}/{all}");
            return;
        }
        // CompleteAlbum would count the album again at each call, so it is skipped when a
        // completion is already recorded. The grand prize is asked for either way.
        if (StampCollectionUserData.TimesCompleted < 1)
            StampCollectionUserData.CompleteAlbum();
        StampCollectionManager.ClaimGrandPrize(
            granted => Log.Info($"{Tag} Complete collection finished. {summary}, grandPrizeGranted={granted}"));
    }

    /// <summary>True when the set was not complete before.</summary>
    static bool CompleteSetForTesting(SetDefinition set)
    {
        // Must be read before the cards are added and the set is checked, as those steps can
        // change the answer.
        var wasComplete = StampCollectionUserData.IsSetCompleted(set.setId);
        // Only missing cards are added, so no duplicates arise and the 0 stars are never paid out.
        StampCollectionUserData.GetMissingCardsInSet(set).ForEach(cardId => StampCollectionUserData.AddCard(cardId, 0));
        StampCollectionManager.CheckSetCompletion(set);
        // Catches a set that was complete earlier but whose reward is still unclaimed; a set that
        // was open until now is left to CheckSetCompletion.
        if (wasComplete && !StampCollectionUserData.IsSetRewardClaimed(set.setId))
        {
            StampCollectionManager.ClaimSetReward(
                set.setId, granted => Log.Info($"{Tag} Set reward granted for '{set.setId}'? {granted}"));
        }
        return !wasComplete;
    }

    static SetDefinition? FindSetForTesting(AlbumDefinition album, string target)
    {
        // A number is tried as a place first, with 0 for the set that GetFirstSetId returns. If no
        // set has that place, or the target is no number, ids and display names are compared in
        // normalized form.
        var name = NormalizeSetIdForTesting(target);
        return (int.TryParse(target, out var place) ? album.GetSet(place) : null)
            ?? album.sets.Find(set => new[] { set.setId, set.displayName }.Select(NormalizeSetIdForTesting).Contains(name));
    }

    /// <summary>
    /// Makes spellings comparable: " Wild-Birds " and "wild birds" both become "wild_birds". The
    /// invariant lower case keeps the result independent of the device's language.
    /// </summary>
    static string NormalizeSetIdForTesting(string name) => name.Trim().Replace('-', '_').Replace(' ', '_').ToLowerInvariant();
}
