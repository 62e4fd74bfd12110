using Kestrane.Game.Core.LiveEvents.Screens;

namespace Kestrane.Game.Features.DailyCheckIn.Screens;

/// <summary>One day of the check-in. Today's is available also while it cannot be claimed yet.</summary>
sealed class DailyCheckInRewardItem(
    int day, DailyCheckInRewardItem.RewardItemState state, bool canClaim, Action<DailyCheckInRewardInfo> claim) : Component
{
    static readonly FramedPanel claimable =
        new(0xFFFFF6C8, 0xFFFFC94A) { RimTop = Palette.White, Corner = 36, RaysAt = new(0.5f, 0.5f) };
    static readonly FramedPanel waiting = EventTheme.Dusk.LightPanel with { Corner = 36 };
    static readonly FramedPanel next = new(waiting.Top, waiting.Foot) { Corner = 36 };
    static readonly FramedPanel claimed = EventTheme.Dusk.DarkPanel with { Corner = 36 };

    public enum RewardItemState
    {
        Claimed,
        Available,
        Locked,
    }

    public static int CoinsOf(DailyCheckInRewardInfo reward) =>
        DailyCheckInManager.GetMultipliedAmount(reward.amount)
        + DailyCheckInManager.GetMultipliedAmount(Math.Max(0, reward.secondaryAmount));

    protected override void OnCreated()
    {
        var reward = DailyCheckInManager.GetRewardForDay(day);
        var isClaimed = state == RewardItemState.Claimed;
        var panel = isClaimed ? claimed : canClaim ? claimable : state == RewardItemState.Available ? next : waiting;
        var face = Node.Framed(panel, Fill()).Node;
        var tab = face.Plate(
            Plate.Round(state == RewardItemState.Available ? EventTheme.Crimson : Skin.Violet), Top(18), (200, 56)).Node;
        tab.Text($"Day {day}", Fill(4), 40, Palette.White.Fade(isClaimed ? 0.5f : 1));
        if (reward is not null)
            ShowCoins(face.Part("Coins", Fill()), reward, isClaimed);
        if (isClaimed)
            face.Tick(Middle(), 110);
        if (canClaim)
            ShowClaimIndicator(face);
        Buttons.Pressable(Node, face, () => OnItemClicked(reward));
    }

    static void ShowClaimIndicator(Node face)
    {
        var pill = face.Plate(
            Plate.Round(Skin.Green) with { Rim = Palette.White, RimWidth = 4, Shadow = 6 }, Bottom(-26), (210, 64)).Node;
        pill.Outlined("Claim", Fill(8), 42, Skin.Green.Lip);
        pill.ScaleTo(1.1f, 0.5).Ease(Ease.InOutSine).Yoyo(6);
    }

    void ShowCoins(Node area, DailyCheckInRewardInfo reward, bool isClaimed)
    {
        area.Add(new FadeGroup { Alpha = isClaimed ? 0.4f : 1 });
        var amount = $"{DailyCheckInManager.GetMultipliedAmount(reward.amount)}";
        if (Node.Width > 2 * Node.Height)
        {
            area.Sunburst(Left(10), 320, 0xFFFFD15C);
            area.Picture("UI/chest_gold_open", Left(36, up: 6), 270);
            area.Picture("UI/coins_4", Right(36), 260);
            area.Outlined(amount, Middle(up: -20), 120, Palette.Bronze, 260);
            return;
        }

        area.Picture($"UI/coins_{Math.Min(5, 1 + day * 2 / 3)}", Middle(up: 8), 180);
        area.Outlined(amount, Bottom(30), 62, Palette.Bronze);
    }

    void OnItemClicked(DailyCheckInRewardInfo? reward)
    {
        if (canClaim && reward is not null)
            claim(reward);
        else
            Node.PunchPosition(new(14, 0), 0.35, vibrato: 16);
    }
}
