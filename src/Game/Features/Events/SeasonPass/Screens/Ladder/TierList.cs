using System.Numerics;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Features.Events.SeasonPass.Host;
using Kestrane.Game.Features.Events.SeasonPass.Seasons;

namespace Kestrane.Game.Features.Events.SeasonPass.Screens.Ladder;

/// <summary>
/// The ladder: a place for every tier, and one for the panel behind them. What belongs there is built when it first comes near
/// the view, and is switched off while it is far from it, so a long ladder costs no more than a short one.
/// </summary>
sealed class TierList : Component
{
    public const float TierItemSpacing = 8;
    public const float ColumnHeight = 860;

    const float Lead = 16;
    const float EndMargin = 60;

    readonly List<(Node Place, BattlePassTierDefinition Tier)> places = [];
    ScrollView view = null!;
    BattlePassSeasonDefinition? season;
    BattlePassEnd? end;
    Node? endPlace;
    bool isWindowPainted;

    public bool IsHorizontal { get; init; }

    public required Func<BattlePassTierDefinition, BattlePassTierVis> CreateTier { get; init; }

    /// <summary>May return null, for a ladder that ends with its last tier.</summary>
    public required Func<BattlePassEnd?> CreateEnd { get; init; }

    /// <summary>The lowest tier that is in sight.</summary>
    public int FirstVisibleTier => places.Find(place => view.Shows(place.Place)).Tier?.tierNumber ?? 0;

    /// <summary>Those that have come near the view so far.</summary>
    public IEnumerable<BattlePassTierVis> BuiltTiers =>
        places.Select(place => place.Place.Get<BattlePassTierVis>()).OfType<BattlePassTierVis>();

    float TierLength => IsHorizontal ? BattlePassTierVis.ColumnWidth : PremiumPassTierItem.RowHeight;

    float EndLength => (IsHorizontal ? BattlePassEnd.Width : BattlePassEnd.Height) + EndMargin;

    public void Refresh()
    {
        if (!ReferenceEquals(season, BattlePassManager.SeasonDefinition))
            BuildTiers();
        foreach (var tier in BuiltTiers)
            tier.RefreshState();
        if (endPlace is { Components.Count: > 0 })
            end!.RefreshDisplay();
    }

    /// <summary>Centres the first tier with something to claim; else a bank with coins in it; else the current tier.</summary>
    public void ScrollToRelevantReward(bool glide)
    {
        var tier = BattlePassManager.GetFirstUnclaimedTier();
        var showsBank = tier < 1 && KestraneBattlePassBridge.IsSeasonCompleted() && BattlePassManager.HasClaimableBonusCoins();
        if (showsBank && endPlace is not null)
            view.Centre(endPlace, glide);
        else
            ScrollTo(tier > 0 ? tier : Math.Max(1, BattlePassManager.CurrentTier), glide);
    }

    public void ScrollTo(int tier, bool glide = true)
    {
        if (places.Find(place => place.Tier.tierNumber == tier).Place is { } target)
            view.Centre(target, glide);
    }

    protected override void OnCreated() =>
        view = Node.Add(new ScrollView { Horizontal = IsHorizontal, Vertical = !IsHorizontal });

    // Before the first picture, so that no tiers are built only to be scrolled away.
    protected override void OnStart()
    {
        Refresh();
        Layout.Now();
        ScrollToRelevantReward(glide: false);
    }

    protected override void OnLateUpdate()
    {
        // The window takes a frame, and each part of the ladder another.
        var mayBuild = isWindowPainted;
        isWindowPainted = true;
        foreach (var (place, tier) in places)
            Show(place, TierLength, () => CreateTier(tier));
        if (endPlace is not null)
            Show(endPlace, EndLength, () => end!);

        void Show(Node place, float length, Func<Component> create)
        {
            place.ActiveSelf = IsNear(place, length);
            if (!mayBuild || !place.ActiveSelf || place.Components.Count > 0)
                return;
            place.Add(create());
            mayBuild = false;
        }
    }

    bool IsNear(Node item, float length)
    {
        var distance = Vector2.Abs(Node.ToLocal(item.ToWorld(item.Middle)) - Node.Middle) - Node.Size / 2;
        return (IsHorizontal ? distance.X : distance.Y) < length * 0.7f;
    }

    void BuildTiers()
    {
        season = BattlePassManager.SeasonDefinition;
        view.Content.DestroyChildren();
        places.Clear();
        var length = Lead;
        foreach (var tier in season?.tiers ?? [])
        {
            places.Add((PlaceAt($"Tier_{tier.tierNumber}", length, TierLength), tier));
            length += TierLength + TierItemSpacing;
        }

        end = CreateEnd();
        endPlace = end is null ? null : PlaceAt("End", length, EndLength);
        length += end is null ? 0 : EndLength;

        view.Content.SizeDelta = IsHorizontal ? new(length, 0) : new(0, length);
        view.Scrolled = new(0, 1);
    }

    Node PlaceAt(string name, float start, float length) =>
        IsHorizontal
            ? view.Content.Part(name, Left(start), (length, ColumnHeight))
            : view.Content.Part(name, Top(start), (EventWindow.PaneWidth, length));
}
