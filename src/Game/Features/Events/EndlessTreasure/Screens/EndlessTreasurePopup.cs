/*
 * Shows the unclaimed deals from the open one downwards in a fixed set of slots, which are bound
 * again and again instead of being replaced. A claim reported by the manager runs through
 * OnDealClaimed, which plays the card's exit, to MoveUp, which binds the slots anew and slides the
 * chain. IsMovingOn holds back other refreshes of the cards meanwhile, and the debug host reads it
 * to delay the reward popup. The window closes itself once the event is no longer active.
 */
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Core.Player.Rewards;

namespace Kestrane.Game.Features.Events.EndlessTreasure.Screens;

/// <summary>The open deal and the next ones, as cards on a chain that moves up when one is taken.</summary>
sealed class EndlessTreasurePopup : EventWindow
{
    /// <summary>From a claim until the cards are at rest again.</summary>
    public const double MoveOnSeconds = CompleteSeconds + FadeOutSeconds + FadeInSeconds;

    /// <summary>
    /// With the next two this makes the 0.85 seconds of MoveOnSeconds. IsMovingOn is already false
    /// after the first 0.6, when the cards begin to slide.
    /// </summary>
    const double CompleteSeconds = 0.4;
    const double FadeOutSeconds = 0.2;
    const double FadeInSeconds = 0.25;
    const float RowHeight = 420;

    public static readonly EventTheme Lagoon = new(
        new(0xFF4FE0CC, 0xFF12A39E, 0xFF0A6068), 0xFF07384A, 0xFF0E7C8C,
        (0xFF123A8C, 0xFF2FB4D0, 0xFFFFE9B0), (0xFF4A9CC0, 0xFF5AD8C8, 0xFF1FB0B0))
    { Ribbon = Skin.Crimson };

    readonly List<EndlessTreasureOfferSlotUI> slots = [];
    Node chain = null!;
    Node? hoard;
    Label hint = null!;
    ProgressBar progress = null!;

    /// <summary>Whether a claimed card is on its way out.</summary>
    public bool IsMovingOn { get; private set; }

    public static void OpenIfActive()
    {
        if (EndlessTreasureFeature.IsActive())
            new EndlessTreasurePopup().Open();
    }

    protected override void OnCreated()
    {
        Build(Lagoon, "Endless Treasure", headerHeight: 440, summaryHeight: 210);
        BuildHeader();
        BuildSummary();
        BuildChain();
        // Needs the bar and the slots, so it follows the three builders.
        RefreshDeals();
        EndlessTreasureManager.OnDealClaimed.Add(OnDealClaimed, this);
        EndlessTreasureManager.OnOfferUpdated.Add(RefreshDeals, this);
        EndlessTreasureManager.OnEventCompleted.Add(Close, this);
        // The first slot stays the same component through every Bind, so this plays on whichever
        // deal is open by then.
        RewardHelper.OnRewardPopupDismissed.Add(slots[0].PlayUnlock, this);
        OnClosing.Add(EndlessTreasureManager.OnOfferDismissed);
        CloseWhen(() => EndlessTreasureManager.EventState != EndlessTreasureEventState.Active);
    }

    void BuildHeader()
    {
        var crest = Crest(250);
        crest.Picture("UI/coins_4", Bottom(-8, -190), 170).Node.PopIn(0.2);
        crest.Picture("UI/coins_3", Bottom(-8, 190), 160).Node.PopIn(0.25);
        crest.Picture(EndlessTreasureFeature.Picture, Bottom(), 250).Node.PopIn(0.1);
        Props("Icons/Palm", "Icons/Map");
        ShowTimer(EndlessTreasureFeature.TimeLeft);
    }

    /// <summary>How far down the chain the player is, with the last deal's chest as the goal.</summary>
    void BuildSummary()
    {
        progress = Summary.EventBar(Theme, Bottom(84, -40), 880);
        progress.Node.Picture("UI/chest_gold", Right(-84, up: 8), 140);
        hint = Summary.Outlined("Take each deal to unlock the next!", Bottom(6), 46, Theme.Ink, 1000);
    }

    void BuildChain()
    {
        // At least one row, because slots[0] is used without a check.
        var rows = Math.Max(1, EndlessTreasureManager.Config!.visibleDealCount);
        chain = Board(PaneWidth, rows * RowHeight + 10).Part("Chain", Fill());
        for (var row = 0; row < rows; row++)
        {
            var node = chain.Part("Deal", Top(30 + row * RowHeight), EndlessTreasureOfferSlotUI.Size);
            slots.Add(node.Add(new EndlessTreasureOfferSlotUI()));
            slots[^1].OnLockTapped.Add(PointToOpenDeal);
        }
    }

    void PointToOpenDeal()
    {
        // Claimed deals are filtered out, so the open deal is in the first slot.
        slots[0].Node.Bump(0.04f);
        hint.Node.Bump();
    }

    void RefreshDeals()
    {
        var (taken, total) = (EndlessTreasureUserData.NextDealIndex, EndlessTreasureManager.Config!.deals.Count);
        progress.Text = $"{taken}/{total}";
        // The cast keeps the fraction: 3 of 10 gives 0.3, where whole numbers would give 0. An
        // empty chain is divided by 1.
        progress.MoveTo((float)taken / Math.Max(1, total));
        // The bar may move at once, but binding now would cut off the exit of the claimed card.
        // MoveUp calls this again when that is over.
        if (IsMovingOn)
            return;
        var deals = EndlessTreasureManager.GetVisibleDeals().FindAll(deal => deal.State != EndlessTreasureDealState.Claimed);
        foreach (var (row, slot) in slots.Index())
        {
            slot.Node.ActiveSelf = row < deals.Count;
            if (row < deals.Count)
                slot.Bind(deals[row], isLinked: row > 0);
        }

        ShowHoard(freeRows: slots.Count - deals.Count);
    }

    /// <summary>Fills the room that the last deals leave below them.</summary>
    void ShowHoard(int freeRows)
    {
        // Each refresh comes through here, so the old one goes first or they would pile up.
        hoard?.Destroy();
        if (freeRows < 1)
            return;

        // One free row gives 420 - 60 = 360, two give the limit of 560. Half of what is left over,
        // 30 or 140, goes below it and centres it in the free room.
        var size = Math.Min(freeRows * RowHeight - 60, 560);
        hoard = chain.Part("Hoard", Bottom((freeRows * RowHeight - size) / 2), (size, size));
        hoard.SendToBack();
        hoard.Sunburst(Middle(), size * 1.7f, Skin.Gold.Top.Fade(0.7f));
        hoard.Picture("UI/coins_4", Bottom(0, -size * 0.58f), size * 0.62f);
        hoard.Picture("UI/coins_3", Bottom(0, size * 0.58f), size * 0.58f);
        hoard.Picture(EndlessTreasureFeature.Picture, Bottom(), size);
    }

    void OnDealClaimed(int dealIndex)
    {
        // Slots without a deal are switched off but keep their last one, so the index alone could
        // match a card that is not shown.
        if (slots.Find(slot => slot.IsRunning && slot.DealIndex == dealIndex) is not { } claimed)
            return;
        IsMovingOn = true;
        claimed.ShowClaimedState();
        Node.Sequence().Pause(CompleteSeconds).Append(claimed.AnimateOut(FadeOutSeconds)).Then(MoveUp);
    }

    void MoveUp()
    {
        // Must come before RefreshDeals, which would otherwise leave the cards as they are.
        IsMovingOn = false;
        RefreshDeals();
        // Each remaining deal is now bound one row higher. Starting the chain a row lower puts the
        // cards where they just were, and they slide up from there.
        chain.Position = new(0, -RowHeight);
        chain.MoveYTo(0, FadeInSeconds).Ease(Ease.OutCubic);
        // The last row has had no card before, so it fades in instead of appearing at once.
        slots[^1].Fade.Alpha = 0;
        slots[^1].Fade.FadeTo(1, FadeInSeconds);
    }
}
