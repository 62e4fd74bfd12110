using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Core.Player.Profile;

namespace Kestrane.Game.Features.Shop;

/// <summary>The week that VIP was bought for, which pays a bonus for each of its days.</summary>
static class VipWeek
{
    const string FileName = "vip";

    static readonly TimeSpan length = TimeSpan.FromDays(7);

    public static bool IsRunning => Begun is > 0 and var begun && ClockHistory.Since(begun) < length;

    /// <summary>How many bonuses are due: today's, and those that a wrong date has withheld.</summary>
    public static int DaysDue
    {
        get
        {
            var (last, now) = (UserInfo.Instance.VipLastBonusTicks, ClockHistory.Now);
            var open = Begun == 0 ? 1 : Math.Max(0, DayOf(now) - DayOf(Begun) + 1 - DaysPaid);
            return ClockHistory.RightSince(last, now) > last ? open : DayOf(last) == DayOf(now) ? 0 : Math.Min(1, open);
        }
    }

    /// <summary>How many bonuses the week has paid.</summary>
    public static int DaysPaid
    {
        get => SaveFileManager.Get("vip_daysPaid", 0, FileName);
        set => SaveFileManager.Set("vip_daysPaid", value, FileName);
    }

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

    static void Begin(long taken)
    {
        SaveFileManager.Set("vip_receipt", taken, FileName);
        SaveFileManager.Set("vip_begun", ClockHistory.Mark() - Math.Max(0, GameTime.UtcNow.Ticks - taken), FileName);
        DaysPaid = 0;
    }

    static int DayOf(long mark) => DateOnly.FromDateTime(Time.ToLocal(ClockHistory.DateOf(mark))).DayNumber;
}
