using System.Collections;

namespace Kestrane.Game.Kit;

/// <summary>Shows one message after the other: each slides in from the upper edge, stays a while and leaves the same way.</summary>
sealed class Toaster : Component
{
    const float MostWidth = 760;
    const double UsualSeconds = 4;

    readonly Queue<(string Message, double Seconds)> waiting = [];
    Node plate = null!;
    Label label = null!;

    /// <summary>What is being said, until it begins to leave.</summary>
    public string? Shown { get; private set; }

    /// <param name="name">What it is called.</param>
    /// <param name="height">Where messages come to rest, as a part of the screen's height.</param>
    /// <param name="picture">What stands before the text, if anything.</param>
    /// <param name="onClick">Learns which message was touched; without it, touches go to what lies below.</param>
    public static Toaster Create(string name, float height, string? picture = null, Signal<string>? onClick = null)
    {
        var canvas = Scenes.Active.Root.Canvas(name, Layers.Toasts, turns: true);
        canvas.Persist();
        var image = canvas.Plate(Plates.Toast, Middle());
        image.CatchesTouches = onClick is not null;
        var plate = image.Node;
        plate.AnchorMin = plate.AnchorMax = new(0.5f, height);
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
        plate.Add<Button>().OnClick.Add(() => onClick?.Raise(label.Text));
        plate.Hide();
        return canvas.Add(new Toaster { plate = plate, label = label });
    }

    /// <summary>Queues a message unless so many equal ones wait already; a time below 0 is the usual one.</summary>
    public void Send(string message, double seconds, int mostEqual)
    {
        if (waiting.Count(toast => toast.Message == message) >= mostEqual)
            return;
        waiting.Enqueue((message, seconds < 0 ? UsualSeconds : seconds));
        if (!plate.ActiveSelf)
            this.Run(ShowAll());
    }

    IEnumerator ShowAll()
    {
        while (waiting.TryDequeue(out var toast))
        {
            Log.Info($"[Toast] {toast.Message}");
            Shown = label.Text = toast.Message;
            label.Node.Get<LayoutItem>()!.PreferredWidth = Math.Min(label.PreferredWidth, MostWidth);
            plate.Show();
            Layout.Now(plate);
            plate.Position = new(0, Outside);
            while (!Slide(0))
                yield return null;
            yield return Wait.Seconds(toast.Seconds);
            Shown = null;
            while (!Slide(Outside))
                yield return null;
            plate.Hide();
        }
    }

    float Outside => Node.Height * (1 - plate.AnchorMin.Y) + plate.Height;

    // A fifth of the way in each sixtieth of a second.
    bool Slide(float goal)
    {
        var left = (plate.Position.Y - goal) * MathF.Pow(0.8f, Time.Steps);
        var hasArrived = Math.Abs(left) < 0.1f;
        plate.Position = new(0, hasArrived ? goal : goal + left);
        return hasArrived;
    }
}
