/*
 * Checks how the saves of two devices are reconciled through one cloud folder. The first theory
 * asks SyncPlan alone which side wins, and the next test reads a SaveMeta from its file. The
 * device tests begin with Agreed, which leaves equal saves on both and device 0 running, and then
 * let the two drift apart. But for the power cut, they end in AssertBoth, which expects one result
 * on both devices. Game state is static, so a read or write reaches the device last started or
 * chosen with On.
 */
using Kestrane.Game.Core.Online.CloudSaves;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Boosters;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Features.Events.SeasonPass;
using Kestrane.Game.Features.Events.SeasonPass.Host;
using Kestrane.Game.Features.PiggyBank;
using Kestrane.Game.Features.Shop;
using Kestrane.Game.Features.Story;
using Kestrane.Game.Features.Story.Rooms;
using Kestrane.Game.Features.Story.Shell.Levels;

namespace Kestrane.Game.Tests.Core.Online.CloudSaves;

/// <summary>What a player has on two devices, of which one was away from the other for a while.</summary>
public class TwoSidesTests
{
    /// <summary>
    /// Pays 13440 coins, as the sums below expect.
    /// </summary>
    const string Coins = "word.coins.3999";
    /// <summary>
    /// Pays 1200 coins and six hands, so 3 hands become 9.
    /// </summary>
    const string Starter = "word.starter.pack.01.199";
    const string NoAds = "word.no.ads.01.499";

    static (int Level, int Coins, int Hands) Goods =>
        (Prefs.UnlockedLevel, CurrencyController.GetBalance(), BoosterPrefs.GetBoosterInventory(BoosterType.Hand));

    /// <summary>
    /// The device last agreed with the cloud at play time 5, so a lastPlay of 5 means that nothing
    /// was played here since, and 7 that something was. A level further on wins even with an
    /// earlier time, as in 9, 5 against 10, 3. The highest level tells a tester's reset from an old
    /// copy: cloud level 4 with highest 9 is taken, while level 8 with highest 8 is refused.
    /// </summary>
    [Theory]
    [InlineData(9, 5, 9, 7, true, "only the other was played")]
    [InlineData(9, 5, 4, 7, true, "only the other was played, by a tester who set it back", 9)]
    [InlineData(9, 7, 9, 5, false, "only this one was played")]
    [InlineData(9, 7, 9, 6, false, "this one was played last")]
    [InlineData(9, 7, 10, 6, true, "the other is further")]
    [InlineData(10, 6, 9, 7, false, "this one is further")]
    [InlineData(9, 5, 9, 3, false, "the cloud is an older copy")]
    [InlineData(9, 5, 8, 7, false, "the other was played on with an older copy of the cloud")]
    [InlineData(9, 5, 10, 3, true, "the other is further, with a clock that is behind")]
    [InlineData(9, 6, 9, 6, false, "the cloud has what this one has sent", 0, true)]
    [InlineData(9, 6, 9, 7, true, "this one is an older copy of what it has sent", 0, true)]
    [InlineData(9, 8, 10, 7, true, "this one was played on with such a copy", 0, true)]
    [InlineData(9, 0, 9, 7, true, "this one has older saves")]
    [InlineData(10, 0, 9, 0, false, "both have older saves")]
    [InlineData(10, 7, 3, 3, true, "support wants it", 0, false, 2)]
    [InlineData(10, 7, 3, 6, true, "support wants it, and counts down", 0, false, 0)]
    [InlineData(10, 7, 3, 3, false, "the cloud is a copy from before support wanted it", 0, false, 0)]
    public void All_files_come_from_one_side(
        int level, long lastPlay, int cloudLevel, long cloudPlay, bool isTaken, string why, int highest = 0, bool isOwn = false,
        int counter = 1)
    {
        var device = new SaveMeta([], level, level, lastPlay, AgreedPlay: 5, Guid.NewGuid(), 0, 1);
        // The device's counter is 1. A cloud counter of 2 wins even with level 3 against 10. A
        // counter of 0 wins with play time 6, which is after the agreed 5, but not with 3. With
        // isOwn the cloud holds this device's own session, so a later time there shows that the
        // device itself was set back.
        var cloud = new SaveMeta(
            new() { ["meta"] = 1 }, cloudLevel, Math.Max(cloudLevel, highest), cloudPlay, 0,
            isOwn ? device.SessionId : Guid.NewGuid(), 0, counter);
        Assert.True(isTaken == SyncPlan.TakesCloud(device, cloud), why);
    }

    [Fact]
    public void What_was_noted_of_the_two_sides_is_still_known_after_an_update()
    {
        using var stage = SaveStage.Start();
        var file = SaveFileManager.GetSaveFile("noted");
        file.Set("lastSave", new Dictionary<string, long> { ["meta"] = 1 });
        file.Set("syncedLevel", 4);
        file.Set("highestLevel", 9);
        file.Set("lastPlay", 7L);
        file.Set("agreedPlay", 5L);
        file.Set("sessionStartTime", 3L);
        file.Set("overrideLocalSave", 2);
        var known = SaveMeta.Of(file);
        // The dictionary is passed back in because dictionaries compare by reference; its content
        // is checked on its own below. No session was stored, hence the default.
        Assert.Equal(new(known.Times, 4, 9, 7, 5, default, 3, 2), known);
        Assert.Equal(1, known.Times["meta"]);
    }

    [Theory]
    [InlineData(1, 0, 13, 480 + 13440 + 1200, 9)]
    [InlineData(0, 1, 12, 480 + 13440 + 1200, 8)]
    public void What_one_device_has_bought_outlives_what_the_other_has_played(int wins, int bulbs, int level, int coins, int hands)
    {
        using var devices = Agreed();
        devices.Buy(0, Coins);
        devices.Buy(0, Starter);
        devices.Quit(0);

        // Offline, device 1 can't learn of the purchases before it changes its own saves, so both
        // sides have something the other lacks.
        devices.Start(1, isOffline: true);
        if (wins > 0)
            devices.Play(1, wins);
        // Spends on device 1, which was started last: 3 + 6 - 1 leaves the 8 hands of the second
        // case.
        for (; bulbs > 0; bulbs--)
            BoosterPrefs.UseBoosterFromInventory(BoosterType.Hand);
        devices.Quit(1);
        AssertBoth(devices, (level, coins, hands), _ => Goods);
    }

    [Fact]
    public void A_device_that_was_merely_started_takes_back_nothing()
    {
        using var devices = Agreed();
        StoryLevel.Open(13);
        new StoryFeature().OnLevelWon(new(Index: 12, Words: 5));
        devices.On(0).Seconds(3);
        devices.Quit(0);
        // Its clock is a day ahead, so if a mere start counted as play, this side would look newer
        // and its saves would replace the stars won on device 0.
        devices.Start(1, isOffline: true, day: 1);
        devices.Quit(1);
        AssertBoth(devices, 3, _ => StarManager.Instance.Stars);
    }

    [Fact]
    public void A_claim_is_paid_on_one_device_only()
    {
        using var devices = Agreed(level: 40);
        Open(devices.On(0));
        BattlePassUserData.DebugAddPoints(1000, BattlePassManager.Config!);
        devices.On(0).Seconds(3);
        devices.Start(1);
        devices.Quit(1);
        devices.Start(0);
        Open(devices.On(0));
        Assert.True(BattlePassManager.ClaimFreeReward(1) && BattlePassManager.ClaimFreeReward(2));
        // Read after both claims, so the rewards are included.
        var goods = Goods;
        devices.Quit(0);

        Open(devices.Start(1, isOffline: true, day: 1));
        BattlePassUserData.LastViewedTier = 2;
        devices.Quit(1);
        // Goods is read before the claim is tried again. A claim that wrongly paid would return
        // true here and also raise the goods seen at the next start.
        AssertBoth(devices, (goods, false), _ => (Goods, BattlePassManager.ClaimFreeReward(1)));
    }

    [Fact]
    public void What_was_bought_for_good_or_for_a_time_holds_on_each_device()
    {
        using var devices = Agreed(level: 40);
        Open(devices.On(0));
        devices.Buy(0, NoAds);
        devices.Buy(0, ShopConfig.Vip.ProductId);
        devices.Buy(0, KestraneBattlePassBridge.ProductId);
        devices.Quit(0);
        // One win offline puts this device at level 41 against 40, so its progress is ahead while
        // the purchases exist only on the other side.
        devices.Start(1, isOffline: true);
        devices.Play(1);
        devices.Quit(1);
        AssertBoth(devices, (false, true, true), stage =>
        {
            // Each start brings a new stage, so the pass must be ready again before it is asked.
            Open(stage);
            return (QVGameManager.Instance.ShowAds, ShopManager2026.IsSubscriptionActive, BattlePassManager.HasPremiumPass);
        });
    }

    [Fact]
    public void A_bank_that_was_broken_on_one_device_pays_what_it_held_there()
    {
        using var devices = Agreed();
        // Set after device 1 has quit, so that device never sees the 960 in its own bank and the
        // payout can't be worked out from there.
        PiggyBankPrefs.Balance = 960;
        devices.Buy(0, PiggyBankManager.DEFAULT_SKU, PiggyBankPrefs.Balance);
        devices.Quit(0);
        devices.Start(1, isOffline: true);
        devices.Play(1);
        devices.Quit(1);
        AssertBoth(devices, (13, 480 + 960, 3), _ => Goods);
    }

    [Fact]
    public void A_purchase_on_the_device_that_no_longer_syncs_arrives_on_both()
    {
        using var devices = Agreed();
        devices.Start(1);
        // Device 0 is still running when device 1 starts, and is told so. What it buys afterwards
        // must reach the cloud by another way than its saves.
        devices.On(0).Seconds(3).UntilSeen("Your game was saved elsewhere").Tap("OK").Seconds(1);
        devices.Buy(0, Coins);
        devices.Quit(0);
        devices.Play(1);
        devices.Quit(1);
        AssertBoth(devices, (13, 480 + 13440, 3), _ => Goods);
    }

    [Fact]
    public void A_download_that_a_power_cut_ends_has_taken_all_files_or_none()
    {
        using var devices = Agreed();
        SaveTransaction.Run(() =>
        {
            QVPrefs.SetInt("claimed", 1);
            BoosterPrefs.AddBoosterInventory(BoosterType.Hand, 1);
            CurrencyController.CreditBalance(50);
        });
        devices.On(0).Seconds(3);
        devices.Quit(0);

        // Open stops at the first frame, so the recording covers the whole loading, download
        // included.
        var game = devices.Open(1);
        var states = game.Record(game => TwoDevices.Load(game));
        // The start action reads this property when it runs, so the games started from a recorded
        // state are offline and can't complete a broken download from the cloud.
        devices.IsOffline = true;
        HashSet<(int, int, int)> seen = [];
        foreach (var state in states.Where((_, place) => place % 5 == 0))
        {
            using var next = TwoDevices.Load(game.StartFrom(state));
            seen.Add((QVPrefs.GetInt("claimed"), BoosterPrefs.GetBoosterInventory(BoosterType.Hand), CurrencyController.GetBalance()));
        }
        // Both results must turn up, so the samples have to reach from before the download to
        // after it. A mixture such as (1, 3, 480) would add a third entry.
        Assert.Equal([(0, 3, 480), (1, 4, 530)], seen.Order());
    }

    static void Open(Stage stage)
    {
        KestraneBattlePassBridge.EnsureInitialized();
        stage.Until(() => BattlePassManager.IsInitialized);
    }

    /// <summary>Two devices with the same saves, of which the first is running.</summary>
    static TwoDevices Agreed(int level = 12)
    {
        var devices = new TwoDevices();
        devices.Start(0);
        devices.Play(0, level).Seconds(3);
        devices.Quit(0);
        devices.Start(1);
        devices.Quit(1);
        devices.Start(0);
        return devices;
    }

    static void AssertBoth<T>(TwoDevices devices, T expected, Func<Stage, T> found)
    {
        List<T> seen = [];
        // Device 1 first meets the cloud, device 0 then takes the outcome, and the second visit to
        // device 1 shows that nothing is added or lost again.
        foreach (var device in (int[])[1, 0, 1])
        {
            seen.Add(found(devices.Start(device).Seconds(3)));
            devices.Quit(device);
        }
        Assert.Equal([expected, expected, expected], seen);
    }
}
