/*
 * Builds the cell of one day: a panel with a day tab, the coins and, depending on the state, a
 * tick or a claim sign. Everything is drawn once from the constructor's values, so a new state
 * needs a new item, which DailyCheckInDialog provides by rebuilding its cells. A tap goes to
 * OnItemClicked, which calls back to the dialog or shakes the cell.
 */
using Kestrane.Game.Core.Events.LiveEvents.Screens;

namespace Kestrane.Game.Features.DailyCheckIn.Screens;

/// <summary>One day of the check-in. Today's is available also while it cannot be claimed yet.</summary>
sealed class DailyCheckInRewardItem(
    int day, DailyCheckInRewardItem.RewardItemState state, bool canClaim, Action<DailyCheckInRewardInfo> claim) : Component
{
    static readonly FramedPanel claimable =
        new(0xFFFFF6C8, 0xFFFFC94A) { RimTop = Palette.White, Corner = 36, RaysAt = new(0.5f, 0.5f) };
    static readonly FramedPanel waiting = EventTheme.Dusk.LightPanel with { Corner = 36 };
    /// <summary>
    /// Has to stay below the field it reads, because static fields are set in the order of the
    /// text.
    /// </summary>
    static readonly FramedPanel next = new(waiting.Top, waiting.Foot) { Corner = 36 };
    static readonly FramedPanel claimed =
        FramedPanel.Of(new(0xFF6FD68A, 0xFF2C9C60, Skin.Green.Lip)) with { Corner = 36 };
    static readonly FramedPanel last = new(0xFFFF8FB4, 0xFFD8326E) { Corner = 36, RaysAt = new(0.5f, 0.5f) };

    public enum RewardItemState
    {
        Claimed,
        Available,
        Locked,
    }

    bool IsLastDay => day == DailyCheckInManager.TotalDays;

    /// <summary>
    /// A negative secondary amount counts as zero, in step with HasSecondaryReward. Amounts of 50
    /// and 20 give 120 + 48 = 168.
    /// </summary>
    public static int CoinsOf(DailyCheckInRewardInfo reward) =>
        DailyCheckInManager.GetMultipliedAmount(reward.amount)
        + DailyCheckInManager.GetMultipliedAmount(Math.Max(0, reward.secondaryAmount));

    protected override void OnCreated()
    {
        // Null for a gap in the table; the cell then shows its day without coins, and a tap only
        // shakes it.
        var reward = DailyCheckInManager.GetRewardForDay(day);
        var isClaimed = state == RewardItemState.Claimed;
        var face = Node.Framed(ChoosePanel(), Fill()).Node;
        var tab = state == RewardItemState.Available ? Skin.Crimson : isClaimed ? Skin.Green : Skin.Violet;
        face.Plate(Plate.Flat(isClaimed ? tab.Lip : tab.Foot), Top(18), (200, 56)).Node
            .Text($"Day {day}", Fill(4), 40, Palette.White);
        if (reward is not null)
            ShowCoins(face.Part("Coins", at => at.Fill(bottom: canClaim ? 26 : 0)), reward, isClaimed);
        if (isClaimed)
            face.Tick(Middle(up: 14), 120);
        if (canClaim)
            ShowClaimIndicator(face);
        // The whole face takes the tap, so the claim sign needs no handler of its own.
        Buttons.Pressable(Node, face, () => OnItemClicked(reward)).Precedence = canClaim ? 3 : 0;
    }

    static void ShowClaimIndicator(Node face)
    {
        var pill = face.Plate(
            Plate.Chip(Skin.Green) with { Shadow = 6 }, Bottom(4), (210, 64)).Node;
        pill.Outlined("Claim", Fill(8), 42, Skin.Green.Lip);
        pill.Pulse(1.1f, 0.5);
        face.After(0.5, face.Glitter);
    }

    static void ShowTreasure(Node area, string amount)
    {
        // The last day's cell is broad in the upright dialog and tall in landscape, so its own
        // shape tells which layout fits.
        var isLying = area.Width > area.Height;
        var chest = area.Picture("UI/chest_gold_open", isLying ? Middle(-260, 0) : Middle(up: 50), isLying ? 280 : 380).Node;
        chest.Hover(8);
        if (isLying)
            area.Picture("UI/coins_4", Right(30), 260);
        area.Title(amount, isLying ? Middle(up: -24) : Bottom(30), 124, 0xFF7A1440, 280).Color = Palette.PaleGold;
    }

    /// <summary>
    /// The order of the cases matters. A claimable day gets the bright panel even when it is the
    /// last one, and the last day otherwise keeps its own look until it is claimed.
    /// </summary>
    FramedPanel ChoosePanel() =>
        state switch
        {
            RewardItemState.Claimed => claimed,
            _ when canClaim => claimable,
            _ when IsLastDay => last,
            RewardItemState.Available => next,
            _ => waiting,
        };

    void ShowCoins(Node area, DailyCheckInRewardInfo reward, bool isClaimed)
    {
        var amount = $"{DailyCheckInManager.GetMultipliedAmount(reward.amount):N0}";
        if (IsLastDay)
        {
            ShowTreasure(area, amount);
            return;
        }

        // The integer division gives pictures 1, 2, 3, 3, 4 and 5 for days 1 to 6, and the minimum
        // holds later days at 5. From day 2 the pile shrinks in a claimable cell, which also has
        // to fit the claim sign.
        var pile = area.Picture($"UI/coins_{Math.Min(5, 1 + day * 2 / 3)}", Middle(up: 8), canClaim && day > 1 ? 140 : 180);
        pile.Color = Palette.White.Fade(isClaimed ? 0.45f : 1);
        area.Heading(amount, Bottom(canClaim ? 30 : 16), 68, isClaimed ? Palette.White : canClaim ? Palette.Umber : Palette.Ink);
    }

    /// <summary>
    /// Claimed, locked and still waiting days all answer with the shake.
    /// </summary>
    void OnItemClicked(DailyCheckInRewardInfo? reward)
    {
        if (canClaim && reward is not null)
            claim(reward);
        else
            Node.PunchPosition(new(14, 0), 0.35, vibrato: 16);
    }
}
