/*
 * Lists the sets of the current album under a summary with the total progress, the time left and
 * the first grand prize reward. OnCreated builds the fixed parts once and then calls Refresh,
 * which also runs whenever the pack inventory changes. Refresh throws all rows away and builds
 * them anew from the stored data, so a row holds no state of its own. A tap on a row opens the
 * screen of its set.
 */
using Kestrane.Game.Core.LiveEvents;
using Kestrane.Game.Core.LiveEvents.Screens;
using Kestrane.Game.Core.Rewards;
using Kestrane.Game.Features.Events.Cards.Definitions;
using SkiaSharp;

namespace Kestrane.Game.Features.Events.Cards.Screens.Lists;

/// <summary>The album as a list, a row for each set.</summary>
sealed class CollectionMainUI : EventWindow
{
    ProgressBar progress = null!;
    ScrollView list = null!;

    /// <summary>A reward's picture with its amount and name beside it; nothing for null.</summary>
    public static void AddReward(Node parent, RewardItemVis? reward, Place place, SKColor ink)
    {
        if (reward is null)
            return;
        var part = parent.Part("Reward", place, (300, 110));
        part.Icon(reward.Icon, Left(), 100);
        part.Heading(reward.Amount, TopRight(), 46, ink, 190);
        part.Text(reward.Label, BottomRight(), 36, ink, 190).MinSize = 18;
    }

    protected override void OnCreated()
    {
        Build(CardLooks.Theme, CardLooks.Album.displayName, headerHeight: 330, summaryHeight: 180);
        TitleLabel.AsName();
        // The timer text is empty once no remaining time is reported.
        ShowTimer(() => StampCollectionManager.GetTimeRemaining() is { } left
            ? EventTimerHelper.FormatTimeSpan(left, showSeconds: false)
            : "");
        progress = Summary.EventBar(Theme, Left(40, up: -14), 660);
        var prize = RewardHelper.ConvertRewards(CardLooks.Config.grandPrize?.GetRewards());
        AddReward(Summary, prize.FirstOrDefault(), Right(40, up: -14), Palette.White);
        list = Body.List(at => at.Fill(left: 30, right: 30));
        StampCollectionManager.OnPackInventoryChanged.Add(_ => Refresh(), this);
        Refresh();
    }

    /// <summary>
    /// The old rows must go first, since AddCategory only appends and the list would otherwise show
    /// each set twice.
    /// </summary>
    void Refresh()
    {
        var sets = CardLooks.Album.sets;
        progress.ShowProgress(sets.Sum(StampCollectionUserData.GetCollectedCountForSet), CardLooks.Album.Cards.Count());
        list.Content.DestroyChildren();
        sets.ForEach(AddCategory);
    }

    void AddCategory(SetDefinition set)
    {
        var row = list.Content.Part(set.setId, Top(), (0, 200));
        var look = row.Framed(Theme.LightPanel, Fill()).Node;
        SeasonPicture.Show(look, CardLooks.Album.CoverSpriteOf(set), Left(20), (240, 160));
        look.Heading(set.displayName, TopLeft(284, 26), 50, Theme.Ink, 400).AsName().Align = Align.Left;
        var (collected, total) = StampCollectionManager.GetSetProgress(set.setId);
        look.EventBar(Theme, BottomLeft(284, 30), 390, 60).ShowProgress(collected, total);
        AddReward(look, CardLooks.RewardsOf(set).FirstOrDefault(), Right(24), Theme.Ink);
        // An empty set gives 0 of 0, which would pass the second test alone, so the first one
        // keeps it from being ticked.
        if (total > 0 && collected >= total)
            look.Tick(TopLeft(4, 4));
        // The set screen is opened by position in the album, which is looked up at the tap and not
        // when the row is built.
        Buttons.Pressable(row, look, () => new CollectionSetScreen(CardLooks.Album.sets.IndexOf(set)).Open());
    }
}
