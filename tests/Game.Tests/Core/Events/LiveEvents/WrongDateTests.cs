/*
 * Checks that live events, the season pass and the card album neither lose nor pay anything when
 * the game starts on a wrong date between two right ones. On sets the clock and restarts the
 * stage, Play and PlayWhatWaits make gains on that date, and the Progress string is compared from
 * before and after the detour. The managers are read through static members, so an assertion sees
 * the state of the latest start. That is why nothing may be read before On has returned.
 */
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Features.Events.Cards;
using Kestrane.Game.Features.Events.Cup;
using Kestrane.Game.Features.Events.Cup.Host;
using Kestrane.Game.Features.Events.EndlessTreasure;
using Kestrane.Game.Features.Events.HiddenTreasure;
using Kestrane.Game.Features.Events.Jigsaw;
using Kestrane.Game.Features.Events.SeasonPass;
using Kestrane.Game.Features.Events.SurvivalRun;
using Kestrane.Game.Features.Events.VialSort;
using Kestrane.Game.Features.Events.VialSort.Host;

namespace Kestrane.Game.Tests.Core.Events.LiveEvents;

/// <summary>Starts with a wrong date, between others with the right one.</summary>
public class WrongDateTests
{
    static readonly DateTimeOffset tuesday = new(2026, 5, 19, 12, 0, 0, TimeSpan.Zero);
    /// <summary>
    /// Needs the field above to be initialised first, as static initialisers run in textual order.
    /// With the two swapped, tuesday would still be the year 1 and AddDays(-3) would throw.
    /// </summary>
    static readonly DateTimeOffset saturday = tuesday.AddDays(-3);

    /// <summary>What the player has in the season pass, in the album, and in the events that run that day.</summary>
    static string Progress =>
        $"coins: {CurrencyController.GetBalance()}, packs: {PackInventory.Packs.Count}; "
        + $"run: {SurvivalRunManager.EventState}, {SurvivalRunManager.CurrentLevel} won, {SurvivalRunManager.RemainingUsers} left; "
        + $"deals: {EndlessTreasureManager.EventState}, {EndlessTreasureUserData.NextDealIndex} taken; "
        + $"vials: {VialSortManager.CurrentState}, {VialSortManager.Points} points; "
        + $"pass: {BattlePassManager.CurrentState}, {BattlePassManager.TotalPoints} points, "
        + $"premium {BattlePassManager.HasPremiumPass}, claimed {string.Join(' ', BattlePassUserData.ClaimedFreeTiers)}; "
        + $"cards: {StampCollectionManager.CurrentState}, {string.Join(' ', StampCollectionUserData.CollectedCards)}; "
        + (HiddenPuzzleManager.IsEventActive
            ? $"treasure: {HiddenPuzzleManager.Picks} picks, {HiddenPuzzleManager.RevealedTileCount} tiles"
            : $"jigsaw: {JigsawPuzzleManager.PuzzlePoints} points, {JigsawPuzzleManager.PlacedPieceCount} pieces");

    [Theory]
    [InlineData(false, -7)]
    [InlineData(false, -95)]
    [InlineData(false, -9300)]
    [InlineData(false, 365)]
    [InlineData(true, -7, 7, -365, 400, 14)]
    [InlineData(true, 366, -14, 370, 730)]
    public void A_wrong_date_takes_nothing_and_pays_nothing(bool isPremium, params int[] wrongDays)
    {
        using var stage = WordStage.Start(level: 30, atHome: true);
        // Both days run on one stage, so the second pass begins with what the first has earned and
        // compares against its own snapshot.
        foreach (var day in (DateTimeOffset[])[saturday, tuesday])
        {
            On(stage, day);
            Play(stage, isPremium);
            PlayWhatWaits(stage);
            // Progress is built anew at each read, so this string keeps the values from before the
            // clock goes wrong.
            var progress = Progress;

            // Restarts once per wrong day without playing. The row 366, -14, 370, 730 thus jumps
            // ahead, back and ahead again before the date is right.
            foreach (var days in wrongDays)
                On(stage, day.AddDays(days));
            // Comes back ten minutes after the first start, so that from the right clock's view
            // hardly any time has passed.
            On(stage, day.AddMinutes(10));

            Assert.Equal(progress, Progress);
        }
    }

    [Fact]
    public void A_player_whose_clock_is_right_again_plays_at_once_and_has_what_was_bought_meanwhile()
    {
        using var stage = On(WordStage.Start(level: 30, atHome: true), tuesday);
        Play(stage, isPremium: false);
        // The premium pass is granted on the wrong date, a year ahead, and must outlive the
        // return.
        Play(On(stage, tuesday.AddDays(365)), isPremium: true);

        On(stage, tuesday.AddDays(14));
        Play(stage, isPremium: false);

        // One Play gives 35 points and three were made, so 35 and not 70 or 105 shows that a
        // single Play counts in the season running now, while the premium pass stays.
        Assert.Equal((35, true), (BattlePassManager.TotalPoints, BattlePassManager.HasPremiumPass));
        Assert.Equal(
            (AlbumState.Active, 1), (StampCollectionManager.CurrentState, HiddenPuzzleManager.RevealedTileCount));
    }

    [Fact]
    public void A_player_whose_first_date_was_far_ahead_waits_for_a_day_and_not_for_that_date()
    {
        using var stage = WordStage.Start(level: 5, atHome: true);
        // Raised after the first start at level 5, so the far date below is the first on which the
        // game starts with level 30.
        Prefs.UnlockedLevel = 30;
        Play(On(stage, tuesday.AddDays(20000)), isPremium: true);

        On(stage, tuesday);
        // Back on the right date the three count as expired, not as active until the far date.
        Assert.Equal((BattlePassState.Expired, AlbumState.Expired, HiddenEventState.Expired),
            (BattlePassManager.CurrentState, StampCollectionManager.CurrentState, HiddenPuzzleManager.CurrentState));
        // One day later they must be active again, although the far date is still some 20000 days
        // off.
        On(stage, tuesday.AddDays(1));
        Assert.Equal((BattlePassState.Active, AlbumState.Active, HiddenEventState.Active),
            (BattlePassManager.CurrentState, StampCollectionManager.CurrentState, HiddenPuzzleManager.CurrentState));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(99)]
    public void A_cup_that_a_wrong_date_has_ended_goes_on_and_pays_once(int words)
    {
        using var stage = On(WordStage.Start(level: 40, atHome: true, popups: [PopupTurn.EventResult]), tuesday).InCup();
        KestraneCupMode.OnWordsCompleted(words);
        // A year ahead the cup is over, and the wait ends when its reward is marked as claimed,
        // before the clock is set right.
        On(stage, tuesday.AddDays(365)).Until(() => CupModeUserData.RewardClaimed);

        On(stage, tuesday.AddMinutes(10));
        // Enough play to earn again after the return, so a second payment would show as a second
        // pack below.
        KestraneCupMode.OnWordsCompleted(99);
        stage.Pass(TimeSpan.FromMinutes(61)).Seconds(2);

        Assert.Equal((CupModeState.OnCooldown, true), (CupModeUserData.CurrentState, CupModeUserData.RewardClaimed));
        Assert.Equal(CardPackType.Deluxe, Assert.Single(PackInventory.Packs).packType);
    }

    /// <summary>
    /// Starts the game again on the given date and returns the same stage for chaining. The clock
    /// is set before the restart, so the start itself sees the new date, and the wait lasts until
    /// the five managers report that they are initialised.
    /// </summary>
    static Stage On(Stage stage, DateTimeOffset date)
    {
        stage.Clock.SetDate(date);
        return stage.Restart().Until(() => StampCollectionManager.IsInitialized && BattlePassManager.IsInitialized
            && HiddenPuzzleManager.IsInitialized && JigsawPuzzleManager.IsInitialized && SurvivalRunManager.IsInitialized).Seconds(1);
    }

    static void Play(Stage stage, bool isPremium)
    {
        if (isPremium)
            BattlePassManager.GrantPremiumPass();
        // Points come before the claim, as they are what opens tiers to claim.
        BattlePassManager.AddPoints(35, PointSource.Debug);
        BattlePassManager.ClaimAllAvailable();
        StampCollectionManager.OpenPack(CardPackInstance.Create(CardPackType.Basic, PackAcquisitionSource.Debug));
        HiddenPuzzleManager.TryRevealTile(3);
        stage.Place(1);
    }

    static void PlayWhatWaits(Stage stage)
    {
        EndlessTreasureOptions.IsHosted = true;
        // The test calls this once per day on the same stage, so the host is started only if the
        // manager is not up yet.
        if (!VialSortManager.IsInitialized)
            VialSortTesterHost.Start();
        stage.InRun(won: 2).Seconds(1);
        // Claims whichever deal is next, so a second pass takes the following one instead of
        // asking for the same one again.
        EndlessTreasureManager.ClaimFreeDeal(EndlessTreasureUserData.NextDealIndex);
        VialSortUserData.AddPoints(3);
    }
}
