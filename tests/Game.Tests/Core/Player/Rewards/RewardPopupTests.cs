/*
 * Plays the reward popups on a running stage and checks their timing, their layout and the order
 * in which callbacks run. Requests go in through RewardPopup or RewardHelper, and the clock is
 * moved on in fractions of a second between the checks. RewardPopup.Instance and the
 * OnRewardPopupDismissed hook are shared by the requests, so several tests watch what is left in
 * them when a popup closes or its scene goes.
 */
using System.Numerics;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Chests;
using Kestrane.Game.Core.Player.Rewards.Screens;

namespace Kestrane.Game.Tests.Core.Player.Rewards;

public class RewardPopupTests
{
    /// <summary>
    /// Coins(3) gives three items, of 1, 2 and 3 coins.
    /// </summary>
    static List<RewardItemVis> Coins(int count) => [.. Enumerable.Range(1, count).Select(RewardHelper.Coins)];

    [Fact]
    public void Items_pop_in_one_after_the_other_and_taps_do_nothing_until_the_button_shows()
    {
        using var game = WordStage.Start(level: 3);
        var isDismissed = false;

        RewardPopup.ShowRewards("REWARD", null, Coins(3), () => isDismissed = true);

        game.Seconds(0.55);
        var items = Find.First<RewardDisplay>()!.Items;
        Assert.Empty(items);
        game.Seconds(0.2);
        // The list read while it was empty is the one that fills. At 0.75 seconds the third item
        // is still at scale zero.
        Assert.Equal([true, true, false], items.Select(item => item.Node.Scale.X > 0));
        game.Tap(new Vector2(5, 5)).Press(Key.Escape).Seconds(0.35);
        Assert.False(game.Sees("CONTINUE") || isDismissed);
        game.Seconds(0.5).Tap("CONTINUE").Seconds(0.3);
        Assert.True(isDismissed);
    }

    [Fact]
    public void A_popup_can_be_told_to_close_by_itself()
    {
        using var game = WordStage.Start(level: 3);
        RewardOptions.ShowBriefly();

        // The button is still there 1.8 seconds after it shows, and the popup is gone by 2.4, with
        // no tap in between.
        Assert.True(game.UntilSeen("CONTINUE").Seconds(1.8).Sees("CONTINUE"));
        game.Seconds(0.6);

        Assert.Null(RewardPopup.Instance);
    }

    [Theory]
    [InlineData(9, 3)]
    [InlineData(10, 4)]
    public void Many_rewards_get_a_fourth_column(int count, int columns)
    {
        // Nine items still fit three columns as three full rows; the tenth brings the fourth
        // column.
        using var game = WordStage.Start(level: 3);

        RewardPopup.ShowRewards("REWARD", null, Coins(count));

        game.Seconds(1);
        Assert.Equal(columns, Find.First<RewardDisplay>()!.Columns);
    }

    [Fact]
    public void Requests_wait_for_each_other_and_packs_open_after_the_last()
    {
        using var game = WordStage.Start(level: 3);
        List<string> order = [];
        // The hook stands in for the opening of packs, so its place in the list shows when that
        // would happen.
        RewardHelper.OnRewardPopupDismissed.Add(() => order.Add("packs"));

        RewardHelper.ShowChestRewards(ChestManager.GetChest("chest_gold"), () => order.Add("first"));
        game.UntilSeen("Tap to Claim").Seconds(0.4).Tap("Tap to Claim");
        RewardPopup.ShowRewards("REWARD", null, Coins(1), () => order.Add("second"));
        game.UntilSeen("CONTINUE").Seconds(0.4);

        Assert.False(game.Sees("chest_gold"));
        RewardPopup.Instance!.Hide();
        game.Seconds(0.5);
        // Two requests lead to a single "packs", which comes before the second request's own
        // callback.
        Assert.Equal(["first", "packs", "second"], order);
    }

    [Fact]
    public void Rewards_that_were_missed_are_told_in_the_storys_room_too()
    {
        using var game = StoryStage.Start(popups: [PopupTurn.EventResult]);
        RewardHelper.ShowMissedRewards([new() { rewardType = "coins", amount = 5 }]);
        game.UntilSeen("Missed Rewards");
    }

    [Fact]
    public void A_popup_that_goes_with_its_scene_opens_no_pack_and_blocks_no_later_one()
    {
        using var game = WordStage.Start(level: 3);
        var dismissals = 0;
        RewardHelper.OnRewardPopupDismissed.Add(() => dismissals++);
        RewardPopup.ShowRewards("REWARD", null, Coins(1));

        game.Seconds(2);
        // Opening the active scene anew takes the popup down without a dismissal. Instance must
        // become null, or the level's popup below would go on waiting.
        Scenes.Open(Scenes.Active.Name);
        game.Until(() => RewardPopup.Instance is null).Seconds(1);
        RewardHelper.ShowLevelComplete(3, 10);

        game.UntilSeen("CONTINUE");
        Assert.Equal(0, dismissals);
    }

    [Fact]
    public void A_tooltip_stays_on_the_screen_and_goes_at_a_touch_elsewhere()
    {
        using var game = WordStage.Start(level: 3);
        // The chest sits in the top left corner, where a tooltip merely centred on it would leave
        // the screen.
        var corner = Scenes.Active.Root.Canvas("Test", Layers.Windows).Dim().Node.Part("Chest", TopLeft(), (100, 100));

        var tooltip = ChestContentTooltip.Show(corner, [new RewardItem("chest", 1, "chest_gold")])!;

        game.Seconds(1);
        Assert.True(game.Sees("+800") && tooltip.Node.Child("Panel")!.IsInSight);
        // The tap lands away from the tooltip, and a single frame is enough for its text to go.
        Assert.False(game.Tap(new Vector2(400, 100)).Frames().Sees("+800"));
    }
}
