/*
 * Plays the word game through WordStage, which starts a game, lets time pass, taps what carries a
 * given text or name and tells what can be seen. The tests follow the way from home into a level
 * and back, the gift of a set, the classic interface without a home, and the layout of many
 * feature entries. For the layout, Entry wraps a HomeEntry in a feature, so that Feature.Install
 * can put it on the screen.
 */
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.WordGame;
using Kestrane.Game.WordGame.Home;
using SkiaSharp;

namespace Kestrane.Game.Tests.WordGame;

public class HomeTests
{
    [Fact]
    public void A_run_begins_at_home_and_the_player_goes_back_and_forth()
    {
        using var stage = WordStage.Start(atHome: true).Seconds(1);
        Assert.Equal((true, true, false), (stage.Sees("Play"), stage.Sees("0/5"), stage.Sees("Daily")));

        stage.Tap("Play").Seconds(1);
        if (stage.Sees("Got it!"))
            stage.Tap("Got it!").Seconds(0.5);
        stage.Solve().UntilSeen("Next").Seconds(0.5).Tap("Next").UntilSeen("Level 2").Seconds(1);
        Assert.False(MainController.Instance.IsOnHomeScreen);

        // The background changes while the level is open, so the check after Escape shows that
        // home paints number 3 too, and not what it had at the start.
        MainController.Instance.OnBGUpdate(3);
        stage.Press(Key.Escape).Seconds(1);
        Assert.Equal((true, true), (stage.Sees("1/5"), stage.Sees("Daily")));
        Assert.Equal(Background.Numbered(3), Find.Named("Landscape")!.Get<Image>()!.Painting);
        Assert.True(stage.Tap("Play").Seconds(1).Sees("Shuffle"));
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void A_tap_on_the_set_shows_what_its_gift_holds()
    {
        using var stage = WordStage.Start(level: 2, atHome: true).Seconds(1);
        // Without this check, a "24" that stood there before the tap would let the next line pass.
        Assert.DoesNotContain(stage.Texts, text => text.EndsWith("24"));
        Assert.Contains(stage.Tap("Gift").Seconds(0.5).Texts, text => text.EndsWith("24"));
    }

    [Fact]
    public void The_classic_interface_has_no_home()
    {
        using var stage = WordStage.Start(level: 9, configuration: "\"Update2026V1\": 0", atHome: true).Seconds(1);
        Assert.Equal((false, false, true), (stage.Sees("Play"), stage.Sees("Back"), stage.Sees("Daily")));
        Assert.False(stage.Press(Key.Escape).Seconds(0.5).Tap("Pause").Seconds(0.5).Sees("Home"));
    }

    [Theory]
    [InlineData(420, 980)]
    [InlineData(540, 960)]
    [InlineData(1600, 900)]
    public void Many_entries_leave_each_other_room_and_a_broken_one_only_loses_its_own(int width, int height)
    {
        using var stage = WordStage.Start(level: 9).Expect("[Broken entry]");
        // Seven left, five right, one top and one more right make 14 entries; with Play that gives
        // the 15 parts expected below, the broken entry not among them.
        Side[] sides = [.. Enumerable.Repeat(Side.Left, 7), .. Enumerable.Repeat(Side.Right, 5), Side.Top, Side.Right];
        Feature.Install([
            .. sides.Select(side => new Entry(new("Event", "Icons/Pick", side, () => { }) { Timer = () => "2d 5h" })),
            new Entry(
                new("Broken", "Icons/Pick", Side.Right, () => { }) { IsShown = () => throw new InvalidOperationException() }),
        ]);
        stage.Host.PixelSize = new(width, height);
        stage.Frames(2).Tap("Back").Seconds(2.5);

        var parts = Find.All<EntryButton>().Select(entry => entry.Node).Append(stage.Element("Play")).Select(AreaOf).ToList();
        Assert.Equal(sides.Length + 1, parts.Count);
        // A rectangle intersects itself, so exactly one match means that it touches no other part.
        Assert.All(parts, part => Assert.Single(parts, part.IntersectsWith));
        Assert.All(parts, part => Assert.True(SKRect.Create(width, height).Contains(part)));
        if (width > height)
            Assert.DoesNotContain(parts, AreaOf(stage.Element("Logo")).IntersectsWith);
        Assert.Single(stage.Errors);

        static SKRect AreaOf(Node node)
        {
            // Standardized swaps edges that come out reversed on the screen, which the
            // intersection tests need.
            var (low, high) = (node.ToScreen(node.Min), node.ToScreen(node.Min + node.Size));
            return new SKRect(low.X, low.Y, high.X, high.Y).Standardized;
        }
    }

    sealed class Entry(HomeEntry entry) : Feature
    {
        public override HomeEntry HomeEntry => entry;
    }
}
