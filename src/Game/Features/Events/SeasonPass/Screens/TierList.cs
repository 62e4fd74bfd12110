using System.Numerics;
using Kestrane.Game.Core.LiveEvents.Screens;
using Kestrane.Game.Features.Events.SeasonPass.Host;
using Kestrane.Game.Features.Events.SeasonPass.Seasons;

namespace Kestrane.Game.Features.Events.SeasonPass.Screens;

/// <summary>
/// The ladder: a place for every tier, and the bonus bank behind them. A tier is built when it first comes near the view, and is
/// switched off while it is far from it, so a long ladder costs no more than a short one.
/// </summary>
sealed class TierList(ScrollView view, bool isHorizontal, Action onBankTap) : Component
{
    const int TiersPerFrame = 1;
    const float Lead = 16;
    const float BankLength = 620;
    const float BankWidth = 1040;

    readonly List<(Node Place, BattlePassTierDefinition Tier)> places = [];
    BattlePassSeasonDefinition? season;
    KestraneBattlePassBonusBank? bank;

    /// <summary>The lowest tier that is in sight.</summary>
    public int FirstVisibleTier => places.Find(place => view.Shows(place.Place)).Tier?.tierNumber ?? 0;

    float Step => (isHorizontal ? PremiumPassTierItem.ColumnWidth : PremiumPassTierItem.RowHeight) + PremiumPassTierItem.Spacing;

    public static TierList Build(Node parent, Place place, bool isHorizontal, Action onBankTap)
    {
        var view = parent.Part("Tiers", place).Add(new ScrollView { Horizontal = isHorizontal, Vertical = !isHorizontal });
        return view.Node.Add(new TierList(view, isHorizontal, onBankTap));
    }

    public void Refresh()
    {
        if (!ReferenceEquals(season, BattlePassManager.SeasonDefinition))
            BuildPlaces();
        foreach (var (place, _) in places)
            place.Get<PremiumPassTierItem>()?.Refresh();
        bank?.RefreshDisplay();
    }

    /// <summary>Centres the first tier with something to claim; else a bank with coins in it; else the current tier.</summary>
    public void ScrollToWhatMatters(bool glide)
    {
        var tier = BattlePassManager.GetFirstUnclaimedTier();
        var showsBank = tier < 1 && KestraneBattlePassBridge.IsSeasonCompleted() && BattlePassManager.HasClaimableBonusCoins();
        if (showsBank && bank is not null)
            view.Centre(bank.Node, glide);
        else
            ScrollTo(tier > 0 ? tier : Math.Max(1, BattlePassManager.CurrentTier), glide);
    }

    public void ScrollTo(int tier, bool glide = true)
    {
        if (places.Find(place => place.Tier.tierNumber == tier).Place is { } target)
            view.Centre(target, glide);
    }

    // Before the first picture, so that no rows are built only to be scrolled away.
    protected override void OnStart()
    {
        Refresh();
        Layout.Now();
        ScrollToWhatMatters(glide: false);
    }

    protected override void OnLateUpdate()
    {
        var built = 0;
        foreach (var (place, tier) in places)
        {
            place.ActiveSelf = IsNear(place, Step);
            if (place.ActiveSelf && place.Components.Count == 0 && built++ < TiersPerFrame)
                place.Add(new PremiumPassTierItem(tier, isHorizontal));
        }

        bank?.Node.ActiveSelf = IsNear(bank.Node, BankWidth);
    }

    bool IsNear(Node item, float length)
    {
        var distance = Vector2.Abs(Node.ToLocal(item.ToWorld(item.Middle)) - Node.Middle);
        return isHorizontal ? distance.X < Node.Width / 2 + length * 0.7f : distance.Y < Node.Height / 2 + length * 0.7f;
    }

    void BuildPlaces()
    {
        season = BattlePassManager.SeasonDefinition;
        view.Content.DestroyChildren();
        places.Clear();
        var end = Lead;
        foreach (var tier in season?.tiers ?? [])
        {
            places.Add((PlaceAt($"Tier_{tier.tierNumber}", end, Step - PremiumPassTierItem.Spacing), tier));
            end += Step;
        }

        var bankLength = BattlePassManager.Config is { enableBonusBank: true } ? isHorizontal ? BankWidth : BankLength : 0;
        bank = bankLength > 0
            ? PlaceAt("Bonus bank", end, bankLength).Add(new KestraneBattlePassBonusBank(onBankTap, isHorizontal))
            : null;
        view.Content.SizeDelta = isHorizontal ? new(end + bankLength, 0) : new(0, end + bankLength);
    }

    Node PlaceAt(string name, float start, float length) =>
        isHorizontal
            ? view.Content.Part(name, Left(start), (length, BankLength))
            : view.Content.Part(name, Top(start), (EventWindow.PaneWidth, length));
}
