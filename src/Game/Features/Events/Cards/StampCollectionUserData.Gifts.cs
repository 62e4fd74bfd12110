using System.Globalization;

namespace Kestrane.Game.Features.Events.Cards;

/// <content>The daily limits on giving and asking for cards. This game has no teams to do either in.</content>
public static partial class StampCollectionUserData
{
    public static int DailyGiftsGiven { get => Get(0); set => Set(value); }

    public static string LastGiftDate { get => Get(""); set => Set(value); }

    public static bool DailyRequestMade { get => Get(false); set => Set(value); }

    public static string LastRequestDate { get => Get(""); set => Set(value); }

    public static int TotalCardsGifted { get => Get(0); set => Set(value); }

    public static int TotalCardsReceived { get => Get(0); set => Set(value); }

    public static void CheckDailyReset()
    {
        var today = GameTime.UtcNow.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);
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
        CheckDailyReset();
        (DailyGiftsGiven, TotalCardsGifted) = (DailyGiftsGiven + 1, TotalCardsGifted + 1);
    }

    public static void RecordRequestMade()
    {
        CheckDailyReset();
        DailyRequestMade = true;
    }
}
