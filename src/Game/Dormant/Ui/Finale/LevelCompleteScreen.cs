using System.Numerics;
using SkiaSharp;

namespace Kestrane.Game.Dormant.Ui.Finale;

/// <summary>
/// A ready-made end of a level for games and modes without one of their own: a title, a mascot, a star and a count of coins, with
/// confetti between the dimming and the popup. It closes at any tap, or by itself. The game uses <c>LevelEndDialog</c>.
/// </summary>
public sealed class LevelCompleteScreen : Component
{
    FadeGroup dimmer = null!;
    FadeGroup content = null!;
    Node continueButton = null!;
    Action? onContinueCallback;
    bool isHiding;

    /// <summary>A resource; null for no mascot.</summary>
    public string? Mascot { get; set; } = "Avatars/Fox";

    public float DimmerAlpha { get; set; } = 0.8f;

    /// <summary>From how far left the mascot comes.</summary>
    public float MascotIntroOffsetX { get; set; } = 120;

    /// <summary>How far above its place it comes from.</summary>
    public float MascotIntroOffsetY { get; set; } = -12;

    public float MascotIdleFloatDistance { get; set; } = 14;

    public double MascotIdleDuration { get; set; } = 2.6;

    /// <summary>In degrees.</summary>
    public float MascotIdleTilt { get; set; } = 2.5f;

    public float MascotIdleScale { get; set; } = 1.02f;

    public double StarPopDelay { get; set; } = 0.3;

    public double StarPopDuration { get; set; } = 0.35;

    public double CoinCountDuration { get; set; } = 1;

    /// <summary>The seconds of one turn.</summary>
    public double RewardGlowSpinDuration { get; set; } = 12;

    public float RewardGlowPulseScale { get; set; } = 1.08f;

    public double RewardGlowPulseDuration { get; set; } = 1.8;

    public float PopupScaleFrom { get; set; } = 1.15f;

    public double PopupAnimDuration { get; set; } = 0.4;

    public double DimmerFadeDuration { get; set; } = 0.3;

    public float ButtonPulseScale { get; set; } = 1.1f;

    public double ButtonPulseDuration { get; set; } = 1;

    public double ConfettiDelay { get; set; } = 0.5;

    /// <summary>After how long it closes by itself; 0 for never.</summary>
    public double AutoCloseSeconds { get; set; } = 8;

    public bool IsShowing { get; private set; }

    public static LevelCompleteScreen CreateOrFind() =>
        Find.First<LevelCompleteScreen>(inactiveToo: true)
        ?? Scenes.Active.Root.Canvas(nameof(LevelCompleteScreen), Layers.Windows).Add<LevelCompleteScreen>();

    /// <summary>Shows it without rewards.</summary>
    /// <param name="title">Empty for "Well Done!".</param>
    /// <param name="subtitle">Part of the shared call; this screen does not show it.</param>
    /// <param name="ctaLabel">What the button says; empty for "Tap to continue".</param>
    /// <param name="onContinue">Called when it has closed by a tap or by itself.</param>
    /// <param name="autoCloseIn">The seconds until it closes by itself; 0 for never, below 0 for the usual ones.</param>
    public void Show(string title, string subtitle, string ctaLabel, Action? onContinue, double autoCloseIn = -1)
    {
        Hide();
        (IsShowing, isHiding, onContinueCallback) = (true, false, onContinue);
        BuildDimmer();
        BuildPopup(title.Length > 0 ? title : "Well Done!", ctaLabel.Length > 0 ? ctaLabel : "Tap to continue");
        if (Mascot is not null)
            LetMascotIn(content.Node.Picture(Mascot, Middle(right: -330, up: 40), 260));
        CallToAction(PopupAnimDuration + 0.12);
        if (autoCloseIn != 0)
            this.Schedule(autoCloseIn < 0 ? AutoCloseSeconds : autoCloseIn, OnContinuePressed);
    }

    /// <summary>Shows it with a star and coins.</summary>
    /// <param name="title">Empty for "Well Done!".</param>
    /// <param name="score">Part of the shared call; this screen does not show it.</param>
    /// <param name="stars">Above 0 for a star.</param>
    /// <param name="coinsEarned">What is counted up; 0 for no coins.</param>
    /// <param name="ctaLabel">What the button says; empty for "Tap to continue".</param>
    /// <param name="onContinue">Called when it has closed by a tap or by itself.</param>
    public void Show(string title, int score, int stars, int coinsEarned, string ctaLabel, Action? onContinue)
    {
        Show(title, subtitle: "", ctaLabel, onContinue);
        var starStart = PopupAnimDuration + StarPopDelay;
        var coinStart = starStart + (stars > 0 ? StarPopDuration * 0.45 : 0.08);
        if (stars > 0)
            PopStar(starStart);
        if (coinsEarned > 0)
            CountCoins(coinsEarned, coinStart);
        CallToAction(coinsEarned > 0 ? coinStart + 0.3 : stars > 0 ? starStart + StarPopDuration * 0.75 : PopupAnimDuration + 0.12);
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
        isHiding = true;
        this.StopRoutines();
        content.FadeTo(0, 0.2).Named("fade");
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
        back.Dim(DimmerAlpha).Node.Add(new Button { HasNavigation = false }).OnClick.Add(OnContinuePressed);
        dimmer = back.Add(new FadeGroup { Alpha = 0 });
        dimmer.FadeTo(1, DimmerFadeDuration).Named("fade");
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
        content.FadeTo(1, PopupAnimDuration * 0.6).Named("fade");
        popup.ScaleTo(PopupScaleFrom, PopupAnimDuration).Ease(Ease.OutBack).From();
        popup.Title(title, Middle(up: 480), 140).Node.ScaleTo(0.92f, PopupAnimDuration * 0.8).Ease(Ease.OutBack).From();
        continueButton = popup.Button(Skin.Green, ctaLabel, Middle(up: -560), OnContinuePressed, 720).Node;
    }

    void LetMascotIn(Image picture)
    {
        var (mascot, home) = (picture.Node, picture.Node.Position);
        (mascot.Position, mascot.Scale, mascot.Rotation) =
            (home + new Vector2(-MascotIntroOffsetX, MascotIntroOffsetY), new(0.96f), -MascotIdleTilt / 2);
        picture.Color = SKColors.White.WithAlpha(0);
        mascot.Sequence().Pause(PopupAnimDuration * 0.15)
            .Append(mascot.MoveTo(home, PopupAnimDuration * 0.9).Ease(Ease.OutCubic))
            .Join(mascot.ScaleTo(1, PopupAnimDuration).Ease(Ease.OutBack))
            .Join(mascot.TurnTo(0, PopupAnimDuration * 0.85))
            .Join(picture.FadeTo(1, PopupAnimDuration * 0.6))
            .Then(() =>
            {
                mascot.MoveYTo(home.Y + MascotIdleFloatDistance, MascotIdleDuration).Ease(Ease.InOutSine).Yoyo();
                mascot.TurnTo(MascotIdleTilt, MascotIdleDuration * 0.9).Ease(Ease.InOutSine).Yoyo();
                mascot.Pulse(MascotIdleScale, MascotIdleDuration);
            });
    }

    void PopStar(double start) => content.Node.After(start, () =>
    {
        var glow = content.Node.Part("Glow", Middle(up: 90), (760, 760));
        glow.SendToBack();
        var rays = glow.Add(new Rays { Color = Skin.Gold.Top.Fade(0.22f), CatchesTouches = false });
        rays.FadeTo(0, StarPopDuration * 0.65).From();
        glow.StopTweens();
        glow.TurnBy(360, RewardGlowSpinDuration).Ease(Ease.Linear).Climb();
        glow.ScaleTo(0.65f, StarPopDuration * 0.85).From().Then(() => glow.Pulse(RewardGlowPulseScale, RewardGlowPulseDuration));
        var star = content.Node.Picture("Icons/Star", Middle(up: 90), 420).Node;
        star.ScaleTo(0.45f, StarPopDuration).Ease(Ease.OutBack).From();
        star.TurnTo(-10, StarPopDuration).Ease(Ease.OutBack).From();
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
        row.Count(0, coins, CoinCountDuration, value => number.Text = $"{value:N0}").Delay(0.06);
        Sound.Play("Coins");
    });

    void CallToAction(double delay)
    {
        var (button, fade) = (continueButton, continueButton.GetOrAdd<FadeGroup>());
        (button.Scale, fade.Alpha) = (new(0.96f), 0);
        button.Sequence().Pause(delay).Append(button.ScaleTo(1, 0.28).Ease(Ease.OutBack)).Join(fade.FadeTo(1, 0.2))
            .Named("call").Then(() => button.Pulse(ButtonPulseScale, ButtonPulseDuration));
    }

    [GalleryPage("Shared finale")]
    static void ShowInGallery(Node page)
    {
        page.Button(Skin.Gold, "Star and coins", Top(100), () => CreateOrFind().Show("", 0, 1, 150, "", null), 700);
        page.Button(Skin.Violet, "Coins only", Top(320), () => CreateOrFind().Show("", 0, 0, 150, "", null), 700);
    }
}
