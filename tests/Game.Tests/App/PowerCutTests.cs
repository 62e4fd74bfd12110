/*
 * Plays each way of earning or spending once while the disk is recorded, then starts a game from
 * every recorded state and plays the same act again. An act gives a start, a repeatable Take and,
 * for some, a Next that opens a later period. CutAtEveryWrite compares Owned, a line of text with
 * the player's goods, after each cut with that of the undisturbed game. It also compares the
 * changes in Wealth between two periods. The helpers at the end prepare the starts, and several of
 * them serve a Next as well. Owned, Wealth and many acts read static managers, so they speak of
 * whichever game is current.
 */
using Kestrane.Game.Core.Commerce.Ads;
using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Boosters;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Player.Lives;
using Kestrane.Game.Core.Player.Powerups;
using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Features.DailyChallenge;
using Kestrane.Game.Features.DailyCheckIn;
using Kestrane.Game.Features.Events.Cards;
using Kestrane.Game.Features.Events.Cards.Definitions;
using Kestrane.Game.Features.Events.Cards.Testers;
using Kestrane.Game.Features.Events.Cup;
using Kestrane.Game.Features.Events.Cup.Host;
using Kestrane.Game.Features.Events.EndlessTreasure;
using Kestrane.Game.Features.Events.HiddenTreasure;
using Kestrane.Game.Features.Events.Jigsaw;
using Kestrane.Game.Features.Events.Jigsaw.Host;
using Kestrane.Game.Features.Events.SeasonPass;
using Kestrane.Game.Features.Events.SurvivalRun;
using Kestrane.Game.Features.Events.VialSort;
using Kestrane.Game.Features.PiggyBank;
using Kestrane.Game.Features.Rush;
using Kestrane.Game.Features.Shop;
using Kestrane.Game.Features.Story;
using Kestrane.Game.Features.Story.Rooms;
using Kestrane.Game.Features.Story.Shell.Levels;
using Kestrane.Game.Features.Story.Shell.Screens;
using Kestrane.Game.Features.Story.Shell.Tutorial;
using Kestrane.Game.WordGame;
using Kestrane.Game.WordGame.Board;
using Kestrane.Game.WordGame.ExtraWords;
using Kestrane.Game.WordGame.Help;
using Kestrane.Services.Purchases;

namespace Kestrane.Game.Tests.App;

/// <summary>Cuts the power at every write of whatever pays the player or is paid for.</summary>
public class PowerCutTests
{
    // Each act takes what is offered, and does nothing when it was taken before.
    static readonly Act[] acts =
    [
        new("a won level", () => WordStage.Start(level: 9), game =>
        {
            // A saved win has moved the unlocked level past 9, and then only a waiting Next is
            // tapped. The label is one above the stored number, so the button reads Level 11 once
            // 9 is won.
            if (Prefs.UnlockedLevel == 9)
                game.Solve().UntilSeen("Next").Seconds(1);
            if (game.Sees("Next"))
                game.Tap("Next").UntilSeen("Level 11");
        }),
        new("a level of the story", () => StoryStage.Start(level: 9).StartLevel(), game =>
        {
            // No stars means that the win was not saved. A restarted game may stand on the home
            // screen, in the story or in the level itself, so each step below runs only where it
            // applies and leads on to the following one.
            if (LevelProgressManager.Instance.GetLevelStars(9) == 0)
            {
                if (MainController.Instance.IsOnHomeScreen)
                    game.UntilSeen("Story").Seconds(0.5).Tap("Story").Seconds(4);
                if (Scenes.Active.Name == StoryScene.Name)
                    game.SkipEpisodes().StartLevel();
                game.Seconds(1).Solve().UntilSeen("Next").Seconds(1).Tap("Next").UntilScene(StoryScene.Name);
            }
            // A win saved before the cut skips the block above, which leaves the game outside the
            // story. Both ways end in the same scene before the goods are compared.
            if (Scenes.Active.Name != StoryScene.Name)
                game.EnterStory();
            game.SkipEpisodes();
        }),
        new("a Head Start", () => StoryStage.Start(level: 9), game =>
        {
            // Revealed letters show that the Head Start was already used on this level, so another
            // must not be spent.
            if (HasLetters)
                return;
            if (Scenes.Active.Name != StoryScene.Name)
                game.EnterStory();
            game.SkipEpisodes().Tap("Play").Seconds(0.5);
            // The choice may have outlived the restart, so the booster is tapped only while it is
            // unselected.
            if (!PreGameBoosterApplier.IsSelected(PowerupType.HeadStart))
                game.Tap("Head Start");
            game.Tap("StartLevel").UntilScene(SceneNames.Game);
        }),
        new("a month's tenth puzzle", TenthPuzzle, game =>
        {
            // The medal of today is 0 until the puzzle is won, so a win that was saved is not
            // played for again.
            if (CalendarIOManager.GetDayMedal(DailyChallengeController.Today) == 0)
                DailyChallenge.Instance.OnButtonClick();
            if (game.Seconds(1).Sees("Play"))
                game.Tap("Play").Seconds(1).Solve().UntilSeen("Challenge Complete");
        })
        {
            Next = game =>
            {
                // Thirty days lead into another month, where nine days are again set as won. The
                // puzzle that Take then solves is once more the tenth.
                RestartAfter(game, days: 30);
                DailyChallengeOptions.DaysWon = 9;
            },
        },
        new("a past day's puzzle", () => WordStage.Start(level: 12), game =>
        {
            // Yesterday is the day tapped below as Day 1, which holds because the test clock
            // starts on the second of a month.
            if (CalendarIOManager.GetDayMedal(DailyChallengeController.Today.AddDays(-1)) > 0)
                return;
            DailyChallenge.Instance.OnButtonClick();
            // The button depends on whether the cut left a begun puzzle behind, so either label is
            // accepted.
            game.Seconds(0.5).Tap("Day 1").Tap(game.Sees("Continue") ? "Continue" : "Play").Seconds(1).Solve()
                .UntilSeen("Challenge Complete");
        }),
        new("a full jar of extra words", FullJar, _ => ExtraWordGift.Claim()),
        new("a hint for coins", () => WithBoosters(0), _ => OnFreshBoard(WordRegion.Instance.SpatulaClick)),
        new("a hint of the stock", () => WithBoosters(4), _ => OnFreshBoard(WordRegion.Instance.SpatulaClick)),
        new("a wand for coins", () => WithBoosters(0), _ => OnFreshBoard(WordRegion.Instance.WandClick)),
        new("a hand for coins", () => WithBoosters(0), game =>
        {
            // The hand needs a cell to be chosen and confirmed, which takes game time, so it
            // checks for letters itself instead of going through OnFreshBoard.
            if (HasLetters)
                return;
            WordRegion.Instance.HandClick();
            game.Seconds(0.5).Tap(WordRegion.Instance.Lines[0].GetCellAt(1)!.Node).Tap("Reveal");
        }),
        new("coins from a message", WithMessage, game =>
        {
            game.Seconds(2);
            // A grant above zero has been received but not yet claimed. Owned prints it beside the
            // balance, so coins that move from one to the other without loss still give a
            // different text until they are claimed.
            if (QVGameManager.Instance.PushNotifGrant > 0)
                DialogController.Instance.ShowDialog(DialogType.ClaimMessage);
            game.Seconds(0.5);
            if (game.Sees("Claim"))
                game.Tap("Claim");
        }),
        new("coins for an ad", () => WordStage.StartWithAds(level: 30), game =>
        {
            // A balance above the default shows that the ad has paid, so a second one is not
            // watched.
            if (CurrencyController.GetBalance() > CurrencyController.DEFAULT_CURRENCY)
                return;
            game.Until(() => GameAdManager.Instance.IsRewardedLoaded);
            DialogController.Instance.ShowDialog(DialogType.RewardedVideo);
            game.Seconds(1).Tap("Watch").UntilSeen("Reward received!").Tap("Close ad");
        }),
        new("a purchase", () => WordStage.Start(level: 12), game =>
        {
            // A receipt means that the store has taken the order. Ordering again would pay twice,
            // so after such a cut the act does nothing and missing coins have to come from the
            // game's own startup.
            if (StoreService.Receipts.Count == 0)
                Buy(game, () => Store.Buy("word.shop.coins.01.199"));
        }),
        new("the piggy bank", FullBank, game =>
        {
            // Both conditions are needed: an emptied bank has been paid out, and a receipt with a
            // full bank is a purchase that the game must finish by itself.
            if (PiggyBankPrefs.Balance > 0 && StoreService.Receipts.Count == 0)
                Buy(game, () => Store.Buy(PiggyBankManager.DEFAULT_SKU));
        }),
        new("a day's bonus of a VIP", VipOfYesterday, _ => ShopManager2026.TryGrantDailyBonus())
        { Next = game => game.Clock.Advance(TimeSpan.FromDays(1)) },
        new("the daily reward", CheckIn, _ =>
        {
            DailyCheckInManager.Initialize();
            // Nothing here checks for an earlier claim. The repeated call tests that the manager
            // itself refuses a second reward on the same day.
            DailyCheckInManager.ClaimReward();
        })
        {
            Next = game =>
            {
                // Take has claimed the first day, so the loop claims the others, one a day. With
                // seven days it runs six times, and the advance after it makes the first reward
                // due again, which pays the same as before.
                for (var day = 1; day < DailyCheckInManager.TotalDays; day++)
                {
                    game.Clock.Advance(TimeSpan.FromDays(1));
                    DailyCheckInManager.ClaimReward();
                }
                game.Clock.Advance(TimeSpan.FromDays(1));
            },
        },
        new("a tier of the season pass", () => PassStage.Start(points: 100), game =>
        {
            // The act also runs just after a restart, when the pass may not have loaded yet.
            game.Until(() => BattlePassManager.IsInitialized);
            BattlePassManager.ClaimFreeReward(1);
        })
        { Next = _ => NextSeason(points: 100) },
        new("the bank of the season pass", FullPassBank, game =>
        {
            game.Until(() => BattlePassManager.IsInitialized);
            BattlePassManager.ClaimBonusCoins();
        })
        {
            Next = _ =>
            {
                // The season has to change first, so that the premium pass and the points count
                // for the new one. The points match those of FullPassBank, which makes the two
                // payments comparable.
                NextSeason(points: 870);
                BattlePassManager.GrantPremiumPass();
                BattlePassManager.AddPoints(58, PointSource.Debug);
            },
        },
        new("a card pack", PackToOpen, OpenPacks),
        new("the last card of the album", AlmostFullAlbum, OpenPacks)
        {
            Next = game =>
            {
                // FillAlbum reads the album's definition, so the collection has to be initialized
                // again after the restart.
                RestartAfter(game, days: 365).Until(() => StampCollectionManager.IsInitialized);
                FillAlbum();
            },
        },
        new("a chest for card stars", SparksToSpend, game =>
        {
            game.Until(() => StampCollectionManager.IsInitialized);
            // Card stars already spent mean that the chest was bought. Its packs may still be
            // unopened after a cut, so OpenPacks runs in either case.
            if (StampCollectionUserData.TotalSparksSpent == 0)
                StampCollectionManager.OpenDuplicatesChest(DuplicatesStoreChestTier.Bronze);
            OpenPacks(game.Seconds(3));
        }),
        new("a stage of the jigsaw", () => JigsawStage.Start(points: 9).Place(8), game =>
        {
            game.Until(() => JigsawPuzzleManager.IsInitialized);
            // Only missing pieces are placed. The start has 8, so one is added; a cut after the
            // ninth was saved leaves 9 - 9 = 0 to place. In a later stage nothing is placed, and
            // the claim for stage 1 must pay nothing more.
            if (JigsawPuzzleManager.CurrentStageNumber == 1)
                game.Place(9 - JigsawPuzzleManager.PlacedPieceCount);
            JigsawPuzzleManager.ClaimStageRewardAndAdvance(1, null);
        })
        {
            Next = game =>
            {
                game.Pass(TimeSpan.FromDays(7));
                KestraneJigsawEvent.GrantPoints(9);
            },
        },
        new("a stage of the hidden treasure", () => TreasureStage.Start(stageNumber: 5), game =>
        {
            game.Until(() => HiddenPuzzleManager.IsInitialized);
            // The stage number is fixed at 5, so a repeated claim still names the stage that was
            // paid and must not pay the one after it.
            HiddenPuzzleManager.ClaimStageRewardAndAdvance(5, () => { });
        })
        {
            Next = game =>
            {
                // The skip to stage 5 needs the manager of the new period, so it waits until that
                // is initialized.
                RestartAfter(game, days: 7).Until(() => HiddenPuzzleManager.IsInitialized);
                TreasureStage.SkipTo(5);
            },
        },
        new("a stage of vial sort", () => VialSortStage.Start(), game =>
        {
            game.Until(() => VialSortManager.IsInitialized);
            VialSortManager.EvaluateAttempt(VialSortManager.GetCorrectOrder());
        }),
        new("a free treasure", FreeTreasure, game =>
        {
            game.Until(() => EndlessTreasureManager.IsInitialized);
            EndlessTreasureManager.ClaimFreeDeal(0);
        }),
        new("a cup", WonCup, _ => CupModeUserData.GrantPrize()) { Next = game => WinCup(game.Pass(TimeSpan.FromDays(7))) },
        new("a survival run", () => EventStage.Start(level: 16), _ =>
        {
            // A granted reward must not lead to another won run. Finalizing is repeated
            // regardless, to finish a win that was cut off halfway.
            if (!SurvivalRunUserData.RewardGranted)
                SurvivalRunOptions.WinRun();
            SurvivalRunManager.FinalizeWin();
        })
        { Next = game => game.AdvanceTo(DayOfWeek.Friday, TimeSpan.FromHours(12)) },
        new("a rush", FinishedRush, game =>
        {
            // Collect is offered only while a result waits, so a rush that was already collected
            // is left alone.
            if (game.Seconds(2).Sees("Collect"))
                game.Tap("Collect");
        })
        {
            // BegunRush starts with the same value; it is repeated because CutAtEveryWrite
            // configures the game again after the start.
            Configuration = "\"Update2026V1\": 0",
            Next = game =>
            {
                game.Pass(TimeSpan.FromDays(1));
                BeginRush();
                RushOptions.EndRun();
            },
        },
        new("a rush that the new interface ends", BegunRush, game => game.Restart().UntilStage(LoadingStage.EndOfStartup))
        { Configuration = "\"Update2026V1\": 1" },
        new("a refill of lives", WithoutLives, game =>
        {
            // Any life left means that the refill has been paid for, as the start uses them up.
            if (LifeManager.Instance.HasLives)
                return;
            new NoLivesPopup().Open();
            game.Seconds(0.5).Tap("REFILL");
        }),
        new("three hints of the story", () => WithBoosters(3), _ =>
        {
            // A balance of exactly 3 is that of the start. A purchase changes it, so a replay does
            // not buy again.
            if (HintUndoBalanceManager.Instance.HintBalance == 3)
                HintUndoBalanceManager.Instance.PurchaseHints();
        }),
        new("the first renovation", FirstRenovation, game =>
        {
            if (!IsDone(Foyer.tasks[0]))
                game.EnterStory().SkipEpisodes().Tap("Area").UntilSeen("Tap here to renovate!").Tap("RenovateButton");
        }),
        new("a finished room", () => StoryStage.AtHome(stars: 9, tasksDone: 4), _ =>
        {
            // Four tasks are done at the start, and the last one finishes the room. Neither call
            // is guarded here: a replay buys the same task and runs the same rewards, and both
            // must add nothing the second time.
            RoomManager.Instance.BuyTask(Foyer, Foyer.tasks[^1]);
            MainController.Instance.Run(AreaRewards.ShowAreaRewards(Foyer));
        }),
    ];

    /// <summary>
    /// The theory passes names and looks the act up with Single, so two acts of one name would make
    /// the test throw.
    /// </summary>
    public static TheoryData<string> Names => [.. acts.Select(act => act.Name)];

    static RoomData Foyer => RoomManager.Instance.GetRoomData("foyer")!;

    /// <summary>
    /// A fresh board has no revealed cells, so this serves the acts as the sign that a hint, wand,
    /// hand or Head Start has already worked.
    /// </summary>
    static bool HasLetters => HintSaveManager.GetAllRevealedCells().Count > 0;

    /// <summary>All that the player owns and could lose.</summary>
    static string Owned => string.Join(", ",
        $"level {Prefs.UnlockedLevel}",
        $"coins {CurrencyController.GetBalance()} + {QVGameManager.Instance.PushNotifGrant}",
        $"boosters {string.Join('/', Enum.GetValues<BoosterType>().Select(BoosterPrefs.GetBoosterInventory))}",
        $"letters {HintSaveManager.GetAllRevealedCells().Sum(word => word.Value.Count)}",
        $"hints of the story {HintUndoBalanceManager.Instance.HintBalance}",
        $"head starts {HintUndoBalanceManager.Instance.GetBalance(PowerupType.HeadStart)}",
        $"bank {PiggyBankPrefs.Balance}",
        $"stars {StarManager.Instance.Stars}",
        $"tasks {Foyer.tasks.Count(IsDone)}, first {TutorialProgress.HasDoneFirstTask()}",
        $"lives {LifeManager.Instance.Lives}",
        $"medals {CalendarIOManager.GetCompletedDays(3, 2026)}",
        $"packs {PackInventory.Packs.Count(pack => !pack.isOpened)}",
        $"cards {StampCollectionUserData.CollectedCards.Count + StampCollectionUserData.DuplicateCounts.Sum(card => card.Value)}",
        $"card stars spent {StampCollectionUserData.TotalSparksSpent}");

    /// <summary>What the acts that a next period repeats pay.</summary>
    static int[] Wealth =>
    [
        CurrencyController.GetBalance(),
        PackInventory.Packs.Count,
        .. Enum.GetValues<BoosterType>().Select(BoosterPrefs.GetBoosterInventory),
    ];

    static bool IsDone(TaskData task) => RoomManager.IsTaskCompleted("foyer", task.taskId);

    [Theory]
    [MemberData(nameof(Names))]
    public void Nothing_is_lost_or_paid_twice_even_when_the_power_fails_and_the_next_period_pays_as_much(string name) =>
        CutAtEveryWrite(acts.Single(act => act.Name == name));

    /// <summary>
    /// Needs an act whose Play changes Owned the first time and leaves it alone afterwards. The
    /// order matters: the recorded run gives the expected goods, the cuts are measured against
    /// them, and the next period starts from the undisturbed game.
    /// </summary>
    internal static void CutAtEveryWrite(Act act)
    {
        using var undisturbed = act.Start();

        // Otherwise a level that is won again may pay another sum.
        undisturbed.Configure($"\"levelRewardMean\": 1000, {act.Configuration}");
        QVGameManager.Instance.Configuration.Set(nameof(QVGameManager.LevelRewardMean), 1000);
        // Writes still pending from the start go to disk before the recording. Otherwise the first
        // snapshots could lack the very goods that the act begins with.
        SaveTransaction.Flush();
        var before = Owned;
        IReadOnlyList<FolderSnapshot> disks = [];
        // One run gives both results: Record hands out the state of the disk at the writes, while
        // Pay measures the change in wealth around it.
        var paid = Pay(undisturbed, game => disks = game.Record(act.Play));
        var expected = Owned;
        // An act that changed nothing would pass each later comparison without proving anything.
        Assert.NotEqual(before, expected);
        // Playing again without a cut has to be harmless, because a start from the last snapshots
        // repeats an act that is already complete.
        act.Play(undisturbed);
        Assert.Equal(expected, Owned);

        // Each cut writes to its own slot, so the parallel games need no lock and the index still
        // tells which write was the last.
        var found = new string[disks.Count];
        undisturbed.Expect("does not exist"); // The index of a new save file is written before it.
        Parallel.For(0, disks.Count, cut =>
        {
            using var game = undisturbed.StartFrom(disks[cut]);
            // Startup has to end first, since that is where the game can complete what the cut
            // interrupted. Only then does the act look at what is left to do.
            game.UntilStage(LoadingStage.EndOfStartup).Seconds(1);
            act.Play(game);
            // Read inside the loop, while the game of this cut is the current one for the static
            // managers.
            found[cut] = Owned;
        });
        // Cuts with the same wrong result share a line: if snapshots 3 and 4 both lose the coins,
        // their goods are printed once, followed by "after writes 3,4". The numbers count from
        // zero.
        var faults = from cut in found.Index()
                     where cut.Item != expected
                     group cut.Index by cut.Item into cuts
                     select $"{cuts.Key} after writes {string.Join(',', cuts)}";
        Assert.True(found.All(owned => owned == expected), $"undisturbed: {expected}\n{string.Join('\n', faults)}");
        if (act.Next is null)
            return;

        // Without a gain, two periods that both paid nothing would compare as equal.
        Assert.Contains(paid, amount => amount > 0);
        // Other games were started meanwhile, so the undisturbed one is made current again before
        // static managers are used.
        undisturbed.Game.Enter();
        act.Next(undisturbed);
        // Changes are compared and not totals, because the first payment is still in the purse.
        Assert.Equal(paid, Pay(undisturbed, act.Play));
    }

    [Fact]
    public void An_ad_has_paid_when_it_says_so()
    {
        using var game = WordStage.StartWithAds(level: 30, wins: 30);
        // With no spatula in stock the hint is offered for an ad.
        BoosterPrefs.SetBoosterInventory(BoosterType.Spatula, 0);
        // The game is killed as soon as the message shows, with no time for a later write, so the
        // letters found after it comes back must have been saved before.
        game.UntilSeen("Hint for an ad").Tap("Hint for an ad").UntilSeen("Reward received!").Kill().UntilSeen("Level 31");
        Assert.True(HasLetters);
    }

    /// <summary>What an act adds to the player's wealth.</summary>
    static int[] Pay(Stage game, Action<Stage> act)
    {
        // Wealth keeps its order, so Zip pairs like with like: 5000 coins that become 4900 give
        // -100. Packs are counted whether opened or not, so opening one does not hide that it was
        // given.
        var before = Wealth;
        act(game);
        return [.. Wealth.Zip(before, (after, before) => after - before)];
    }

    static Stage RestartAfter(Stage game, int days)
    {
        // The clock moves before the restart, so that startup already sees the new date.
        game.Clock.Advance(TimeSpan.FromDays(days));
        return game.Restart().UntilStage(LoadingStage.EndOfStartup).Seconds(1);
    }

    static void OnFreshBoard(Action use)
    {
        if (!HasLetters)
            use();
    }

    static void Buy(Stage game, Action order)
    {
        order();
        game.Seconds(0.5).Tap("Take");
    }

    static Stage WithBoosters(int count)
    {
        var game = WordStage.Start(level: 100);
        foreach (var type in Enum.GetValues<BoosterType>())
            BoosterPrefs.SetBoosterInventory(type, count);
        // The coins pay for whatever the stock lacks: with a count of 0 a hint costs coins, with 4
        // it comes from the stock.
        CurrencyController.SetBalance(5000);
        return game;
    }

    static Stage WithMessage()
    {
        var game = WordStage.Start(level: 7).Seconds(1);
        // The message is dropped in while the game runs, and the inbox folder has to exist by
        // then, as WriteAllText does not create it.
        File.WriteAllText(Path.Combine(game.DataFolder, "inbox", "gift.json"), """{ "coins": 250 }""");
        return game;
    }

    static Stage FullJar()
    {
        var game = WordStage.Start(level: 12);
        Prefs.ExtraProgress = Prefs.ExtraTarget;
        return game;
    }

    static Stage VipOfYesterday()
    {
        var game = WordStage.Start(level: 12);
        Buy(game, () => Store.Buy(ShopConfig.Vip.ProductId));
        // The purchase gets a second to settle before the day changes, so that the bonus belongs
        // to a day after it.
        game.Seconds(1).Clock.Advance(TimeSpan.FromDays(1));
        return game;
    }

    static Stage FullPassBank()
    {
        var game = PassStage.Start(points: 870, premium: true);
        BattlePassManager.AddPoints(58, PointSource.Debug);
        return game;
    }

    static Stage BegunRush()
    {
        var game = WordStage.Start(12, configuration: "\"Update2026V1\": 0", popups: [PopupTurn.EventResult]).Seconds(1);
        // The rush begins under the value 0. The act that configures 1 changes it only afterwards,
        // so its restart meets a rush begun under the other setting.
        BeginRush();
        return game;
    }

    static Stage FinishedRush()
    {
        var game = BegunRush();
        RushOptions.EndRun();
        return game;
    }

    static void BeginRush()
    {
        // The short times are set before the rush starts, also when a Next begins another one.
        RushOptions.UseShortTimes();
        QVRushModeController.Instance.StartRushMode();
    }

    static Stage WithoutLives()
    {
        var game = WithBoosters(0);
        // Starts with 5000 coins from WithBoosters, so that the refill can be paid for.
        5.Times(() => LifeManager.Instance.UseLife());
        return game;
    }

    static Stage FirstRenovation()
    {
        var game = StoryStage.AtHome(stars: 3);
        // The reset comes first, or it would wipe the two marks set after it. The first task stays
        // undone, for the act to complete.
        TutorialProgress.ResetTutorial();
        TutorialProgress.MarkPlayedFirstGame();
        TutorialProgress.MarkOpenedTasks();
        return game;
    }

    static Stage CheckIn()
    {
        var game = WordStage.Start(level: 12);
        DailyCheckInOptions.ResetDailyCheckInCooldown();
        return game;
    }

    static Stage TenthPuzzle()
    {
        var game = WordStage.Start(level: 12);
        game.Clock.Advance(TimeSpan.FromDays(12));
        // Set after the clock has moved, so the nine days are reckoned from the new date, with
        // today's puzzle still to be won.
        DailyChallengeOptions.DaysWon = 9;
        return game.Seconds(1);
    }

    static void OpenPacks(Stage game)
    {
        game.Until(() => StampCollectionManager.IsInitialized);
        // The inventory is searched anew each time, so packs added by an opening are found too.
        // The loop ends only because OpenPack marks the pack as opened.
        while (PackInventory.Packs.FirstOrDefault(pack => !pack.isOpened) is { } pack)
            StampCollectionManager.OpenPack(pack);
    }

    static Stage PackToOpen()
    {
        var game = CardStage.Start();
        StampCollectionTestController.AwardPack(CardPackType.Golden);
        return game;
    }

    static Stage AlmostFullAlbum()
    {
        var game = CardStage.Start();
        FillAlbum();
        return game;
    }

    static void FillAlbum()
    {
        // The pack stays unopened while all cards but the last are granted, so it is the opening
        // in OpenPacks that can complete the album.
        StampCollectionTestController.AwardPack(CardPackType.Golden);
        CardStage.GrantAllBut(StampCollectionManager.AlbumDefinition!.Cards.Last());
    }

    static Stage SparksToSpend()
    {
        var game = CardStage.Start();
        StampCollectionUserData.AddSparks(100, "test");
        return game;
    }

    static Stage FreeTreasure()
    {
        var game = WordStage.Start(level: 20);
        game.Clock.Advance(TimeSpan.FromDays(4));
        EndlessTreasureOptions.IsHosted = true;
        return game;
    }

    static Stage WonCup()
    {
        var game = EventStage.Start(level: 35);
        WinCup(game);
        return game;
    }

    static void WinCup(Stage game)
    {
        // The cup is entered first, so that the words completed next count for it.
        game.InCup();
        KestraneCupMode.OnWordsCompleted(1000);
    }

    static void NextSeason(int points)
    {
        // The cast drops the fraction of a day and the 3 more than makes up for it: 10.6 days left
        // give 10 + 3 = 13, past the end. The refresh must follow before points are added, or they
        // would go to the old season.
        GameTime.AdvancingDays += (int)BattlePassManager.GetTimeRemaining().TotalDays + 3;
        BattlePassManager.TrySeasonRefresh();
        BattlePassUserData.DebugAddPoints(points, BattlePassManager.Config!);
    }

    static Stage FullBank()
    {
        var game = WordStage.Start(level: 12);
        PiggyBankPrefs.Balance = PiggyBankManager.GetCapacity();
        return game;
    }

    /// <summary>
    /// A Next left null skips the check of a second period.
    /// </summary>
    internal sealed record Act(string Name, Func<Stage> Start, Action<Stage> Take)
    {
        /// <summary>What the remote configuration says.</summary>
        public string Configuration { get; init; } = "";

        /// <summary>Goes on to the next period, in which it pays again.</summary>
        public Action<Stage>? Next { get; init; }

        public void Play(Stage game)
        {
            Take(game);
            // Payments and writes that come with a delay get three seconds, so they fall within
            // the recording and before the goods are read.
            game.Seconds(3);
        }
    }
}
