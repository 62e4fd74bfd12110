/*
 * Builds the closing popup of a level anew on each showing and tears it down afterwards. Show
 * clears what is there, builds the dimmer before the popup, then schedules the entrances of the
 * mascot, the rewards and the button. Taps, the button and the timer all lead to
 * OnContinuePressed, which fades both groups out, destroys the children and only then calls back.
 * The star, coin and button steps use fields that BuildPopup fills, so it has to run first.
 */
using System.Numerics;
using SkiaSharp;

namespace Kestrane.Game.Ui.Finale;

/// <summary>
/// A ready-made end of a level for games and modes without one of their own: a title, a mascot, a star and a count of coins,
/// with confetti between the dimming and the popup. It closes at any tap, or by itself.
/// </summary>
public sealed class LevelCompleteScreen : Component
{
    const double PopupSeconds = 0.4;
    const double StarPopDelay = 0.3;
    const double StarPopSeconds = 0.35;
    const double ConfettiDelay = 0.5;
    const double AutoCloseSeconds = 8;

    FadeGroup dimmer = null!;
    FadeGroup content = null!;
    Node continueButton = null!;
    Action? onContinueCallback;
    bool isHiding;

    /// <summary>A resource; null for no mascot.</summary>
    public string? Mascot { get; set; } = "Avatars/Fox";

    public bool IsShowing { get; private set; }

    public static LevelCompleteScreen CreateOrFind() =>
        Find.First<LevelCompleteScreen>(inactiveToo: true)
        ?? Scenes.Active.Root.Canvas(nameof(LevelCompleteScreen), Layers.Windows).Add<LevelCompleteScreen>();

    /// <summary>Shows it without rewards. It closes by itself after some seconds, unless these are 0.</summary>
    public void Show(string title, string ctaLabel, Action? onContinue, double autoCloseIn = -1)
    {
        // Must come before the flags are set, as it turns IsShowing off. A showing that is still
        // open is cleared here and its callback dropped uncalled.
        Hide();
        (IsShowing, isHiding, onContinueCallback) = (true, false, onContinue);
        BuildDimmer();
        BuildPopup(title.Length > 0 ? title : "Well Done!", ctaLabel.Length > 0 ? ctaLabel : "Tap to continue");
        if (Mascot is not null)
            LetMascotIn(content.Node.Picture(Mascot, Middle(right: -330, up: 40), 260));
        CallToAction(PopupSeconds + 0.12);
        // A negative time, the default, means 8 seconds.
        if (autoCloseIn != 0)
            this.Schedule(autoCloseIn < 0 ? AutoCloseSeconds : autoCloseIn, OnContinuePressed);
    }

    /// <summary>
    /// Shows the plain version first, with its 8 seconds, then adds the rewards to the built popup.
    /// Any positive number of stars gives the same single star; zero or negative amounts add
    /// nothing.
    /// </summary>
    public void Show(string title, int stars, int coinsEarned, string ctaLabel, Action? onContinue)
    {
        Show(title, ctaLabel, onContinue);
        const double starStart = PopupSeconds + StarPopDelay;
        // Coins start while the star is still popping: 0.7 + 0.35 * 0.45 = 0.8575 seconds, or 0.78
        // without a star.
        var coinStart = starStart + (stars > 0 ? StarPopSeconds * 0.45 : 0.08);
        if (stars > 0)
            PopStar(starStart);
        if (coinsEarned > 0)
            CountCoins(coinsEarned, coinStart);
        // Times the button anew, after the last reward has begun: 1.1575 seconds with star and
        // coins, 1.08 with coins alone, 0.9625 with a star alone, 0.52 with neither.
        CallToAction(coinsEarned > 0 ? coinStart + 0.3 : stars > 0 ? starStart + StarPopSeconds * 0.75 : PopupSeconds + 0.12);
    }

    /// <summary>Takes it away at once, without calling back.</summary>
    public void Hide()
    {
        IsShowing = false;
        this.StopRoutines();
        Node.DestroyChildren();
    }

    public void HideAnimated(Action? onComplete)
    {
        if (!IsShowing)
        {
            onComplete?.Invoke();
            return;
        }
        // Makes OnContinuePressed ignore further taps during the fade, which would otherwise start
        // it again. It stays set until the next Show.
        isHiding = true;
        this.StopRoutines();
        content.FadeTo(0, 0.2).Named("fade");
        // This is the longer of the two fades, so the popup is gone by its end. Hide comes before
        // the callback, which can then call Show without losing the new content.
        dimmer.FadeTo(0, 0.25).Named("fade").Then(() =>
        {
            Hide();
            onComplete?.Invoke();
        });
    }

    public void OnContinuePressed()
    {
        if (IsShowing && !isHiding)
            HideAnimated(onContinueCallback);
    }

    void BuildDimmer()
    {
        var back = Node.Part("Dimmer", Fill());
        back.Dim(0.8f).Node.Add(new Button { HasNavigation = false }).OnClick.Add(OnContinuePressed);
        dimmer = back.Add(new FadeGroup { Alpha = 0 });
        dimmer.FadeTo(1, 0.3).Named("fade");
        back.After(ConfettiDelay, () => PlayWinEffect(back)).Unscaled();
        Sound.Play("Complete");
    }

    static void PlayWinEffect(Node layer)
    {
        layer.Confetti();
        Log.Info($"[LevelCompleteScreen] Playing {Find.Below<Particles>(layer).Count()} particle systems");
    }

    void BuildPopup(string title, string ctaLabel)
    {
        var popup = Node.Part("Content", Middle(), (1080, 1500));
        content = popup.Add(new FadeGroup { Alpha = 0 });
        content.FadeTo(1, PopupSeconds * 0.6).Named("fade");
        popup.ScaleTo(1.15f, PopupSeconds).Ease(Ease.OutBack).From();
        popup.Title(title, Middle(up: 480), 140).Node.ScaleTo(0.92f, PopupSeconds * 0.8).Ease(Ease.OutBack).From();
        continueButton = popup.Button(Skin.Green, ctaLabel, Middle(up: -560), OnContinuePressed, 720).Node;
    }

    static void LetMascotIn(Image picture)
    {
        const double idleSeconds = 2.6;
        const float tilt = 2.5f;
        // The place must be read before the next line shifts the picture, for the entrance ends
        // there and the idle motion swings from it.
        var (mascot, home) = (picture.Node, picture.Node.Position);
        (mascot.Position, mascot.Scale, mascot.Rotation) = (home + new Vector2(-120, -12), new(0.96f), -tilt / 2);
        picture.Color = SKColors.White.WithAlpha(0);
        mascot.Sequence().Pause(PopupSeconds * 0.15)
            .Append(mascot.MoveTo(home, PopupSeconds * 0.9).Ease(Ease.OutCubic))
            .Join(mascot.ScaleTo(1, PopupSeconds).Ease(Ease.OutBack))
            .Join(mascot.TurnTo(0, PopupSeconds * 0.85))
            .Join(picture.FadeTo(1, PopupSeconds * 0.6))
            .Then(() =>
            {
                // Begins after the longest joined tween, about 0.46 seconds in. Bobbing takes 2.6
                // seconds each way and tilting 2.34, so the two drift out of step.
                mascot.MoveYTo(home.Y + 14, idleSeconds).Ease(Ease.InOutSine).Yoyo();
                mascot.TurnTo(tilt, idleSeconds * 0.9).Ease(Ease.InOutSine).Yoyo();
                mascot.Pulse(1.02f, idleSeconds);
            });
    }

    void PopStar(double start) => content.Node.After(start, () =>
    {
        var glow = content.Node.Part("Glow", Middle(up: 90), (760, 760));
        // The glow is made after the title and the mascot and has to be moved behind them; the
        // star, added later, stays in front.
        glow.SendToBack();
        var rays = glow.Add(new Rays { Color = Skin.Gold.Top.Fade(0.22f), CatchesTouches = false });
        rays.FadeTo(0, StarPopSeconds * 0.65).From();
        glow.StopTweens();
        glow.TurnBy(360, 12).Ease(Ease.Linear).Climb();
        glow.ScaleTo(0.65f, StarPopSeconds * 0.85).From().Then(() => glow.Pulse(1.08f, 1.8));
        var star = content.Node.Picture("Icons/Star", Middle(up: 90), 420).Node;
        star.ScaleTo(0.45f, StarPopSeconds).Ease(Ease.OutBack).From();
        star.TurnTo(-10, StarPopSeconds).Ease(Ease.OutBack).From();
        Sound.Play("Star");
    });

    void CountCoins(int coins, double start) => content.Node.After(start, () =>
    {
        var row = content.Node.Part("Coins", Middle(up: -300), (460, 140));
        row.Picture("Icons/Coin", Left(40), 130);
        var number = row.Title("0", at => at.Fill(left: 170), 104);
        row.Add<FadeGroup>().FadeTo(0, 0.18).From();
        row.ScaleTo(0.84f, 0.28).Ease(Ease.OutBack).From();
        row.MoveBy(new(0, -22), 0.28).From();
        row.Count(0, coins, 1, value => number.Text = $"{value:N0}").Delay(0.06);
        Sound.Play("Coins");
    });

    void CallToAction(double delay)
    {
        // Runs twice in a showing with rewards, so the fade group is reused rather than added
        // again. The button turns small and invisible at once and stays so until the delay is
        // over.
        var (button, fade) = (continueButton, continueButton.GetOrAdd<FadeGroup>());
        (button.Scale, fade.Alpha) = (new(0.96f), 0);
        button.Sequence().Pause(delay).Append(button.ScaleTo(1, 0.28).Ease(Ease.OutBack)).Join(fade.FadeTo(1, 0.2))
            .Named("call").Then(() => button.Pulse(1.1f, 1));
    }

    [GalleryPage("Shared finale")]
    static void ShowInGallery(Node page)
    {
        // Empty texts bring out the default title and button label.
        page.Button(Skin.Gold, "Star and coins", Top(100), () => CreateOrFind().Show("", 1, 150, "", null), 700);
        page.Button(Skin.Violet, "Coins only", Top(320), () => CreateOrFind().Show("", 0, 150, "", null), 700);
    }
}
