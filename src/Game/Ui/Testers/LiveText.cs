/*
 * Create builds a hidden plate that fits its text and puts this component on it; OnUpdate then
 * replaces the text with what the given function returns.
 */
namespace Kestrane.Game.Ui.Testers;

/// <summary>An overlay text that is refreshed twice a second while shown.</summary>
sealed class LiveText(Label label, Func<string> write) : Component
{
    const double Seconds = 0.5;

    double next;

    public static LiveText Create(Node canvas, Place place, Func<string> write)
    {
        var plate = canvas.Plate(SheetParts.Veil, place);
        plate.CatchesTouches = false;
        plate.Node.Add(new StackLayout { Widths = Sizing.Preferred, Heights = Sizing.Preferred, Padding = new(24, 16, 24, 20) });
        plate.Node.Add(new FitContent { Width = true, Height = true });
        plate.Node.SendToBack();
        plate.Node.Hide();
        return plate.Node.Add(new LiveText(plate.Node.Print("", Middle()), write));
    }

    protected override void OnUpdate()
    {
        if (Time.UnscaledNow < next)
            return;
        // Counted from now and not from the missed moment, so a long gap brings one write, not a
        // burst.
        next = Time.UnscaledNow + Seconds;
        label.Text = write();
    }
}
