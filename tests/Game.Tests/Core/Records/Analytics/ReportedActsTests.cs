/*
 * Plays a table of acts and compares the reports they cause, as text, with the lines written
 * beside them. An Act holds a name, a function that starts its stage, the play itself and the
 * expected lines. The test finds the act by name, starts it, notes how many reports exist, plays
 * it and puts only the newer ones into words with Tell. Helpers such as ThreeWords, WithoutHints
 * and WithoutLives prepare stages, while Win, Buy and TakeThree carry out steps that several acts
 * share.
 */
using System.Text.RegularExpressions;
using Kestrane.Game.Core.Commerce.Ads;
using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Boosters;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Player.Lives;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Features.DailyCheckIn;
using Kestrane.Game.Features.Events.Cup.Host;
using Kestrane.Game.Features.Events.HiddenTreasure;
using Kestrane.Game.Features.Events.Jigsaw;
using Kestrane.Game.Features.Events.SeasonPass;
using Kestrane.Game.Features.Events.SurvivalRun;
using Kestrane.Game.Features.Events.VialSort;
using Kestrane.Game.Features.PiggyBank;
using Kestrane.Game.Features.Rush;
using Kestrane.Game.Features.Shop;
using Kestrane.Game.Features.Story.Rooms.Screens;
using Kestrane.Game.WordGame.Board;
using Kestrane.Services;

namespace Kestrane.Game.Tests.Core.Records.Analytics;

/// <summary>
/// What the studio learns of each act: event, counter and type, the coins that came or went, the balance, and details. In the
/// story's events the number is that of the player's lives.
/// </summary>
public class ReportedActsTests
{
    /// <summary>
    /// Turns the newer interface off. The acts with it expect other reports, such as
    /// level_end_coins in place of level_end.
    /// </summary>
    const string Classic = "\"Update2026V1\": 0";

    /// <summary>
    /// A line reads as event, counter, type, change, "of" balance and details in brackets, with
    /// empty parts left out. The balance is sometimes the one before the coins and sometimes the
    /// one after: "level_end +15 of 480" is followed by 495, but "win_words_extra +1 of 481"
    /// already includes its coin. Copy what is sent when adding an act.
    /// </summary>
    static readonly Act[] acts =
    [
        new("the first level", () => WordStage.Start(), game => Win(game.Seconds(1).Press(Key.Escape).Seconds(1)),
            """
            View: game tutorial of 480 (0)
            Level Complete: game_completion tutorial of 480 (0 0_0_0_0_0)
            Search: currency_grant level_end +15 of 480 (0_1_0_0)
            View: game new_game of 495 (0)
            """),
        new("the last level of the tutorial", () => ThreeWords(19), game => Win(game),
            """
            Level Complete: game_completion new_game of 480 (0 0_0_0_0_0)
            Tutorial Complete: of 480
            Search: currency_grant pack_completion +24 of 504
            Search: currency_grant level_end +15 of 504 (0_3_0_3)
            View: game new_game of 519 (0)
            """),
        new("a level in the classic interface", () => ThreeWords(9, Classic), game => Win(game),
            """
            Level Complete: game_completion new_game of 480 (0)
            Search: currency_grant win_words_extra +1 of 481
            Search: currency_grant win_words_extra +1 of 482
            Search: currency_grant win_words_extra +1 of 483
            Search: currency_grant level_end_coins +15 of 498
            View: game new_game of 498 (0)
            """),
        new("two levels, the first with a hint", () => ThreeWords(9), game =>
        {
            // This help comes from the player's stock, so no coins go and the balance stays at
            // 480. The 1 it leaves in the first Level Complete must be back at 0 in the second.
            WordRegion.Instance.SpatulaClick();
            Win(game.Seconds(1));
            Win(game);
        },
            """
            Search: currency_sink letter_reveal of 480 (new_game -1_0_0)
            Level Complete: game_completion new_game of 480 (0 1_0_0_0_0)
            Search: currency_grant pack_completion +24 of 504
            Search: currency_grant level_end +15 of 504 (0_3_0_0)
            View: game new_game of 519 (0)
            Level Complete: game_completion new_game of 519 (0 0_0_0_0_0)
            Search: currency_grant level_end +15 of 519 (0_4_0_0)
            View: game new_game of 534 (0)
            """),
        new("today's puzzle, in two sittings", () => WordStage.Start(level: 9, atHome: true), game =>
        {
            // The first sitting finds one word and leaves. The second is reported as a loaded
            // game, without another View or daily_challenge_played.
            OpenPuzzle(game).Trace(WordRegion.Instance.Lines[0].Answer).Tap("Back").Seconds(0.5);
            OpenPuzzle(game).Solve().UntilSeen("Challenge Complete");
        },
            """
            View: game daily_challenge of 480 (0 daily_challenge20260302)
            daily_challenge_played
            Add Shipping Info: game_load daily_challenge_loaded of 480 (0 daily_challenge20260302)
            Level Complete: (0001)
            Level Complete: game_completion load_game of 480 (0 daily_challenge20260302 0_0_0_0_0)
            daily_challenge_won
            """),
        new("a past puzzle for coins",
            () => WordStage.Start(level: 9, atHome: true),
            game => game.Tap("Daily").Seconds(0.5).Tap("Day 1").Tap("Play").Seconds(1),
            """
            Search: currency_sink daily_challenge_replay_with_coins -36 of 480 (20260301)
            View: game daily_challenge of 444 (0 daily_challenge20260301)
            daily_challenge_played
            """),
        new("a rush",
            () => ThreeWords(12, Classic, PopupTurn.EventResult).UntilSeen("Rush"),
            game =>
        {
            Win(game.Seconds(0.5).Tap("Rush").Seconds(0.5).Tap("START").Seconds(0.5));
            // Today's puzzle is opened during the rush and left again. Its View carries the date,
            // and the return to the level is told as game_load with rush_new.
            OpenPuzzle(game.Seconds(0.5)).Tap("Back").UntilSeen("Level 14").Seconds(0.5);
            // Ends the run at once instead of waiting for its time to pass. The reward of 2000 is
            // paid on Collect, which takes 498 to 2498.
            RushOptions.EndRun();
            game.UntilSeen("Collect").Seconds(0.5).Tap("Collect");
        },
            """
            Join Group: rush_mode_icon_tap of 480 (rush_mode)
            Level Complete: game_completion rush_new of 480 (0)
            Search: currency_grant win_words_extra +1 of 481
            Search: currency_grant win_words_extra +1 of 482
            Search: currency_grant win_words_extra +1 of 483
            Search: currency_grant level_end_coins +15 of 498
            View: game rush_new of 498 (0)
            View: game rush_new of 498 (0 daily_challenge20260302)
            daily_challenge_played
            Add Shipping Info: game_load of 498 (0 rush_new)
            Join Group: rush_mode_history of 498 (rush_mode 3_1 12_13)
            Search: currency_grant level_end_coins +2000 of 2498
            """),
        new("three hints in the classic interface for the coins of two",
            () => WordStage.Start(level: 9, configuration: Classic),
            _ => TakeThree(WordRegion.Instance.HintClick),
            """
            Search: currency_sink hint -240 of 460 (new_game)
            Registration Complete: pinch hint_bought of 460
            Search: currency_sink hint -240 of 220 (new_game)
            Registration Complete: pinch hint_bought of 220
            Registration Complete: pinch hint_not_enough_coins of 220 (new_game)
            """),
        new("three hints for the coins of two", WithoutHints, _ => TakeThree(WordRegion.Instance.SpatulaClick),
            """
            Search: currency_sink letter_reveal -240 of 460 (new_game 0_3_3)
            Search: currency_sink letter_reveal -240 of 220 (new_game 0_3_3)
            Registration Complete: pinch letter_reveal of 220 (new_game)
            """),
        new("a pack of coins", () => WordStage.Start(level: 12), game => Buy(game, "word.shop.coins.01.199"),
            """
            Search: currency_grant iap_coin_grant +240 of 720
            """),
        new("a bundle", () => WordStage.Start(level: 12), game => Buy(game, ShopConfig.Starter.ProductId),
            """
            Search: currency_grant buy_iap_consumable +1200 of 480 (word.starter.pack.01.199 new_game 9_9_9)
            """),
        new("the piggy bank, filled and bought", () => WordStage.Start(level: 12), game =>
        {
            (PiggyBankPrefs.IsUnlocked, PiggyBankPrefs.Balance) = (true, 3500);
            // 3500 and 240 would make 3740, but the bank stops at 3600. That is the amount
            // reported as full and later paid out.
            PiggyBankManager.Deposit(240);
            Buy(game, PiggyBankManager.DEFAULT_SKU);
        },
            """
            Search: piggy_bank_full of 3600
            Search: currency_grant piggy_bank_iap +3600 of 480
            """),
        new("a VIP's first bonus", () => WordStage.Start(level: 12), game => Buy(game, ShopConfig.Vip.ProductId),
            """
            Search: currency_grant subscription_perks +400 of 480 (0_2_0)
            """),
        new("a tier of the season pass", () => PassStage.Start(points: 10), _ => BattlePassManager.ClaimFreeReward(1),
            """
            Search: currency_grant battle_pass +60 of 480 (2_1_False 0_0_0)
            """),
        new("the third day's check-in in the second round", () => WordStage.Start(level: 12), _ =>
        {
            // The wait between check-ins is lifted so that the claim below can be made at once.
            DailyCheckInOptions.ResetDailyCheckInCooldown();
            (DailyCheckInManager.CurrentDay, DailyCheckInManager.CurrentRound) = (3, 2);
            DailyCheckInManager.ClaimReward();
        },
            """
            Search: currency_grant daily_check_in +240 of 720 (3 2 0_0_0_0_0)
            """),
        new("a won cup", () => EventStage.Start(level: 35).InCup(), game =>
        {
            KestraneCupMode.OnWordsCompleted(1000);
            // The cup is ended by hand after the 1000 words are counted; the reward is reported by
            // the time its popup shows.
            KestraneCupMode.ForceEndCurrentCupForDebug();
            game.UntilSeen("Cup Reward!");
        },
            """
            Join Group: event_summary cup_mode_end of 480 (1_1000_1000)
            Search: currency_grant cup_mode +1 of 480 (1_1000_1000 deluxe_pack:1)
            """),
        new("a won survival run", () => EventStage.Start(level: 16), _ => SurvivalRunOptions.WinRun(),
            """
            Join Group: event_summary durova_zoder_start of 480 (0_7_100)
            Search: currency_grant durova_zoder_completed +2500 of 480 (7_7_4_100_0 2500)
            Join Group: event_summary durova_zoder_end of 2980 (7_7_4_100_0 success)
            """),
        new("a stage of the hidden treasure",
            () => TreasureStage.Start(stageNumber: 5),
            _ => HiddenPuzzleManager.ClaimStageRewardAndAdvance(5, () => { }),
            """
            Search: currency_grant hidden_door_completed +480 of 480 (5_36_4_0 0_0_0_0_0_0 0)
            """),
        new("a week after the hidden treasure", () => TreasureStage.Start(stageNumber: 5), game =>
        {
            game.Clock.Advance(TimeSpan.FromDays(7));
            // Moving the clock reports nothing by itself. The manager has to look at the schedule
            // to find that the event is over.
            HiddenPuzzleManager.FollowSchedule();
        },
            """
            Join Group: event_summary hidden_puzzle of 480 (kestrane-hidden-puzzle-2026-03-02 2_0_0)
            """),
        new("a week after the jigsaw", () => JigsawStage.Start(points: 9).Place(5), game =>
        {
            game.Clock.Advance(TimeSpan.FromDays(7));
            // The value is not needed, but reading it closes the ended jigsaw and begins the next,
            // dated seven days later. The free piece belongs to that new one.
            _ = JigsawPuzzleManager.CurrentState;
        },
            """
            Join Group: event_summary puzzle of 480 (kestrane-jigsaw-2026-04-17 10_5_0)
            Search: currency_grant puzzle_free_piece of 480 (emma-discovers-letters_kestrane-jigsaw-2026-04-24 0_0_0_1_0)
            """),
        new("a week after vial sort", () => VialSortStage.Start(stage: 2, points: 9), game =>
        {
            game.Clock.Advance(TimeSpan.FromDays(7));
            // The call reports the end of the saved event. What it hands back does not matter
            // here.
            VialSortManager.TryHandleEndedSavedEvent(out _);
        },
            """
            Join Group: event_summary vial_sort_end of 480 (vial_sort_#_False_0)
            """),
        new("the story's beginning and a renovation", () => StoryStage.AtHome(stars: 3), game =>
            game.EnterStory().SkipEpisodes().Tap("Area").Seconds(0.7).Tap("RenovateButton").Seconds(1),
            """
            Achievement: story skip +5 of 480 (1_1 0_0_0)
            Search: currency_sink area_upgrade +5 of 480 (1 1_1 0_-1_0)
            """),
        new("a renovation without stars",
            () => StoryStage.Start(),
            game => game.Tap("Area").Seconds(0.5).Tap("RenovateButton").Seconds(0.5),
            """
            Registration Complete: renovate +5 of 480 (1_1 0_-1_0)
            """),
        new("a level without lives, and their refill", WithoutLives, game =>
        {
            // With no lives left the level does not start, and the attempt is reported as a pinch
            // with the 1000 coins still there.
            RoomUI.Instance!.LoadCurrentLevel();
            // The refill takes 900 of the 1000 coins and brings back five lives. It gives two
            // reports, one for the coins and one for the lives.
            game.Seconds(0.5).Tap("REFILL");
        },
            """
            Registration Complete: start_game of 1000 (0_0_0)
            Search: currency_sink hint -900 of 100 (new_game)
            Search: currency_grant buy_heart +5 of 100 (1_1 0_0_5)
            """),
        new("coins of the story's shop", () => StoryStage.Start(), game =>
            game.Tap("CoinsContainer").Seconds(0.5).Tap("POPULAR").Seconds(0.5).Tap("Take").Seconds(1),
            """
            Search: currency_grant buy_coins +5 of 5480 (1_1 5000_0_0)
            """),
        new("coins for an ad",
            () => WordStage.StartWithAds(level: 30).Until(() => GameAdManager.Instance.IsRewardedLoaded),
            game =>
        {
            DialogController.Instance.ShowDialog(DialogType.RewardedVideo);
            // The reward comes after the ad has been watched, so the wait is for its message and
            // not for a fixed time. The 510 already includes the 30 coins.
            game.Seconds(1).Tap("Watch").UntilSeen("Reward received!");
        },
            """
            Add to Cart: rewarded_ad_status rewarded (House filled)
            ad_impression
            Search: currency_grant rewarded_video +30 of 510
            """),
    ];

    /// <summary>
    /// Only the names go to the test runner, as the delegates in an act are not data it could write
    /// down. The test looks the act up again.
    /// </summary>
    public static TheoryData<string> Names => [.. acts.Select(act => act.Name)];

    [Theory]
    [MemberData(nameof(Names))]
    public void Every_act_is_reported_once_with_its_coins(string name)
    {
        // Names have to be unique in the table: Single throws on a second match.
        var act = acts.Single(act => act.Name == name);
        using var game = act.Start();
        QVGameManager.Instance.Configuration.Set(nameof(QVGameManager.LevelRewardMean), 1000); // Every level pays the most.
        // Counted after the start, so what the stage or its preparation reports is not part of the
        // act. Skipping by count needs the earlier records to remain in Recent while the act is
        // played.
        var before = Reports.Count;
        act.Play(game);
        // Comparing one joined text makes a missing, additional, changed or reordered report fail
        // alike.
        Assert.Equal(act.Reports, string.Join('\n', Reports.Skip(before).Select(Tell)));
    }

    /// <summary>
    /// An event is recorded for several services, so only the journal's record is taken and it
    /// counts once. The ad impression is let in by name, whichever service it went to. The list is
    /// built anew at each reading.
    /// </summary>
    static List<ServiceRecord> Reports =>
        [.. ServiceRecords.Recent.Where(sent => sent.Service == EventJournal.Service || sent.Name == "ad_impression")];

    /// <summary>
    /// Writes a record as one line of the table. Fields without a value vanish, details that start
    /// with "2L_" are dropped, and runs of twelve or more digits become "#". A date such as
    /// 20260302 has eight digits and stays.
    /// </summary>
    static string Tell(ServiceRecord sent)
    {
        // The format gives a gain its plus sign, so 15 reads "+15" and -36 reads "-36". Zero would
        // read "+0", while a field that is missing or not an int leaves nothing.
        var change = sent.Field("grantBalance") is int amount ? $"{amount:+0;-0}" : "";
        var balance = sent.Field("currentBalance") is int coins ? $"of {coins}" : "";

        // The guesses of a level are long, and the id of a tester's event is a moment.
        var details = new[] { "type_2", "game_mode", "game_mode_2", "end_state", "boss_info", "daily_challenge" }
            .Select(field => $"{sent.Field(field)}")
            .Where(text => text.Length > 0 && !text.StartsWith("2L_"))
            .Select(text => Regex.Replace(text, @"\d{12,}", "#"));
        string[] parts =
            [$"{sent.Field("counter")}", $"{sent.Field("type")}", change, balance, $"({string.Join(' ', details)})"];
        // Without details the brackets are left as "()" and are filtered out too. Trimming the end
        // then turns "daily_challenge_won: " into the bare name.
        return $"{sent.Name}: {string.Join(' ', parts.Where(part => part is not ("" or "()")))}".TrimEnd(' ', ':');
    }

    /// <summary>
    /// The board always has the words tea, eat and team, whatever the level. That is why a win in
    /// the classic interface reports three separate coins.
    /// </summary>
    static Stage ThreeWords(int level, string configuration = "", params PopupTurn[] popups) =>
        WordStage.Start(level, "team", "tea|eat|team|", configuration: configuration, popups: popups);

    static void Win(Stage game)
    {
        // UnlockedLevel counts from zero and the label from one: at 9 the player is on "Level 10"
        // and the next is "Level 11". It is read before solving, because the win moves it on.
        var next = $"Level {Prefs.UnlockedLevel + 2}";
        // Returns only when the next level is on the screen, since its View belongs to the
        // expected reports.
        game.Solve().UntilSeen("Next").Seconds(1).Tap("Next").UntilSeen(next).Frames();
    }

    /// <summary>
    /// Play is looked for within the calendar, so that a control of the same name elsewhere is not
    /// tapped. The title of the puzzle shows that the board has opened.
    /// </summary>
    static Stage OpenPuzzle(Stage game) =>
        game.Tap("Daily").Seconds(0.5).Tap(Find.Named("CalendarScreen")!.Child("Play")!).UntilSeen("Daily \n Challenge")
            .Seconds(0.5);

    static void Buy(Stage game, string product)
    {
        // The purchase goes to the store directly, without opening the shop. The reward then has
        // to offer Take, or the act fails there.
        Store.Buy(product);
        game.Seconds(0.5).Tap("Take").Seconds(1);
    }

    static void TakeThree(Action help)
    {
        // 700 coins pay for two helps at 240, leaving 460 and then 220. The third cannot be paid
        // and must be reported as a pinch, with the balance unchanged.
        CurrencyController.SetBalance(700);
        3.Times(help);
    }

    static Stage WithoutHints()
    {
        var game = WordStage.Start(level: 9);
        // With an empty stock the first reveal already costs coins. A new player's stock would pay
        // for it, as in the act with one hint.
        BoosterPrefs.SetBoosterInventory(BoosterType.Spatula, 0);
        return game;
    }

    static Stage WithoutLives()
    {
        var game = StoryStage.Start();
        // Uses up the five lives one by one. This happens while the stage is prepared, so the
        // reports of the act do not include it.
        5.Times(() => LifeManager.Instance.UseLife());
        // The usual 480 coins would not cover the refill of 900.
        CurrencyController.SetBalance(1000);
        return game;
    }

    /// <summary>
    /// Start is a function and not a stage, so building the table starts no game: a stage exists
    /// only while its own test runs.
    /// </summary>
    sealed record Act(string Name, Func<Stage> Start, Action<Stage> Play, string Reports);
}
