using System.Numerics;

namespace Kestrane.Game.Ui.Toasts;

/// <summary>
/// Shows one message after the other: each slides in from the upper edge, stays a while and leaves the same way. It leaves early
/// with its scene, and waits below an ad.
/// </summary>
sealed class Toaster : Component
{
    const double ToastDisplayTime = 4;
    const float InterpolationSpeed = 0.2f;
    const float CloseThreshold = 0.1f;

    // In the middle of a wide window lie letters, but one line at its upper edge covers only the title.
    const float TopWhenWide = 20;
    const float MostWidthWhenWide = 600;

    // Fits between the two columns of the home screen.
    const float MostWidth = 500;

    readonly Queue<(string Message, double HangTime)> toastQueue = [];
    Node toastContainer = null!;
    Label toastText = null!;
    Scene scene = null!;
    float hiddenPart;
    double hangTime;
    float height;

    public ToastState State { get; private set; }

    /// <summary>The current message, until it begins to leave.</summary>
    public string? Shown => State is ToastState.Showing or ToastState.Displayed ? toastText.Text : null;

    /// <param name="name">The node's name.</param>
    /// <param name="height">Where messages come to rest, as a part of the screen's height.</param>
    /// <param name="hiddenPart">How far above the screen they wait, as a part of their own height.</param>
    /// <param name="picture">An optional icon before the text.</param>
    /// <param name="onClick">Called with the tapped message; without it, taps pass through.</param>
    public static Toaster Create(
        string name, float height, float hiddenPart, string? picture = null, Action<string>? onClick = null)
    {
        var canvas = Parts.Overlay(name, Layers.Toasts, turns: true);
        var image = canvas.Plate(Plates.Toast, Middle());
        image.CatchesTouches = onClick is not null;
        var plate = image.Node;
        plate.Add(new StackLayout
        {
            Widths = Sizing.Preferred,
            Heights = Sizing.Preferred,
            Align = Align.Middle,
            Spacing = 24,
            Padding = new(56, 32, 56, 32),
        });
        plate.Add(new FitContent { Width = true, Height = true });
        if (picture is not null)
            plate.Picture(picture, Middle(), 96).Node.Add(new LayoutItem { PreferredWidth = 96, PreferredHeight = 96 });
        var label = plate.Text("", Middle(), 46, Palette.White);
        label.Node.Add<LayoutItem>();
        var button = plate.Add<Button>();
        button.OnClick.Add(static () => Sound.PlayButton());
        button.OnClick.Add(() => onClick?.Invoke(label.Text));
        plate.Hide();
        return canvas.Add(new Toaster { toastContainer = plate, toastText = label, hiddenPart = hiddenPart, height = height });
    }

    /// <summary>Queues a message unless too many equal ones are waiting; a negative time means the default.</summary>
    public void Send(string message, double hangTime, int mostEqual)
    {
        if (toastQueue.Count(toast => toast.Message == message) >= mostEqual)
            return;
        toastQueue.Enqueue((message, hangTime < 0 ? ToastDisplayTime : hangTime));
        if (State == ToastState.Hidden)
            DisplayNextToast();
    }

    /// <summary>Lets the current message leave.</summary>
    public void Leave()
    {
        if (State != ToastState.Hidden)
            State = ToastState.Hiding;
    }

    protected override void OnUpdate()
    {
        if (BackKey.AreWindowsCovered)
            return;
        if (scene != Scenes.Active)
            Leave();
        switch (State)
        {
            case ToastState.Showing:
                ShowToast();
                break;
            case ToastState.Displayed:
                DisplayToast();
                break;
            case ToastState.Hiding:
                HideToast();
                break;
        }
    }

    void DisplayNextToast()
    {
        if (!toastQueue.TryDequeue(out var toast))
            return;
        Log.Info($"Toasting {toast.Message}");
        ((toastText.Text, hangTime), scene) = (toast, Scenes.Active);
        toastText.Node.Get<LayoutItem>()!.PreferredWidth =
            Math.Min(toastText.PreferredWidth, Screen.IsLandscape ? MostWidthWhenWide : MostWidth);
        State = ToastState.Showing;
        Sound.Play("Bubble");
        toastContainer.Show();
        Layout.Now(toastContainer);
        toastContainer.AnchorMin = toastContainer.AnchorMax = new(0.5f, Find.First<ToastHeight>()?.Height
            ?? (Screen.IsLandscape ? 1 - (TopWhenWide + toastContainer.Height / 2) / Node.Height : height));
        toastContainer.Position = GetHiddenPosition();
    }

    void ShowToast()
    {
        if (SlideTo(GetShownPosition()))
            State = ToastState.Displayed;
    }

    void DisplayToast()
    {
        hangTime -= Time.Delta;
        if (hangTime <= 0)
            State = ToastState.Hiding;
    }

    void HideToast()
    {
        if (!SlideTo(GetHiddenPosition()))
            return;
        State = ToastState.Hidden;
        toastContainer.Hide();
        DisplayNextToast();
    }

    static Vector2 GetShownPosition() => default;

    Vector2 GetHiddenPosition() =>
        new(0, Node.Height * (1 - toastContainer.AnchorMin.Y) + toastContainer.Height * hiddenPart);

    // Independent of the frame rate.
    bool SlideTo(Vector2 goal)
    {
        var left = (toastContainer.Position - goal) * MathF.Pow(1 - InterpolationSpeed, Time.Steps);
        var hasArrived = left.Length() < CloseThreshold;
        toastContainer.Position = hasArrived ? goal : goal + left;
        return hasArrived;
    }
}
