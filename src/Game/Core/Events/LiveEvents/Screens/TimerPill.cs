namespace Kestrane.Game.Core.Events.LiveEvents.Screens;

/// <summary>
/// A stopwatch and a countdown. It asks for its text a few times a second, grows with it, and is not seen without one.
/// </summary>
public sealed class TimerPill(Node pill, Label label, Func<string> text) : Component
{
    const double Interval = 0.25;
    const float LeastWidth = 250;

    double next;

    public Label Label => label;

    public void Refresh()
    {
        next = Time.UnscaledNow + Interval;
        label.Text = text();
        pill.ActiveSelf = label.Text.Length > 0;

        // In steps, so that it does not twitch with every digit.
        pill.Size = pill.Size with { X = Math.Max(LeastWidth, MathF.Ceiling((label.PreferredWidth + 110) / 50) * 50) };
    }

    protected override void OnEnabled() => Refresh();

    protected override void OnUpdate()
    {
        if (Time.UnscaledNow >= next)
            Refresh();
    }
}
