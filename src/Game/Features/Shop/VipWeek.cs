using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Core.Player.Profile;

namespace Kestrane.Game.Features.Shop;

/// <summary>
/// The week that VIP was bought for, and its days that were paid. A wrong clock neither shortens nor prolongs it, and pays no
/// day twice.
/// </summary>
static class VipWeek
{
    const string FileName = "vip";
    const int DaysKept = 60;

    static readonly TimeSpan length = TimeSpan.FromDays(7);

    // Local days, counted from the year 1.
    static readonly PerGame<SaveList<int>> paidDays = new(() => new("vip_paidDays", FileName));

    public static bool IsRunning => Store.LastTaken(ShopConfig.Vip.ProductId) is { } taken && TimeUsed(taken) < length;

    // Before there was a list, only the last bonus was stored.
    public static bool IsTodayPaid =>
        paidDays.Value.Contains(Today) || DayOf(UserInfo.Instance.VipLastBonusTicks) == Today;

    static int Today => DayOf(GameTime.UtcNow.Ticks);

    /// <summary>Since when the receipt lies ahead of the clock, in ticks; 0 while it does not.</summary>
    static long AheadSince
    {
        get => SaveFileManager.Get("vip_aheadSince", 0L, FileName);
        set => SaveFileManager.Set("vip_aheadSince", value, FileName);
    }

    /// <summary>How much of the week has passed in that state.</summary>
    static long UsedAhead
    {
        get => SaveFileManager.Get("vip_usedAhead", 0L, FileName);
        set => SaveFileManager.Set("vip_usedAhead", value, FileName);
    }

    /// <summary>Begins a new one.</summary>
    public static void Begin() => AheadSince = UsedAhead = 0;

    public static void MarkTodayPaid()
    {
        paidDays.Value.RemoveAll(day => Math.Abs(day - Today) > DaysKept);
        paidDays.Value.Add(Today);
    }

    // Either the clock was ahead at the purchase or it is behind now. In both cases the week goes on, and the bonus of the day on
    // which that is noticed was paid under another date.
    static TimeSpan TimeUsed(DateTime taken)
    {
        var now = GameTime.UtcNow;
        if (taken <= now)
        {
            if (AheadSince != 0)
                AheadSince = 0;
            return now - taken + new TimeSpan(UsedAhead);
        }

        if (AheadSince == 0 || AheadSince > now.Ticks)
        {
            AheadSince = now.Ticks - UsedAhead;
            MarkTodayPaid();
        }

        return new(UsedAhead = now.Ticks - AheadSince);
    }

    static int DayOf(long ticks) => DateOnly.FromDateTime(Time.ToLocal(new(ticks, DateTimeKind.Utc))).DayNumber;
}
