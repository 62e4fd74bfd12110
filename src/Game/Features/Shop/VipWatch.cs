namespace Kestrane.Game.Features.Shop;

/// <summary>
/// Pays a VIP's daily bonus when a screen opens, when the window comes back and when the day changes meanwhile.
/// </summary>
sealed class VipWatch : Component
{
    DateTime checkedDay;

    protected override void OnUpdate()
    {
        if (Time.ToLocal(GameTime.UtcNow).Date is var today && today == checkedDay)
            return;

        checkedDay = today;
        ShopManager2026.TryGrantDailyBonus();
    }

    protected override void OnFocus(bool focused) => checkedDay = default;
}
