using Kestrane.Game.Core.Boosters;
using Kestrane.Game.Core.Economy;
using Kestrane.Game.Core.Manager;
using Kestrane.Game.Core.Progress;
using Kestrane.Game.Core.Purchases;
using Kestrane.Game.Features.DailyCheckIn;
using Kestrane.Game.Features.Events.Cards;
using Kestrane.Game.Features.Events.SeasonPass;
using Kestrane.Game.Features.PiggyBank;
using Kestrane.Game.Features.Story.Rooms;
using Kestrane.Game.WordGame.Board;
using Kestrane.Game.WordGame.Help;
using Kestrane.Services.Purchases;

namespace Kestrane.Game.Tests.App;

/// <summary>Cuts the power at every write of whatever pays the player or is paid for.</summary>
public class PowerCutTests
{
    const string FixedCoins = "\"levelRewardMean\": 1000";

    // Each act takes what is offered, and does nothing when it was taken before.
    static readonly Act[] acts =
    [
        new("a won level", () => WordStage.Start(level: 9, configuration: FixedCoins), game =>
        {
            if (Prefs.UnlockedLevel == 9)
                game.Solve().UntilSeen("Next").Seconds(1);
            if (game.Sees("Next"))
                game.Tap("Next").UntilSeen("Level 11");
        }),
        new("a hint for coins", () => WithBoosters(0), _ => OnFreshBoard(WordRegion.Instance.SpatulaClick)),
        new("a hint of the stock", () => WithBoosters(4), _ => OnFreshBoard(WordRegion.Instance.SpatulaClick)),
        new("a wand for coins", () => WithBoosters(0), _ => OnFreshBoard(WordRegion.Instance.WandClick)),
        new("a hand for coins", () => WithBoosters(0), game =>
        {
            if (HasLetters)
                return;
            WordRegion.Instance.HandClick();
            game.Seconds(0.5).Tap(WordRegion.Instance.Lines[0].GetCellAt(1)!.Node).Tap("Reveal");
        }),
        new("coins from a message", WithMessage, game =>
        {
            game.Seconds(2);
            if (QVGameManager.Instance.PushNotifGrant > 0)
                DialogController.Instance.ShowDialog(DialogType.ClaimMessage);
            game.Seconds(0.5);
            if (game.Sees("Claim"))
                game.Tap("Claim");
        }),
        new("a purchase", () => WordStage.Start(level: 12), game =>
        {
            if (StoreService.Receipts.Count == 0)
                Buy(game, () => Store.Buy("word.shop.coins.01.199"));
        }),
        new("the piggy bank", FullBank, game =>
        {
            if (PiggyBankPrefs.Balance > 0 && StoreService.Receipts.Count == 0)
                Buy(game, () => Store.Buy(PiggyBankManager.DEFAULT_SKU));
        }),
        new("the daily reward", CheckIn, _ =>
        {
            DailyCheckInManager.Initialize();
            DailyCheckInManager.ClaimReward();
        }),
        new("a tier of the season pass", () => PassStage.Start(points: 100), game =>
        {
            game.Until(() => BattlePassManager.IsInitialized);
            BattlePassManager.ClaimFreeReward(1);
        }),
    ];

    public static TheoryData<string> Names => [.. acts.Select(act => act.Name)];

    static bool HasLetters => HintSaveManager.GetAllRevealedCells().Count > 0;

    /// <summary>All that the player owns and could lose.</summary>
    static string Owned => string.Join(", ",
        $"level {Prefs.UnlockedLevel}",
        $"coins {CurrencyController.GetBalance()} + {QVGameManager.Instance.PushNotifGrant}",
        $"boosters {string.Join('/', Enum.GetValues<BoosterType>().Select(BoosterPrefs.GetBoosterInventory))}",
        $"letters {HintSaveManager.GetAllRevealedCells().Sum(word => word.Value.Count)}",
        $"bank {PiggyBankPrefs.Balance}",
        $"stars {StarManager.Instance.Stars}",
        $"packs {StampCollectionUserData.GetUnopenedPackCount()}",
        $"cards {StampCollectionUserData.UniqueCardsCollected} + {StampCollectionUserData.SparksBalance}",
        $"day {DailyCheckInManager.CurrentDay}");

    [Theory]
    [MemberData(nameof(Names))]
    public void Whenever_the_power_fails_nothing_is_lost_or_paid_twice(string name)
    {
        var act = acts.Single(act => act.Name == name);
        using var undisturbed = act.Start();
        SaveTransaction.Flush();
        var before = Owned;
        var disks = undisturbed.Record(act.Play);
        var expected = Owned;
        Assert.NotEqual(before, expected);

        var found = new string[disks.Count];
        Parallel.For(0, disks.Count, cut =>
        {
            using var game = undisturbed.StartFrom(disks[cut]);
            game.UntilStage(LoadingStage.EndOfStartup).Seconds(1);
            act.Play(game);
            found[cut] = Owned;
        });
        var faults = found.Index().Where(cut => cut.Item != expected).GroupBy(cut => cut.Item, cut => cut.Index);
        Assert.True(
            found.All(owned => owned == expected),
            $"undisturbed: {expected}\n{string.Join('\n', faults.Select(cuts => $"{cuts.Key} after writes {string.Join(',', cuts)}"))}");
    }

    [Fact]
    public void An_ad_has_paid_when_it_says_so()
    {
        using var game = WordStage.StartWithAds(level: 30, wins: 30);
        BoosterPrefs.SetBoosterInventory(BoosterType.Spatula, 0);
        game.UntilSeen("Hint for an ad").Tap("Hint for an ad").UntilSeen("Reward received!").Kill().UntilSeen("Level 31");
        Assert.True(HasLetters);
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
        CurrencyController.SetBalance(5000);
        return game;
    }

    static Stage WithMessage()
    {
        var game = WordStage.Start(level: 7).Seconds(1);
        File.WriteAllText(Path.Combine(game.DataFolder, "inbox", "gift.json"), """{ "coins": 250 }""");
        return game;
    }

    static Stage CheckIn()
    {
        var game = WordStage.Start(level: 12);
        DailyCheckInOptions.ResetDailyCheckInCooldown();
        return game;
    }

    static Stage FullBank()
    {
        var game = WordStage.Start(level: 12);
        PiggyBankPrefs.Balance = PiggyBankManager.GetCapacity();
        return game;
    }

    sealed record Act(string Name, Func<Stage> Start, Action<Stage> Take)
    {
        public void Play(Stage game)
        {
            Take(game);
            game.Seconds(3);
        }
    }
}
