/*
 * Checks the boosters, which show letters of unsolved words: what they cost, which letters they
 * show and keep, when they open and how taps are guarded. Start opens a level with interface 0 or
 * 1, chosen by the Update2026V1 setting, and with a given stock. The tests then tap the buttons by
 * name, where Bulb draws on the Spatula stock, and compare Shown or Letters, the stocks and the
 * balance, which starts at 480. Level arguments count from zero, so level 40 reads "Level 41" on
 * screen.
 */
using System.Numerics;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Boosters;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.WordGame.Board;
using Kestrane.Game.WordGame.Help;

namespace Kestrane.Game.Tests.WordGame;

public class HelpTests
{
    /// <summary>
    /// In the order of their values: Spatula, Hand, Wand. The lists of stocks below rely on it.
    /// </summary>
    static readonly BoosterType[] all = Enum.GetValues<BoosterType>();

    /// <summary>
    /// One string for each line, with a dash for a hidden cell, such as "T--". It is read from the
    /// board at each use.
    /// </summary>
    static IEnumerable<string> Shown =>
        WordRegion.Instance.Lines.Select(line => string.Concat(
            Enumerable.Range(0, line.CellCount).Select(place => line.GetCellAt(place)!.IsShown ? line.Answer[place] : '-')));

    static string Letters => string.Concat(Shown).Replace("-", "");

    // The old interface has one kind of help, and no stock.
    [Theory]
    [InlineData(0, "Bulb", 3, 240, 1, 0, 3)]
    [InlineData(0, "Bulb", 3, 239, 0, 239, 3)]
    [InlineData(1, "Bulb", 3, 240, 1, 240, 2)]
    [InlineData(1, "Bulb", 0, 240, 1, 0, 0)]
    [InlineData(1, "Bulb", 0, 239, 0, 239, 0)]
    [InlineData(1, "Wand", 1, 0, 5, 0, 0)]
    [InlineData(1, "Wand", 0, 720, 5, 0, 0)]
    [InlineData(1, "Wand", 0, 719, 0, 719, 0)]
    [InlineData(1, "Hand", 0, 479, 0, 479, 0)]
    public void Help_is_paid_from_the_stock_or_with_coins(
        int variant, string button, int stock, int coins, int letters, int coinsLeft, int stockLeft)
    {
        using var stage = Start(variant, stock: stock);
        // Interface 0 takes 240 coins and leaves the stock alone; interface 1 takes from the stock
        // first and turns to coins when that is zero. The refused rows are one coin short of 240,
        // 480 or 720, hence the 1 in the message.
        CurrencyController.SetBalance(coins);
        stage.Tap(button).Seconds(0.5);
        Assert.Equal(letters, Letters.Length);
        Assert.Equal(coinsLeft, CurrencyController.GetBalance());
        Assert.Contains(stockLeft, all.Select(BoosterPrefs.GetBoosterInventory));
        Assert.Equal(letters == 0, stage.Sees("Shop"));
        Assert.Equal(letters == 0, stage.Texts.Any(text => text.EndsWith("You need 1 more.")));
    }

    [Fact]
    public void Help_that_shows_the_last_letters_ends_the_level_and_then_costs_nothing()
    {
        using var stage = Start(answers: "tea|");
        // A wand shows up to five letters, so the first one completes TEA and wins the level. The
        // three taps after it must take nothing, which leaves the wand's stock at 2 and the others
        // at 3.
        stage.Tap("Wand").Tap("Wand").Tap("Bulb").Tap("Hand");
        Assert.Equal(["TEA"], Shown);
        Assert.Empty(Find.Below<Label>(Find.First<FlyLayer>()!.Node));
        Assert.Equal([3, 3, 2], all.Select(BoosterPrefs.GetBoosterInventory));
        stage.UntilSeen("Next");
        Assert.Empty(HintSaveManager.GetAllRevealedCells());
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void What_is_no_booster_costs_nothing_and_is_never_there()
    {
        using var stage = Start();
        // 7 is no value of the enum. What is added for it must vanish, so its stock reads 0 and
        // the sum over the real ones stays at three times three. It also counts as already
        // introduced.
        const BoosterType unknown = (BoosterType)7;
        BoosterPrefs.AddBoosterInventory(unknown, 5);
        BoosterPrefs.IncrementLevelBoosterUsage(unknown);
        Assert.Equal((0, 0, 999, "unknown", true),
            (BoosterPrefs.GetBoosterInventory(unknown), BoosterManager.GetBoosterCost(unknown),
                BoosterManager.GetUnlockLevel(unknown), BoosterManager.GetBoosterAnalyticsName(unknown),
                BoosterPrefs.HasSeenBoosterFtue(unknown)));
        Assert.Equal(("0_0_0_0_0", 9), (BoosterPrefs.GetLevelBoosterUsageString(), all.Sum(BoosterPrefs.GetBoosterInventory)));
    }

    [Theory]
    [InlineData(0, "ME-- TEA EAT TEAM")]
    [InlineData(1, "TE- EAT TEAM ----")]
    public void Shown_letters_stay_until_their_word_is_found(int variant, string shown)
    {
        // Both hints go to the first line. That is MEAT in interface 0, where the lines keep the
        // order of the answers, and TEA in interface 1, where short words come first.
        using var stage = Start(variant, "meat|tea|eat|team|");
        stage.Tap("Bulb").Tap("Bulb");
        stage.Restart().UntilSeen("Level 41").Frames();
        stage.Trace("EAT").Seconds(0.5).Trace("TEAM").Seconds(0.5);
        if (variant == 0)
            stage.Trace("TEA").Seconds(0.5);
        Assert.Equal(shown.Split(' '), Shown);

        // In interface 1 MEAT is still unsolved here, so the stored cells must go with their word
        // and not wait for the end of the level.
        stage.Trace(variant == 0 ? "MEAT" : "TEA");
        Assert.Empty(HintSaveManager.GetAllRevealedCells());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_letter_that_was_bought_is_there_in_the_other_interface(int variant)
    {
        using var stage = Start(variant);
        // The letter is bought in one interface and the restart comes up in the other, so both
        // must read the same stored cells.
        stage.Tap("Bulb").Configure($"\"Update2026V1\": {1 - variant}").Restart().UntilSeen("Level 41").Frames();
        Assert.Equal("T", Letters);
        stage.Solve();
        Assert.Empty(HintSaveManager.GetAllRevealedCells());
    }

    /// <summary>
    /// The limits are 3, 21 and 35, each tried together with the level before it. In the player's
    /// count they are levels 4, 22 and 36.
    /// </summary>
    [Theory]
    [InlineData(2, "")]
    [InlineData(3, "Spatula")]
    [InlineData(20, "Spatula")]
    [InlineData(21, "Spatula Hand")]
    [InlineData(34, "Spatula Hand")]
    [InlineData(35, "Spatula Hand Wand")]
    public void Each_booster_opens_at_its_own_level(int level, string open)
    {
        using var stage = Start(level: level);
        Assert.Equal(open, string.Join(' ', all.Where(BoosterManager.IsBoosterUnlocked)));
    }

    [Fact]
    public void A_daily_puzzle_leaves_the_shown_letters_of_the_level_alone()
    {
        using var stage = Start();
        stage.Tap("Bulb");
        OpenDaily().Tap("Bulb");
        var letter = Letters;
        // The second visit must show the daily puzzle's own letter again, neither a further one
        // nor that of the level.
        OpenDaily();
        Assert.Equal((1, letter), (letter.Length, Letters));

        stage.Solve().UntilSeen("Next").Tap("Next").UntilSeen("Play").Seconds(2).Tap("Play").Seconds(0.5);
        Assert.Equal("T", Letters);

        // Play is looked up inside the calendar because the menu has a button of that name too.
        Stage OpenDaily() =>
            stage.Tap("Back").Seconds(0.5).Tap("Daily").Seconds(0.5).Tap(Find.Named("CalendarScreen")!.Child("Play")!)
                .Seconds(0.5);
    }

    // Behind the last level each letter is kept.
    [Theory]
    [InlineData("010 0000", "-E- ----")]
    [InlineData("111 0001", "TEA ---M")]
    [InlineData("111", "--- ----")]
    [InlineData("111 000", "--- ----")]
    public void Stored_letters_are_there_again_where_they_fit_the_level(string stored, string shown)
    {
        using var stage = WordStage.Start(500, "team", "tea|team|", configuration: "\"Update2026V1\": 0");
        // There is one group of digits for each word and one digit for each letter: "010 0000"
        // shows the E of TEA. With a group too few, or with three digits for TEAM, the whole store
        // is dropped, even the group that fits.
        Prefs.LevelProgress = stored.Split(' ');
        stage.Restart().UntilSeen("Level 501").Frames();
        Assert.Equal(shown.Split(' '), Shown);
    }

    [Fact]
    public void Stored_letters_go_with_the_level_that_is_won()
    {
        using var stage = WordStage.Start(500, "team", "tea|team|", configuration: "\"Update2026V1\": 0");
        stage.Trace("TEA").Seconds(0.5);
        // Makes sure that something was stored, or the check after the win would prove nothing.
        Assert.NotEmpty(Prefs.LevelProgress);
        stage.Solve().UntilSeen("Next");
        Assert.Empty(Prefs.LevelProgress);
    }

    [Fact]
    public void The_hand_shows_the_cell_that_the_player_is_sure_about()
    {
        using var stage = Start();
        stage.Tap("Hand").Seconds(0.5).Press(Key.Escape).Seconds(0.5);
        Assert.Equal(3, BoosterPrefs.GetBoosterInventory(BoosterType.Hand));

        // Reveal without a chosen cell does nothing, and a second choice replaces the first, so
        // the T of EAT appears and not the E of TEA.
        stage.Tap("Hand").Seconds(0.5).Tap("Reveal").Tap(CellAt(0, 1)).Tap(CellAt(1, 2)).ReadsWell().Tap("Reveal").Seconds(0.5);
        Assert.Equal(["---", "--T", "----", "----"], Shown);
        Assert.Equal(2, BoosterPrefs.GetBoosterInventory(BoosterType.Hand));
        Assert.False(stage.Sees("Reveal"));
    }

    [Fact]
    public void A_hand_is_not_paid_for_a_letter_that_has_appeared_meanwhile()
    {
        using var stage = Start();
        stage.Tap("Hand").Seconds(0.5).Tap(CellAt(0, 1));
        // The chosen cell is shown by other means before Reveal is tapped, so the tap must leave
        // the stock at 3.
        WordRegion.Instance.Lines[0].RevealCellAt(1);
        stage.Tap("Reveal").Seconds(0.5);
        Assert.Equal(3, BoosterPrefs.GetBoosterInventory(BoosterType.Hand));
    }

    [Fact]
    public void An_ad_pays_for_a_hint_once_the_stock_is_used_up()
    {
        using var stage = WordStage.StartWithAds(level: 12);
        Assert.False(stage.Sees("Hint for an ad"));
        // The offer appears once the stock is at zero. The ad pays for the letter, so the balance
        // stays at 480 and the day's count goes to 1.
        BoosterPrefs.SetBoosterInventory(BoosterType.Spatula, 0);
        stage.UntilSeen("Hint for an ad").Tap("Hint for an ad").Seconds(5.5).Tap("Close ad").Until(() => Letters.Length == 1);
        Assert.Equal((480, 1), (CurrencyController.GetBalance(), BoosterPrefs.GetRewardedAdCountToday()));
    }

    [Fact]
    public void A_level_whose_last_letter_came_for_an_ad_is_celebrated_when_that_is_gone()
    {
        using var stage = WordStage.StartWithAds(level: 12);
        BoosterPrefs.SetBoosterInventory(BoosterType.Spatula, 0);
        stage.UntilSeen("Hint for an ad");
        // Leaves one letter hidden, so that the hint for the ad is what completes the level.
        while (Shown.Sum(word => word.Count(letter => letter == '-')) > 1)
            WordRegion.Instance.RevealRandomLetters(1);
        stage.Tap("Hint for an ad").Seconds(9);
        Assert.Empty(QVModal.OpenModals);
        // The window for the win must not open beneath the ad, nor in the half second after it
        // closes, but then within sixty frames.
        stage.Tap("Close ad").Seconds(0.5);
        Assert.Empty(QVModal.OpenModals);
        stage.UntilSeen("Next", frames: 60);
    }

    [Fact]
    public void Free_hands_are_given_once_and_used_first()
    {
        using var stage = Start();
        BoosterManager.GrantFreeHandPicksOnUnlock();
        stage.Tap("Hand").Seconds(0.5).Tap(CellAt(0, 1)).Tap("Reveal").Seconds(0.5);
        BoosterManager.GrantFreeHandPicksOnUnlock();
        // One free pick is used, and the second grant must not fill them up again. The stock stays
        // at 3 while free picks last.
        Assert.Equal((2, 3), (BoosterPrefs.GetFreeHandPicksRemaining(), BoosterPrefs.GetBoosterInventory(BoosterType.Hand)));
    }

    [Fact]
    public void Five_hints_a_day_can_be_had_for_watching_ads()
    {
        using var stage = Start();
        // The board has fourteen letters, so it is the daily limit that stops at five and not a
        // lack of hidden cells. A day later the count starts again from zero.
        for (var ad = 0; ad < 7; ad++)
            WordRegion.Instance.OnRewardedAdForSpatula();
        Assert.Equal(5, Letters.Length);
        stage.Clock.Advance(TimeSpan.FromDays(1));
        BoosterPrefs.IncrementRewardedAdCount();
        Assert.Equal(1, BoosterPrefs.GetRewardedAdCountToday());
        WordRegion.Instance.OnRewardedAdForSpatula();
        Assert.Equal(6, Letters.Length);
        Assert.Equal(3, BoosterPrefs.GetBoosterInventory(BoosterType.Spatula));
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void A_booster_is_seen_before_its_level_only_by_players_who_were_given_more(int given, bool isSeen)
    {
        using var stage = Start(level: 2);
        // Spatula opens at level 3. With one more than the three of a new player it is shown early
        // but locked, and a tap then gives the reason in place of a letter.
        BoosterPrefs.AddBoosterInventory(BoosterType.Spatula, given);
        BoosterManager.NotifyInventoryChanged(BoosterType.Spatula);
        Assert.Equal((isSeen, isSeen), (stage.Frames().Sees("Bulb"), stage.Sees("lock_icon")));
        if (!isSeen)
            return;
        Assert.True(stage.Sees("Level 4"));
        stage.ReadsWell();
        stage.Tap("Bulb").UntilSeen("Available from level 4");
        Assert.Equal("", Letters);

        Prefs.UnlockedLevel = 3;
        BoosterManager.NotifyInventoryChanged(BoosterType.Spatula);
        Assert.False(stage.Frames().Sees("lock_icon"));
    }

    [Theory]
    [InlineData(1, 3, "x3")]
    [InlineData(1, 21, "x3")]
    [InlineData(0, 18, "Free")]
    public void A_new_booster_is_shown_once(int variant, int level, string price)
    {
        using var stage = Start(variant, level: level, isNewToHelp: true);
        if (variant == 1)
            stage.UntilSeen("Try it").Seconds(0.5).Tap("Try it");
        stage.UntilSeen("Tap to reveal a letter in\nan unsolved word!").Seconds(0.5).ReadsWell();
        // While the tip is up, the rest of the screen takes no taps, so Pause must not open its
        // menu.
        Assert.False(stage.Tap(stage.PointOf("Pause")).Seconds(0.5).Sees("Paused"));
        Assert.Contains(price, stage.Texts);
        stage.Tap(stage.PointOf(Find.First<BoosterButton>()!.Node)).Seconds(0.5);
        Assert.Equal("T", Letters);
        Assert.Equal(480, CurrencyController.GetBalance());
        Assert.False(stage.Sees("Free"));
        stage.Restart().UntilSeen($"Level {level + 1}").Seconds(1);
        // At level 21 both the hint and the hand are new. The hint has its turn first and the hand
        // follows after the restart; in the other cases nothing is left to introduce.
        Assert.Equal(level == 21, stage.Sees("Pick any cell and\nreveal its letter!"));
    }

    [Fact]
    public void Who_has_bought_a_hint_needs_no_free_one_to_learn_of_them()
    {
        using var stage = Start(variant: 0, level: 17);
        // "Level 19" is level 18 counted from zero, where the test above gets its free hint in
        // interface 0. The hint bought here makes that one needless.
        stage.Tap("Bulb").Solve().UntilSeen("Next").Seconds(0.5).Tap("Next").UntilSeen("Level 19").Seconds(1);
        Assert.False(stage.Sees("Free"));
    }

    // The hint stands where "Next" was, and what lies beside the menu where "Pause" was.
    [Theory]
    [InlineData(0.3)]
    [InlineData(0.6)]
    [InlineData(0.95)]
    [InlineData(1.5)]
    [InlineData(1.5, true)]
    public void Whoever_hammers_never_spends_and_whoever_insists_gets_through(double pause, bool isWithinOneFrame = false)
    {
        foreach (var variant in (int[])[0, 1])
        {
            using var stage = Start(variant, level: 12).Solve().UntilSeen("Next").Seconds(3);
            var place = stage.PointOf("Next");
            Click();
            var owned = Owned();
            // Ten seconds of clicks where Next was must spend neither coins nor stock. After a
            // rest of two seconds a single click does.
            Assert.False(Hammer(() => Owned() != owned, stray: 40));
            Assert.Contains("Level 14", stage.Texts);
            stage.Seconds(2);
            Click();
            Assert.NotEqual(owned, Owned());

            // Nor does the last free hint turn into a purchase under the finger.
            var coins = CurrencyController.GetBalance();
            // Interface 0 has no stock that could run out, so this is tried in interface 1 alone.
            Assert.False(variant == 1 && Hammer(() => CurrencyController.GetBalance() != coins));

            place = stage.PointOf("Pause");
            Click();
            Assert.True(stage.Sees("Paused"));
            // Here the guard must give way: somebody who keeps clicking has to leave the menu
            // within the ten seconds.
            Assert.True(Hammer(() => !stage.Sees("Paused")));

            void Click()
            {
                // Sent straight to the game, so that press and release reach it within one frame.
                if (isWithinOneFrame)
                    stage.Game.Send(new(InputKind.PointerDown) { Point = place, Pointer = 0 });
                else
                    stage.Press(place);
                stage.Release(place).Seconds(pause);
            }

            // Clicks until the goal is reached or ten seconds are over, and tells whether it was
            // reached. The finger jumps between the place and a point stray to its right, so a
            // guard against clicks on one exact point would not be enough.
            bool Hammer(Func<bool> isReached, float stray = 0)
            {
                for (var end = Time.UnscaledNow + 10; Time.UnscaledNow < end && !isReached(); stray = -stray)
                {
                    place.X += stray;
                    Click();
                }
                return isReached();
            }
        }

        // Coins and stocks in one string, so that spending either of them shows.
        static string Owned() => $"{CurrencyController.GetBalance()} {string.Join(' ', all.Select(BoosterPrefs.GetBoosterInventory))}";
    }

    [Fact]
    public void A_hint_that_ignores_a_click_shows_it_and_the_hand_beside_it_answers_at_once()
    {
        using var stage = Start(stock: 1).Seconds(2);
        // The clicks fall on the sides that face each other, 22 from the centre of each button, so
        // what guards the hint must not swallow those on the hand.
        var (hint, hand, inwards) = (stage.PointOf("Bulb"), stage.PointOf("Hand"), new Vector2(22, 0));
        Click(hint + inwards).Seconds(1);
        var tag = Find.First<BoosterButton>()!.Looks.Tag.Node;
        Assert.Equal(1, tag.Scale.X);
        // The first click took the last hint from the stock, so this one would cost coins. It is
        // ignored, and the tag that grows shows that it was noticed.
        Click(hint + inwards).Frames(3);
        Assert.Equal((480, true), (CurrencyController.GetBalance(), tag.Scale.X > 1));
        Assert.True(Click(hand - inwards).Seconds(0.5).Sees("Reveal"));

        Stage Click(Vector2 place) => stage.Press(place).Release(place);
    }

    /// <summary>
    /// Both numbers count from zero: CellAt(1, 2) is the third letter of the second line.
    /// </summary>
    static Node CellAt(int line, int place) => WordRegion.Instance.Lines[line].GetCellAt(place)!.Node;

    internal static Stage Start(
        int variant = 1, string answers = "tea|eat|meat|team|", int level = 40, int stock = 3, bool isNewToHelp = false)
    {
        PopupTurn[] popups = isNewToHelp ? [PopupTurn.Tutorial] : [];
        var stage = WordStage.Start(level, "team", answers, configuration: $"\"Update2026V1\": {variant}", popups: popups);
        // A new player has three of each, so the difference is added, which is negative for a
        // smaller stock. The default level, 40, lies past 35, so all boosters are open there.
        foreach (var type in all)
            BoosterPrefs.AddBoosterInventory(type, stock - 3);
        return stage;
    }
}
