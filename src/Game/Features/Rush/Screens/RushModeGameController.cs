/*
 * Connects the game screen to the rush controller and plays the rush's effects there. OnCreated
 * reports the level, resumes the clock and subscribes to ads, the start of a run, the clock and
 * found words. Each effect gets an overlay of its own that soon destroys itself. The point and the
 * countdown also need the rush's button on the screen and are left out when it is missing.
 */
using System.Numerics;
using Kestrane.Game.Core.Commerce.Ads;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.WordGame;
using Kestrane.Game.WordGame.Board;
using Kestrane.Game.WordGame.Home;

namespace Kestrane.Game.Features.Rush.Screens;

/// <summary>
/// The rush on the game screen. It lets the clock run, but not during an ad, and reports the level; during a run it marks the
/// start, each point and the last seconds.
/// </summary>
sealed class RushModeGameController : Component
{
    const int CountedSeconds = 5;

    static QVRushModeController Rush => QVRushModeController.Instance;

    static Node? Button => Find.All<EntryButton>().FirstOrDefault(button => button.Entry.Title == RushModeButton.Title)?.Picture;

    protected override void OnCreated()
    {
        QVRushModeController.SetCurrentLevel(Prefs.UnlockedLevel);
        Rush.ResumeRushGame();
        GameAdManager.Instance.OnInterstitialShownCallback.Add(Rush.PauseRushGame, this);
        GameAdManager.Instance.OnInterstitialDismissedCallback.Add(Rush.ResumeRushGame, this);
        QVRushModeController.OnRushModeStarted.Add(ShowStart, this);
        QVRushModeController.OnRushModeRemainingTimeUpdated.Add(CountDown, this);
        WordRegion.OnAnswerFound.Add(line => ShowPoint(line.Node), this);
    }

    /// <summary>
    /// Everything on the canvas goes with it, so the time given must outlast the effect. ShowStart,
    /// for example, needs 0.15 + 0.3 + 0.6 + 0.25 = 1.3 of its 1.5 seconds.
    /// </summary>
    static Node Overlay(double seconds)
    {
        var canvas = Scenes.Active.Root.Canvas("Rush cheer", Layers.Banner, turns: true);
        canvas.After(seconds, canvas.Destroy);
        return canvas;
    }

    static void ShowStart()
    {
        var cheer = Overlay(1.5).Part("Start", Middle(), (900, 600));
        cheer.Sunburst(Middle(), 900, Palette.Sunlight);
        cheer.Picture("Rush/Watch", Middle(up: 120), 620);
        cheer.Framed(RushWindow.Look.Panel, Bottom(20), (640, 220)).Node.Title("GO!", Fill(24), 170, RushWindow.Look.Skin.Lip);
        // Starts at nothing, so the cheer stays unseen during the first pause and grows with the
        // sound.
        cheer.Scale = Vector2.Zero;
        cheer.Sequence()
            .Pause(0.15)
            .Call(static () => Sound.Play("Whoosh"))
            .Append(cheer.ScaleTo(1, 0.3).Ease(Ease.OutBack))
            .Pause(0.6)
            .Append(cheer.ScaleTo(0, 0.25).Ease(Ease.InBack));
    }

    static void ShowPoint(Node word)
    {
        if (!Rush.HasRushModeStarted || MainController.Instance.Played.IsWon || Button is not { } goal)
            return;
        var disc = Plate.Chip(RushWindow.Look.Skin, rim: 6);
        var point = Overlay(1.6).Plate(disc, Middle(), (120, 120));
        point.CatchesTouches = false;
        point.Node.Outlined("+1", Fill(8), 68, RushWindow.Look.Skin.Lip);
        // The middle of the word's right edge. It goes through world space because the word and
        // the point hang on different canvases.
        point.Node.WorldPosition = word.ToWorld(word.Min + word.Size * new Vector2(1, 0.5f));
        point.Node.PopIn();
        // The flight ends after 0.4 + 0.55 = 0.95 seconds, before the overlay goes at 1.6, so the
        // point is hidden on arrival while the button bounces.
        point.Node.FlyTo(goal, 0.55).Ease(Ease.InQuad).Delay(0.4).Then(() =>
        {
            point.Node.Hide();
            goal.PunchScale(0.3f, 0.3, elasticity: 0.5f);
            Sound.Play("Pop");
        });
    }

    static void CountDown(TimeSpan left)
    {
        if (left.TotalSeconds > CountedSeconds || Button is not { } button)
            return;
        // The pitch rises as time runs out: 1.0 at 5 seconds left, 1.4 at 1.
        Sound.Play("Tick", pitch: 1.5f - (float)left.TotalSeconds * 0.1f);
        var digit = Overlay(0.9).Title($"{left.Seconds}", Middle(), 170, Skin.Red.Lip, 200);
        digit.Node.WorldPosition = button.ToWorld(button.Middle + new Vector2(0, 170));
        digit.Node.PopIn();
        button.ShakeRotation(14, 0.4);
    }
}
