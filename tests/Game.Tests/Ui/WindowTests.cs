/*
 * Opens windows over a stage and checks what the back key, taps and other windows do to them.
 * Plain is the common window: a card with its name and a button labelled Close and that name, so
 * the tests find windows and buttons by text. Kept and Single change how it closes and how often
 * it may be open. Growing is over within the 0.3 seconds that the tests wait where a window has to
 * be ready.
 */
using System.Numerics;
using Kestrane.Game.Core.Hooks;

namespace Kestrane.Game.Tests.Ui;

public class WindowTests
{
    [Fact]
    public void A_window_grows_and_then_the_back_key_closes_it()
    {
        using var stage = Stage.Start();
        var window = new Plain("First").Open();
        Assert.Equal(0.8f, window.WindowRect.Scale.X);

        // This press comes while the window still grows and is lost; the window finishes opening,
        // and a later press closes it.
        stage.Seconds(0.15).Press(Key.Escape);
        Assert.InRange(window.WindowRect.Scale.X, 0.9f, 1.2f);
        Assert.True(window.IsRunning);

        stage.Frames(2);
        Assert.Equal((1, true), (window.WindowRect.Scale.X, window.FinishedOpen));
        stage.Press(Key.Escape).Seconds(0.1);
        Assert.False(stage.Sees("First"));
        Assert.False(BackKey.IsScreenCovered);
    }

    [Fact]
    public void Of_several_windows_only_the_uppermost_can_be_left()
    {
        var beside = new Vector2(5, 5);
        var closed = new List<string>();
        using var stage = Stage.Start();
        foreach (var name in (string[])["Lower", "Upper", "Stubborn"])
            new Plain(name) { CanDismissWithBackButton = name != "Stubborn" }.Open().OnClosed.Add(() => closed.Add(name));
        // Stubborn refuses both, and neither reaches the windows beneath it. Once it is gone, the
        // back key takes Upper and the tap beside takes Lower.
        stage.Seconds(0.3).Press(Key.Escape).Tap(beside).Seconds(0.3);
        Assert.Empty(closed);

        stage.Tap("Close Stubborn").Seconds(0.3).Press(Key.Escape).Seconds(0.3);
        Assert.Equal("Stubborn, Upper", string.Join(", ", closed));
        stage.Tap(beside).Seconds(0.3);
        Assert.Equal("Stubborn, Upper, Lower", string.Join(", ", closed));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Two_slow_clicks_on_a_button_leave_open_what_it_opens(bool isOfTheSystem)
    {
        using var stage = Stage.Start(() => Scenes.Active.Root.Canvas("Screen").Button(Skin.Gold, "Play", Top(), () =>
        {
            if (isOfTheSystem)
                SystemCard.Show("First", "", canCancel: true);
            else
                new Plain("First").Open();
        }));
        var place = stage.PointOf("Play");
        // The button lies outside the card, so a click in its place counts as one beside the
        // window. At 0.8 seconds after the opening click this is still ignored; at 2 seconds it
        // closes the window.
        Click().Seconds(0.8);
        Click().Seconds(1.2);
        Assert.True(stage.Sees("First"));
        Click().Seconds(0.3);
        Assert.False(stage.Sees("First"));

        Stage Click() => stage.Press(place).Release(place);
    }

    [Fact]
    public void A_second_tap_on_a_closing_window_does_nothing()
    {
        var (claims, below) = (0, 0);
        using var stage = Stage.Start(
            () => Scenes.Active.Root.Canvas("Screen").Button(Skin.Gold, "Play", Middle(), () => below++));
        var window = new QVWindow().Open();
        window.WindowRect.Button(Skin.Green, "Claim", Middle(), () =>
        {
            claims++;
            window.CloseWindow();
        });

        var place = stage.Seconds(0.3).PointOf("Claim");
        // The second press lands while the window is closing: it must neither claim again nor
        // reach Play, which lies beneath in the same place. The last tap, once the window is gone,
        // is the one that counts below.
        stage.Tap(place).Press(place).Release(place).Seconds(0.3).Tap("Play");
        Assert.Equal((1, 1), (claims, below));
    }

    [Fact]
    public void A_tap_does_not_go_through_a_window_that_opens_under_the_finger()
    {
        var clicks = 0;
        using var stage = Stage.Start(
            () => Scenes.Active.Root.Canvas("Screen").Button(Skin.Gold, "Play", Middle(), () => clicks++));
        var place = stage.PointOf("Play");
        stage.Press(place);
        // The press began on the button, but the release comes when a window covers it, so no
        // click may come of it.
        new Plain("First").Open();
        stage.Release(place);
        Assert.Equal(0, clicks);
    }

    [Fact]
    public void A_second_copy_of_a_single_window_does_not_open()
    {
        using var stage = Stage.Start();
        var first = new Single("First").Open();
        // Open hands back the window that is already there, so a caller can get another one than
        // it made.
        Assert.Same(first, new Single("Second").Open());

        // One that is on its way out is not in the way of the next.
        first.CloseWindow();
        new Single("Third").Open();
        stage.Seconds(0.3);
        Assert.Equal((false, false, true), (stage.Sees("First"), stage.Sees("Second"), stage.Sees("Third")));
    }

    [Fact]
    public void A_window_that_is_kept_goes_at_once_and_opens_again_from_small()
    {
        using var stage = Stage.Start();
        var window = new Kept("Kept").Open();
        stage.Seconds(0.3);
        var control = window.Node.Get<PopupControl>()!;

        // Close respects both AllowedToClose and the manual mode, so neither of these calls closes
        // the window. ForceClose further down works although the manual mode is still set.
        window.AllowedToClose = false;
        control.Close();
        window.AllowedToClose = true;
        control.SetManualClose(true);
        control.Close();
        stage.Frames();
        Assert.True(window.IsTopModal());

        control.ForceClose();
        stage.Frames();
        Assert.False(QVModal.ModalOpen);
        Assert.Equal(Time.Now, QVModal.LastClosedTime);

        var below = new Plain("Opened meanwhile").Open();
        stage.Seconds(0.3);
        // Show brings the same window back above the newer one, again from 0.8. While it grows it
        // refuses the back key, until the override lets Escape close it early.
        window.Show();
        Assert.Equal((0.8f, false), (window.WindowRect.Scale.X, window.CanNativeClose));
        window.OverrideCanNativeClose(true);
        stage.Press(Key.Escape);
        Assert.True(below.IsShowing && below.IsTopModal());
    }

    [Fact]
    public void Windows_that_wait_come_one_after_the_other_and_go_with_their_scene()
    {
        using var stage = Stage.Start(() =>
        {
            Scenes.Register("Other", static _ => { });
            var screen = new Node("Screen").Add<Touchable>();
            new Plain("Opened by the player").Open();
            foreach (var name in (string[])["One", "Two", "Three"])
                PopupQueue.Add(PopupTurn.Gift, () => new Plain(name).Open());
        });
        foreach (var name in (string[])["Opened by the player", "One", "Two"])
        {
            stage.Seconds(0.3);
            // Single fails on a second name, so this also proves that the next window has not
            // opened yet.
            Assert.Equal(name, Assert.Single(stage.Texts, text => !text.StartsWith("Close")));
            stage.Press(Key.Escape).Seconds(0.1);
        }

        stage.UntilSeen("Three");
        // The scene changes while Three is open; the window must go with it, and so must its hold
        // on the back key.
        Scenes.Open("Other");
        stage.Seconds(0.3);
        Assert.Empty(stage.Texts);
        Assert.False(BackKey.IsScreenCovered);
        Assert.Empty(stage.Errors);
    }

    class Plain(string name) : QVWindow
    {
        protected override void OnCreated() =>
            Card(name, (600, 400)).Button(Skin.Gold, $"Close {name}", Middle(), CloseWindow, 400);
    }

    /// <summary>
    /// Closing hides it without an animation and leaves it alive, so that Show can bring it back.
    /// </summary>
    sealed class Kept(string name) : Plain(name)
    {
        protected override bool DestroyOnClose => false;

        protected override bool AnimateOnClose => false;
    }

    sealed class Single(string name) : Plain(name)
    {
        protected override bool AllowOnlyOneInstance => true;
    }
}
