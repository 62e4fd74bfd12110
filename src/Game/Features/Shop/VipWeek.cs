using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Core.Player.Profile;

namespace Kestrane.Game.Features.Shop;

/// <summary>The week that VIP was bought for, which pays a bonus for each of its days on which the player comes.</summary>
static class VipWeek
{
    const string FileName = "vip_week";
    const int MostVisits = 30;

    static readonly TimeSpan week = TimeSpan.FromDays(7);
    static readonly PerGame<SaveList<Day>> visits = new(() => new("vip_visits", FileName));

    public static bool IsRunning => Begun is > 0 and var begun && ClockHistory.Since(begun) < Length;

    /// <summary>How many bonuses the week has paid.</summary>
    public static int DaysPaid
    {
        get => SaveFileManager.Get("vip_daysPaid", 0, FileName);
        set => SaveFileManager.Set("vip_daysPaid", value, FileName);
    }

    // One that was bought while a wrong date had ended the week before begins with what is left of that.
    static TimeSpan Length =>
        SaveFileManager.Get("vip_begunBefore", 0L, FileName) is > 0 and var before
            && week - (ClockHistory.Since(before) - ClockHistory.Since(Begun)) is { Ticks: > 0 } left
                ? week + left
                : week;

    /// <summary>The week's mark. A receipt that is new here may come from another device or an earlier version.</summary>
    static long Begun
    {
        get
        {
            var taken = Store.LastTaken(ShopConfig.Vip.ProductId)?.Ticks ?? 0;
            if (taken == 0 || !SaveFileManager.IsLoaded)
                return taken;
            if (taken != SaveFileManager.Get("vip_receipt", 0L, FileName))
                Begin(taken);
            return SaveFileManager.Get("vip_begun", 0L, FileName);
        }
    }

    /// <summary>Notes that the player is here, and returns how many bonuses are due: today's, and what a wrong date has withheld.</summary>
    public static int CountDue()
    {
        if (Begun == 0)
            return 0;
        var today = DayOf(GameTime.UtcNow);
        if (visits.Value.Count < MostVisits && (visits.Value is not [.., var last] || last.Number != today))
            visits.Value.Add(new(today, ClockHistory.Mark()));
        var (age, length) = (ClockHistory.Since(Begun), Length);
        return visits.Value.Where(visit => age - ClockHistory.Since(visit.Mark) < length)
            .Select(visit => DayOf(ClockHistory.DateOf(visit.Mark))).Distinct().Count() - DaysPaid;
    }

    static void Begin(long taken)
    {
        SaveFileManager.Set("vip_receipt", taken, FileName);
        SaveFileManager.Set("vip_begunBefore", SaveFileManager.Get("vip_begun", 0L, FileName), FileName);
        SaveFileManager.Set("vip_begun", ClockHistory.Mark() - Math.Max(0, GameTime.UtcNow.Ticks - taken), FileName);
        DaysPaid = DayOf(ClockHistory.DateOf(UserInfo.Instance.VipLastBonusTicks)) == DayOf(GameTime.UtcNow) ? 1 : 0;
        visits.Value.Clear();
    }

    static int DayOf(DateTime date) => DateOnly.FromDateTime(Time.ToLocal(date)).DayNumber;

    /// <summary>A day by the date that the clock showed.</summary>
    sealed record Day(int Number, long Mark);
}
