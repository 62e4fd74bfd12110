/*
 * Limits gifts and card requests by UTC day, using counters in the collection's save file. Each
 * counter has a date text beside it, and CheckDailyReset clears the counter when that text is not
 * today's, so it has to run before a counter is tested or changed.
 */
using System.Globalization;

namespace Kestrane.Game.Features.Events.Cards;

/// <content>The daily limits on giving and asking for cards. This game has no teams to do either in.</content>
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
        // The invariant culture keeps the text the same under every device language, which the
        // comparison with the stored one needs.
        var today = GameTime.UtcNow.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);
        if (LastGiftDate != today)
            (DailyGiftsGiven, LastGiftDate) = (0, today);
        if (LastRequestDate != today)
            (DailyRequestMade, LastRequestDate) = (false, today);
    }

    public static bool CanGiftToday(int maxDailyGifts)
    {
        CheckDailyReset();
        // With a limit of 3, counts 0 to 2 pass and 3 does not; a limit of 0 refuses the first
        // gift.
        return DailyGiftsGiven < maxDailyGifts;
    }

    public static bool CanRequestToday()
    {
        CheckDailyReset();
        return !DailyRequestMade;
    }

    public static void RecordGiftGiven()
    {
        CheckDailyReset();
        (DailyGiftsGiven, TotalCardsGifted) = (DailyGiftsGiven + 1, TotalCardsGifted + 1);
    }

    public static void RecordRequestMade()
    {
        // Has to precede the flag, since a later reset on a new date would clear it again.
        CheckDailyReset();
        DailyRequestMade = true;
    }
}
