/*
 * Checks what the game decides and remembers about its player: who sees ads, which coins messages
 * bring, when a rating is asked for, and how the screen may turn. Tests start the game on a stage,
 * change something around the player, such as a file, a service or the clock, and let seconds pass
 * before they read the result. Messages are JSON files in the "inbox" folder below the stage's
 * data folder; the game removes those it has dealt with, so a vanished file marks the end of its
 * handling. Restart and Kill show what outlasts a run.
 */
using Kestrane.Game.App;
using Kestrane.Game.Core.Commerce.Ads;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Online.Notifications;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Services;

namespace Kestrane.Game.Tests.Core.Start.Manager;

public class PlayerTests
{
    /// <summary>
    /// The first row counts as paid with no partner listed. A listed partner matches as part of the
    /// network's name and in any case, so "friend" finds "Friendly games". The blank entries that
    /// spare commas leave must match nobody, which keeps "Other" unpaid.
    /// </summary>
    [Theory]
    [InlineData("TAPJOY offers", "", true)]
    [InlineData("Organic", "", false)]
    [InlineData("Friendly games", "friend, ", true)]
    [InlineData("Other", "friend,,", false)]
    public void Incentivised_players_have_their_own_ad_rules(string network, string partners, bool isPaid)
    {
        using var stage = StartStage.Open(
            $"\"listOfNetworkPartners\": \"{partners}\"", $"\"Attribution\": {{ \"Network\": \"{network}\" }}");
        // The second pass shows that the verdict holds after a restart and that the Achievement
        // event is sent in the first run only.
        for (var start = 0; start < 2; start++)
        {
            stage.UntilSeen("Level 1").Seconds(1);
            var game = QVGameManager.Instance;
            Assert.Equal((isPaid, isPaid ? 0 : 20), (game.IsIncentUser, game.ShowAdsLevel));
            Assert.Equal(start == 0 ? 1 : 0, EventJournal.Recent.Count(sent => sent.Name == "Achievement"));
            stage.Restart();
        }
    }

    [Theory]
    [InlineData("\"showNoAds\": \"true\"", false)]
    [InlineData("\"showNoAds\": \"true\", \"AlwaysAllowAds\": true", true)]
    [InlineData("\"GrantVIPJson\": \"[other, {0}]\"", false)]
    [InlineData("\"GrantVIPJson\": \"[other]\"", true)]
    public void The_configuration_decides_who_sees_ads(string configuration, bool showsAds)
    {
        using var stage = StartStage.Open().UntilSeen("Level 1").Seconds(1);
        // The player's Adid can be read only from a running game, so the configuration that names
        // it comes with a second start.
        stage.Configure(configuration.Replace("{0}", QVGameManager.Instance.Adid)).Restart().UntilSeen("Level 1").Seconds(1);
        Assert.Equal(showsAds, QVGameManager.Instance.ShowAds);
    }

    /// <summary>
    /// A message takes effect as a whole or not at all: when its coins are text or no JSON, its
    /// "noads" is ignored too. Zero coins are valid, so the second row still ends the ads.
    /// </summary>
    [Theory]
    [InlineData("250", "", 250, true)]
    [InlineData("0", "true", 0, false)]
    [InlineData("\"many\"", "true", 0, true)]
    [InlineData("oops", "true", 0, true)]
    public void Messages_bring_coins_or_an_end_to_all_ads(string coins, string noAds, int grant, bool showAds)
    {
        using var stage = StartStage.Open().UntilSeen("Level 1").Seconds(1).Expect("[Messages]");
        var message = Path.Combine(stage.DataFolder, "inbox", "gift.json");
        File.WriteAllText(message, $$"""{ "coins": {{coins}}, "noads": "{{noAds}}" }""");
        // A file that cannot be read may still be in the making and is kept for a minute. The
        // clock therefore jumps past that minute, and two more seconds let the game give the file
        // up and delete it.
        stage.Seconds(2).Clock.Advance(TimeSpan.FromMinutes(1));
        stage.Seconds(2);
        Assert.False(File.Exists(message));
        Assert.Equal((grant, showAds), (QVGameManager.Instance.PushNotifGrant, QVGameManager.Instance.ShowAds));

        // The end of ads is stored with the player and outlasts the run.
        stage.Restart().UntilSeen("Level 1");
        Assert.Equal(showAds, QVGameManager.Instance.ShowAds);
    }

    [Fact]
    public void Messages_arrive_as_soon_as_they_are_allowed()
    {
        using var stage = StartStage.Open().UntilSeen("Level 1").Seconds(1);
        NotificationsManager.Allow(false);
        stage.Restart().UntilSeen("Level 1").Seconds(1);
        var message = Path.Combine(stage.DataFolder, "inbox", "gift.json");
        File.WriteAllText(message, """{ "coins": 250 }""");
        stage.Seconds(2);
        // While messages are not allowed, the file is left in the inbox instead of being dropped,
        // so it can still be read later in the same run.
        Assert.True(File.Exists(message));

        NotificationsManager.Allow(true);
        stage.Until(() => QVGameManager.Instance.PushNotifGrant == 250);
    }

    [Fact]
    public void A_message_may_take_a_minute_to_be_written_and_holds_up_no_other()
    {
        using var stage = StartStage.Open().UntilSeen("Level 1").Seconds(1).Expect("[Messages]");
        var inbox = Path.Combine(stage.DataFolder, "inbox");
        // The lock is held until the test ends, so this file cannot be read. It comes first by
        // name and must not keep the game from the files after it.
        using var locked = new FileStream(Path.Combine(inbox, "a.json"), FileMode.Create, FileAccess.Write, FileShare.None);
        locked.Write("{}"u8);
        locked.Flush();
        File.WriteAllText(Path.Combine(inbox, "b.json"), """{ "coins": """);
        File.WriteAllText(Path.Combine(inbox, "d.json"), """{ "coins": """);
        File.WriteAllText(Path.Combine(inbox, "c.json"), """{ "coins": 250 }""");
        // Only c.json is both complete and a .json file, so the grant is 250 and the coin in this
        // text file does not count.
        File.WriteAllText(Path.Combine(inbox, "notes.txt"), """{ "coins": 1 }""");
        stage.Seconds(2);
        Assert.Equal(250, QVGameManager.Instance.PushNotifGrant);

        File.AppendAllText(Path.Combine(inbox, "b.json"), "50 }");
        // Removing d.json before the clock jumps must also end its waiting time. The new d.json
        // below gets a minute of its own; measured from the first one, it would be given up at
        // once.
        File.Delete(Path.Combine(inbox, "d.json"));
        stage.Seconds(2).Clock.Advance(TimeSpan.FromMinutes(1));
        File.WriteAllText(Path.Combine(inbox, "d.json"), """{ "coins": """);
        stage.Seconds(2);
        File.AppendAllText(Path.Combine(inbox, "d.json"), "7 }");
        stage.Seconds(2);
        // 250 from c.json, 50 from the completed b.json and 7 from d.json make 307. The one error
        // is left for a.json, which stayed locked for over a minute.
        Assert.Equal((307, 1), (QVGameManager.Instance.PushNotifGrant, stage.Errors.Count()));
    }

    [Fact]
    public void A_player_who_gets_back_online_can_watch_ads_for_coins()
    {
        using var stage = WordStage.StartWithAds(level: 30, wins: 30, services: "\"Offline\": true");
        Assert.False(GameAdManager.Instance.IsRewardedLoaded);

        // The network returns while the game runs, and the ad must load without a restart.
        LocalServices.Current.Offline = false;
        stage.Until(() => GameAdManager.Instance.IsRewardedLoaded);
    }

    [Fact]
    public void The_version_before_an_update_is_known()
    {
        using var stage = Stage.Start(() =>
        {
            // The earlier version is stored as a number, and before GameStart.Open, because the
            // start reads it. The game turns it into the text "0.9".
            Preferences.SetFloat("VersionRan", 0.9f);
            GameStart.Open();
        });
        stage.UntilStage(LoadingStage.FirebaseDeps);
        Assert.Equal(("0.9", "1.0"), (QVPrefs.GetString("lastVersion"), QVPrefs.GetString("currentVersion")));
    }

    /// <summary>
    /// The prompt is due from level 8 on. AskLater shuts the gate, and two days later it is open
    /// again.
    /// </summary>
    [Fact]
    public void The_rating_prompt_starts_at_a_level_and_repeats_until_it_is_answered()
    {
        using var stage = StartStage.Open().UntilSeen("Level 1");
        var gate = QVGameManager.Instance.RateChecker;
        Assert.Equal((false, true), (gate.Check(7), gate.Check(8)));

        gate.AskLater();
        Assert.False(gate.Check(8));
        QVGameManager.AdvancingDays = 2;
        Assert.True(gate.Check(8));

        // Asking for a delay on day 365 and then going back to day 2 stands for a clock that was
        // set wrong. The gate is shut at first but opens by day 5, not a year later.
        QVGameManager.AdvancingDays = 365;
        gate.AskLater();
        QVGameManager.AdvancingDays = 2;
        Assert.False(gate.Check(8));
        QVGameManager.AdvancingDays = 5;
        Assert.True(gate.Check(8));

        RatePromptGate.RatePopupCount = 3;
        Assert.False(gate.Check(8));
        // The count goes back to 0 so that only the rating itself can shut the gate in the last
        // check.
        RatePromptGate.RatePopupCount = 0;
        gate.RegisterUserRated();
        Assert.False(gate.Check(8));
    }

    /// <summary>
    /// The first row adds 100 and 30 to a balance of 480, which makes 610. In the second the sum
    /// exceeds an int, and the balance must stop at int.MaxValue instead of turning negative.
    /// </summary>
    [Theory]
    [InlineData(30, 610)]
    [InlineData(int.MaxValue, int.MaxValue)]
    public void The_coins_of_messages_add_up_and_wait_until_they_are_claimed(int second, int balance)
    {
        using var stage = WordStage.Start(level: 7, popups: [PopupTurn.Gift]).Seconds(1);
        foreach (var coins in new[] { 100, second })
        {
            var message = Path.Combine(stage.DataFolder, "inbox", "gift.json");
            File.WriteAllText(message, $$"""{ "coins": {{coins}} }""");
            // Both messages use the same file name, so the first must be gone before the second is
            // written over it.
            stage.Until(() => !File.Exists(message));
        }
        // The first Kill shows that unclaimed coins are stored, the second, right after the tap,
        // that the claim is. The grant must then be 0, or the same coins could be claimed again.
        stage.Kill().UntilSeen("A Gift for You").Seconds(0.5).Tap("Claim").Kill().UntilSeen("Level 8");
        Assert.Equal((balance, 0), (CurrencyController.GetBalance(), QVGameManager.Instance.PushNotifGrant));
    }

    [Fact]
    public void Without_auto_rotation_the_game_stays_upright_in_a_wide_window()
    {
        using var stage = WordStage.Start(level: 7).Resize(960, 540).Seconds(1);
        Assert.True(Screen.IsLandscape);

        LocalServices.Current.AutoRotation = false;
        // Losing and regaining the focus is what happens when a player leaves the game to change
        // this setting and comes back.
        stage.Game.Focus(false);
        stage.Game.Focus(true);
        stage.Seconds(1);
        Assert.False(Screen.IsLandscape);
    }
}
