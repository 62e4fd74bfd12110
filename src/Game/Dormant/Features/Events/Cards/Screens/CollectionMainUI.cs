/*
 * Shows the whole album as a scrolling list under a header with timer, overall progress and grand
 * prize. OnCreated builds the fixed parts once, and Refresh fills in the title, the bar and the
 * rows, at the start and after each signal from the collection. A press on a row opens a
 * CollectionSetScreen at that set's place in the album.
 */
using Kestrane.Game.Core.Events.LiveEvents;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Features.Events.Cards;
using Kestrane.Game.Features.Events.Cards.Definitions;
using Kestrane.Game.Features.Events.Cards.Host;
using Kestrane.Game.Features.Events.Cards.Screens;

namespace Kestrane.Game.Dormant.Features.Events.Cards.Screens;

/// <summary>The album as a list, a row for each set. The game uses <c>StampAlbumUI</c>.</summary>
sealed class CollectionMainUI : EventWindow
{
    ProgressBar progress = null!;
    ScrollView list = null!;

    public static string FormatRemainingTime(TimeSpan left) => EventTimerHelper.FormatTimeSpan(left, showSeconds: false);

    protected override void OnCreated()
    {
        StampCollectionBootstrap.TryInitialize();
        Build(CardLooks.Theme, "", summaryHeight: 180);
        TitleLabel.AsName();
        SeasonPicture.Show(Scenery, "header/0", Bottom(), (1080, 520));
        CardLooks.ShowFan(Crest(height: 330));
        // With no time remaining to report, the timer's text is empty.
        ShowTimer(() => StampCollectionManager.GetTimeRemaining() is { } left ? FormatRemainingTime(left) : "");
        progress = Summary.EventBar(Theme, Left(40, up: -14), 660);
        var prize = RewardHelper.ConvertRewards(CardLooks.Config.grandPrize?.GetRewards());
        Summary.RewardSummary(prize.FirstOrDefault(), Right(40, up: -14), Palette.White);
        BodyGround();
        list = Body.List(at => at.Fill(30, 10, 30, 16));
        StampCollectionManager.OnInitialized.Add(_ => Refresh(), this);
        StampCollectionManager.OnCardCollected.Add((_, _) => Refresh(), this);
        StampCollectionManager.OnSetCompleted.Add(_ => Refresh(), this);
        // The first fill does not wait for a signal: the collection may have been initialized
        // before this window subscribed.
        Refresh();
    }

    void Refresh()
    {
        TitleLabel.Text = CardLooks.Album.displayName;
        var sets = CardLooks.Album.sets;
        // The bar counts cards, not sets: those collected in each set, summed, against all cards
        // of the album.
        progress.ShowProgress(sets.Sum(StampCollectionUserData.GetCollectedCountForSet), CardLooks.Album.Cards.Count());
        // The old rows must go first, or each refresh would add a second list below them.
        list.Content.DestroyChildren();
        sets.ForEach(AddCategory);
    }

    void AddCategory(SetDefinition set) =>
        list.Content.Part(set.setId, Top(), (0, 200)).Add(new CollectionCategoryItem(set, () => OpenSet(set)));

    /// <summary>
    /// Passes the index rather than the set, because that screen pages to its neighbours by number.
    /// </summary>
    static void OpenSet(SetDefinition set) => new CollectionSetScreen(CardLooks.Album.sets.IndexOf(set)).Open();
}
