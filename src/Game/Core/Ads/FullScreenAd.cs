namespace Kestrane.Game.Core.Ads;

/// <summary>
/// An ad that fills the window, whatever scene lies below. It leaves when its time is over; players may close it before, and
/// then have not watched it.
/// </summary>
sealed class FullScreenAd(double seconds, string countdown, Action? watched, Action closed) : Component
{
    const double SecondsToFade = 0.25;

    ProgressBar bar = null!;
    FadeGroup fade = null!;
    Tween time = null!;
    int left;
    bool isLeaving;

    /// <param name="seconds">How long it takes to watch it.</param>
    /// <param name="countdown">What is said before the number of seconds that are left.</param>
    /// <param name="watched">Called when the time is over.</param>
    /// <param name="closed">Called when it is gone.</param>
    public static void Open(double seconds, string countdown, Action? watched, Action closed)
    {
        var canvas = Parts.Overlay("Ad", Layers.Ads, turns: true);
        canvas.Add(new FullScreenAd(seconds, countdown, watched, closed));
    }

    protected override void OnCreated()
    {
        fade = Node.Add(new FadeGroup { Alpha = 0 });
        var ad = HouseAd.Any();
        Node.Part("Landscape", Fill()).Add(new Image { Painting = ad.View });
        var page = Node.Frame();
        page.Shine(Middle(up: 150));
        page.Title(ad.Title, Middle(up: 400), 100);
        page.Picture(ad.Picture, Middle(up: 140), 360).Node.Pulse();
        var card = page.Card("", (900, 200), Middle(up: -190));
        card.Text(ad.Text, Fill(20), 46, lines: 3);
        bar = page.ProgressBar(Middle(up: -380), 720);
        page.RoundButton(Sign.Close, "Close", TopRight(36, 60), Close);

        // The system's layer: dialogs that open below meanwhile must not take the key.
        BackKey.Add(this, () =>
        {
            Close();
            return true;
        }, BackLayer.System);
        fade.FadeTo(1, SecondsToFade).Unscaled();
        time = Node.Drive(0, (float)seconds, seconds, Show).Ease(Ease.Linear).Unscaled().Then(End);
    }

    void Show(float passed)
    {
        bar.Value = (float)(passed / seconds);
        var now = (int)Math.Ceiling(seconds - passed);
        if (now != left)
            bar.Text = $"{countdown}{left = now}";
    }

    void End()
    {
        watched?.Invoke();
        Leave();
    }

    void Close()
    {
        time.Stop();
        Leave();
    }

    void Leave()
    {
        if (isLeaving)
            return;
        isLeaving = true;
        fade.FadeTo(0, SecondsToFade).Unscaled().Then(() =>
        {
            Node.Destroy();
            closed();
        });
    }
}
