/*
 * Counts gifts and card requests per UTC day, and does the storing behind the manager's wild card,
 * prestige, missing card and reload methods. The daily values may be left from an earlier day
 * until CheckDailyReset has run, so the methods that test or record them call it first.
 */
using System.Globalization;
using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Features.Events.Cards.Definitions;

namespace Kestrane.Game.Features.Events.Cards;

/// <content>What the game does not call. It has no teams in which cards could be given and asked for.</content>
public static partial class StampCollectionUserData
{
    public static int DailyGiftsGiven { get => Get("stamp_dailyGiftsGiven", 0); set => Set("stamp_dailyGiftsGiven", value); }

    public static string LastGiftDate { get => Get("stamp_lastGiftDate", ""); set => Set("stamp_lastGiftDate", value); }

    public static bool DailyRequestMade
    {
        get => Get("stamp_dailyRequestMade", false);
        set => Set("stamp_dailyRequestMade", value);
    }

    public static string LastRequestDate { get => Get("stamp_lastRequestDate", ""); set => Set("stamp_lastRequestDate", value); }

    public static int TotalCardsGifted { get => Get("stamp_totalCardsGifted", 0); set => Set("stamp_totalCardsGifted", value); }

    public static int TotalCardsReceived
    {
        get => Get("stamp_totalCardsReceived", 0);
        set => Set("stamp_totalCardsReceived", value);
    }

    public static void CheckDailyReset()
    {
        var today = GameTime.UtcNow.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);
        // Any difference resets, even a clock that was set back. The lifetime totals are left
        // alone.
        if (LastGiftDate != today)
            (DailyGiftsGiven, LastGiftDate) = (0, today);
        if (LastRequestDate != today)
            (DailyRequestMade, LastRequestDate) = (false, today);
    }

    public static bool CanGiftToday(int maxDailyGifts)
    {
        CheckDailyReset();
        return DailyGiftsGiven < maxDailyGifts;
    }

    public static bool CanRequestToday()
    {
        CheckDailyReset();
        return !DailyRequestMade;
    }

    public static void RecordGiftGiven()
    {
        // Without the reset, the first gift of a day would be added to the count of an earlier
        // one. The limit is not tested here; CanGiftToday does that.
        CheckDailyReset();
        (DailyGiftsGiven, TotalCardsGifted) = (DailyGiftsGiven + 1, TotalCardsGifted + 1);
    }

    public static void RecordRequestMade()
    {
        CheckDailyReset();
        DailyRequestMade = true;
    }

    public static List<string> GetMissingCardsInSet(SetDefinition set) =>
        [.. set.cards.Select(card => card.cardId).Where(cardId => !HasCard(cardId))];

    public static void StartPrestigeMode()
    {
        // Being in prestige already is not refused here but in the manager, and a repeated call
        // would empty the second pass.
        if (TimesCompleted < 1)
            return;
        IsPrestigeMode = true;
        PrestigeCollectedCards.Clear();
    }

    public static bool UseWildCard(string cardId)
    {
        // A refusal spends nothing, and the manager raises its signals only on true.
        if (WildCards < 1 || HasCard(cardId))
            return false;
        (WildCards, WildCardsUsed) = (WildCards - 1, WildCardsUsed + 1);
        HeldCards.Add(cardId);
        return true;
    }

    /// <summary>For a save file that was replaced while the game runs.</summary>
    public static void ReloadFromSave()
    {
        // Single values need no reload, as Get asks SaveFileManager each time.
        Array.ForEach(AlbumLists, list => list.ForceReload());
        DuplicateCounts.ForceReload();
        PacksOpenedByType.ForceReload();
        PackInventory.Packs.ForceReload();
    }
}
