using Kestrane.Game.Core.Events.LiveEvents.Screens;

namespace Kestrane.Game.Features.Events.VialSort.Screens;

/// <summary>The line above the tray. A refusal stays for a moment; the lack of points stays for as long as it lasts.</summary>
sealed class VialSortToast(Node pill, Label label) : Component
{
    const string NO_POINTS_TOAST_MESSAGE = "Earn more points to place vials!";
    const double MessageSeconds = 2;

    Routine? message;

    public bool LacksPoints
    {
        get;
        set
        {
            field = value;
            if (message is not { IsOver: false })
                Rest();
        }
    }

    public static VialSortToast Build(Node board, Place place)
    {
        var node = board.Part("Toast", place, (940, 76));
        var label = node.HintPill("", Middle(), node.Width);
        var pill = label.Node.Parent!;
        pill.Hide();
        return node.Add(new VialSortToast(pill, label));
    }

    public void ShowToast(string text)
    {
        message?.Stop();
        Say(text);
        message = this.Schedule(MessageSeconds, Rest);
    }

    /// <summary>Draws the eye to the lack of points.</summary>
    public void Nudge()
    {
        message?.Stop();
        Rest();
        pill.Bump(0.06f);
    }

    void Rest()
    {
        if (!LacksPoints)
            pill.Hide();
        else if (!pill.ActiveSelf || label.Text != NO_POINTS_TOAST_MESSAGE)
            Say(NO_POINTS_TOAST_MESSAGE);
    }

    void Say(string text)
    {
        label.Text = text;
        pill.Show();
        pill.PopIn();
    }
}
