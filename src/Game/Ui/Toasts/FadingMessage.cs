namespace Kestrane.Game.Ui.Toasts;

/// <summary>A short text on a dark plate at a fixed place, which fades in, stays and fades out.</summary>
public class FadingMessage(string text, double holdSeconds) : Component
{
    const double FadeSeconds = 0.3;

    FadeGroup fade = null!;

    public bool IsMessageShowing { get; private set; }

    /// <summary>Shows it from the start, also while it is showing.</summary>
    public void ShowMessage()
    {
        (IsMessageShowing, fade.Alpha) = (true, 0);
        fade.FadeTo(1, FadeSeconds).Named("message").Then(OnMessageShowComplete);
    }

    protected override void OnCreated()
    {
        fade = Node.Add(new FadeGroup { Alpha = 0, BlocksTouches = false });
        Node.Plate(Plates.Toast, Fill()).Node.Text(text, Fill(10), 40, Palette.White, lines: 2).MinSize = 30;
    }

    void OnMessageShowComplete() => fade.FadeTo(0, FadeSeconds).Delay(holdSeconds).Named("message").Then(OnMessageHideComplete);

    void OnMessageHideComplete() => IsMessageShowing = false;
}
