/*
 * Drives the shop's share and invite dialogs on a simulated stage and checks the coins paid, the
 * texts shown and the records that reach the social service. Most tests get their stage from
 * OpenShop and then alternate taps with simulated seconds, since dialogs and answers need time to
 * arrive. Where no button leads to a feature, they call FacebookController directly and let the
 * stage run until its answer is in. Days pass through QVGameManager.AdvancingDays, shorter spans
 * through the stage's clock.
 */
using Kestrane.Game.Core.Classic;
using Kestrane.Game.Core.Online.Social;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Services;

namespace Kestrane.Game.Tests.Core.Online.Social;

public class FriendTests
{
    [Fact]
    public void A_share_pays_once_a_day_and_only_when_it_is_sent()
    {
        using var stage = OpenShop();
        stage.Tap("Share").Seconds(0.5).ReadsWell().Tap("Play with friends").Seconds(0.5).ReadsWell();
        // The game stands still while the dialog is open. Cancelling sets the scale back to 1 and
        // leaves the 480 coins as they were.
        Assert.Equal(0, Time.Scale);
        stage.Tap("Cancel").Seconds(0.5);
        Assert.Equal((480, 1), (CurrencyController.GetBalance(), Time.Scale));
        // The login from the first attempt still holds, so "Send" comes without "Play with
        // friends" before it. Sending pays 5 coins.
        stage.Tap("Share").Seconds(0.5).Tap("Send").Seconds(0.5);
        Assert.Equal(485, CurrencyController.GetBalance());

        QVGameManager.AdvancingDays = 1;
        stage.Tap("Share").Seconds(0.5).Tap("Send").Seconds(0.5);
        // The last share now lies a day ahead of the clock. It must not lock the button, so the
        // dialog has to open again.
        QVGameManager.AdvancingDays = 0; // That was a wrong date.
        Assert.True(stage.Tap("Share").Seconds(0.5).Sees("Send"));

        // Escape first closes the share dialog, then the login. The callback must run with a
        // cancelled answer: were it never called, answer would stay null and the assertion would
        // fail.
        SocialAnswer? answer = null;
        stage.Press(Key.Escape).Seconds(0.5);
        SocialPlatform.LogIn(given => answer = given);
        stage.Seconds(0.5).Press(Key.Escape).Seconds(0.5);
        Assert.True(answer?.Cancelled);
    }

    [Fact]
    public void A_share_that_is_answered_late_pays_once_though_the_shop_is_closed()
    {
        using var stage = OpenShop(services: """ "Social": { "Delay": 3 } """);
        stage.Tap("Share").UntilSeen("Play with friends").Seconds(0.5).Tap("Play with friends");
        stage.UntilSeen("Send").Seconds(0.5).Tap("Send").Seconds(0.5);
        // A second share is sent before the shop is closed, and the four seconds at the end leave
        // time for a late answer. Two sent shares still pay 5 coins, not 10, and closing the shop
        // loses none of them.
        stage.Tap("Share").UntilSeen("Send").Seconds(0.5).Tap("Send").Seconds(0.5).Press(Key.Escape).Seconds(4);
        Assert.Equal((false, 485), (stage.Sees("Shop"), CurrencyController.GetBalance()));
    }

    /// <summary>
    /// The wait is rounded to the nearest whole unit: 5500 seconds are 1.53 hours and read "2
    /// hours", 3700 are 1.03 and read "an hour".
    /// </summary>
    [Theory]
    [InlineData(22 * 3600, "22 hours")]
    [InlineData(5500, "2 hours")]
    [InlineData(3700, "an hour")]
    [InlineData(95, "2 minutes")]
    [InlineData(70, "a minute")]
    [InlineData(30, "30 seconds")]
    public void Who_shares_too_soon_is_told_how_long_to_wait(int secondsLeft, string wait)
    {
        using var stage = OpenShop();
        // The share time is stored before the clock moves on, so that exactly secondsLeft of the
        // period remain when the button is tapped.
        CUtils.SetActionTime("share_facebook");
        stage.Clock.Advance(TimeSpan.FromSeconds(FacebookManager.SHARE_PERIOD - secondsLeft));
        stage.Tap("Share").UntilSeen($"Please wait {wait} for the next share");
    }

    [Fact]
    public void Friends_are_invited_many_at_once()
    {
        using var stage = OpenShop();
        stage.Tap("Invite").Seconds(0.5).Tap("Play with friends").UntilSeen("50 friends are selected").Seconds(0.5).ReadsWell();
        Assert.Contains("Ada J.", stage.Texts);
        // With all friends selected the button clears the selection, and a second tap brings it
        // back.
        stage.Tap("Select all");
        Assert.True(stage.Sees("No friend is selected"));
        stage.Tap("Select all");
        // Unticking 11 of 50 leaves 39, one below the least number. ToList fixes the items before
        // their toggles change.
        foreach (var friend in Find.All<InviteFriendListItem>().Take(11).ToList())
            friend.ToggleCheck.IsOn = false;
        stage.Tap("Invite").UntilSeen("You need to invite at least 40 friends").Seconds(5);

        // One more tick makes 40, which is just enough. Single also proves that all 40 went out in
        // one request.
        Find.First<InviteFriendListItem>()!.ToggleCheck.IsOn = true;
        stage.Tap("Invite").Seconds(0.5).ReadsWell().Tap("Send").Seconds(0.5);
        Assert.Equal(("recipients", 40), ServiceRecords.Recent.Single(record => record.Service == "social").Fields[^1]);
        Assert.True(stage.Sees("Shop"));
        Assert.Empty(stage.Errors);
    }

    /// <summary>
    /// A page holds up to 50 friends and at least 40, except that a first page may also have none.
    /// Of 89 friends the second page would get 39, so page 1 gives 0..50 again; of 90 it gets 40
    /// and stands. With 39 in all the range is empty.
    /// </summary>
    [Theory]
    [InlineData(39, 0, 0, 0)]
    [InlineData(45, 0, 0, 45)]
    [InlineData(45, 1, 0, 45)]
    [InlineData(89, 1, 0, 50)]
    [InlineData(90, 1, 50, 90)]
    [InlineData(120, 1, 50, 100)]
    public void Friends_come_in_pages_that_are_large_enough_to_invite(int friends, int page, int from, int to) =>
        Assert.Equal(from..to, FacebookController.PageOf(friends, page));

    [Fact]
    public void Friends_on_the_map_get_on_by_and_by()
    {
        using var stage = OpenShop();
        stage.Tap("Invite").Seconds(0.5).Tap("Play with friends").UntilSeen("50 friends are selected");
        Assert.Equal((15, 5), (FacebookUtils.FriendAvatarUrls.Distinct().Count(), FacebookUtils.FriendLevels.Count));
        // The friend at index 4 has a score for level 17 and none for 18, so scores end where the
        // friend's progress does.
        Assert.InRange(FacebookUtils.GetFriendScore(4, level: 17), 1000, 2990);
        Assert.Equal(0, FacebookUtils.GetFriendScore(4, level: 18));

        for (var day = 0; day < 120; day++)
        {
            var before = FacebookUtils.FriendLevels;
            // Two calls on the same day may together move a friend by 2 levels at most, and never
            // back.
            FacebookUtils.ChangeFriendLevels();
            FacebookUtils.ChangeFriendLevels();
            Assert.All(FacebookUtils.FriendLevels.Zip(before), level => Assert.InRange(level.First - level.Second, 0, 2));
            QVGameManager.AdvancingDays++;
        }
        // Friends stop at the last level: equality would also fail for one who went past it.
        Assert.All(FacebookUtils.FriendLevels, level => Assert.Equal(CommonConst.TOTAL_LEVELS, level));
    }

    [Fact]
    public void A_platform_that_does_not_answer_is_no_dead_button()
    {
        using var stage = OpenShop(services: """ "Social": { "Fails": true } """);
        stage.Tap("Share").UntilSeen("Your friends cannot be reached right now.");
        // The failure is told to the player and must not be logged as an error too.
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void A_score_is_published_only_with_permission()
    {
        using var stage = OpenShop();
        var (friends, scores) = (FacebookController.Instance, new List<int>());
        // Makes the change, gives it a second to arrive, then asks for the score. GetScore has to
        // answer even without a score, with -1, or the list would come out shorter than three.
        void After(Action change)
        {
            change();
            stage.Seconds(1);
            friends.GetScore(scores.Add);
            stage.Seconds(1);
        }
        // Without the permission the 5 is dropped, so the first score read is -1. After the login
        // 7 is kept, until it is deleted.
        After(() => friends.PostScore(5));
        friends.CallFBLoginForPublish();
        stage.Seconds(0.5).Tap("Play with friends").Until(FacebookUtils.HasPublishActions);
        After(() => friends.PostScore(7));
        After(friends.DeleteScore);
        Assert.Equal([-1, 7, -1], scores);
    }

    [Fact]
    public void The_friend_selector_and_a_screenshot_reach_the_platform()
    {
        using var stage = OpenShop();
        var friends = FacebookController.Instance;
        friends.CallFBLoginForPublish();
        stage.Seconds(0.5).Tap("Play with friends").Until(() => friends.InvitableFriends.Count > 0).Seconds(0.5);
        (friends.FriendSelectorMax, friends.FriendSelectorFilters) = ("3", "no list");

        // The limit arrives as text, and a filter that is no list must not stop the request: three
        // recipients are still sent.
        friends.CallAppRequestAsFriendSelector();
        stage.Seconds(0.5).Tap("Send").Seconds(0.5);
        friends.Run(FacebookController.PostScreenshot());
        stage.Seconds(1);

        // The records stand in the order of sending, the request first and the screenshot second.
        // For the picture only the field's name is checked, not its size.
        var sent = ServiceRecords.Recent.Where(record => record.Service == "social").Select(record => record.Fields[^1]).ToList();
        Assert.Equal(("recipients", 3), sent[0]);
        Assert.Equal("bytes", sent[1].Item1);
        Assert.Empty(stage.Errors);
    }

    /// <summary>
    /// The caller owns the stage and has to dispose of it. The services text holds settings for the
    /// simulated services, such as a delay or a failure.
    /// </summary>
    static Stage OpenShop(string services = "")
    {
        var stage = WordStage.StartWithAds(level: 30, services: services);
        DialogController.Instance.ShowDialog(DialogType.Shop);
        return stage.Seconds(0.5);
    }
}
