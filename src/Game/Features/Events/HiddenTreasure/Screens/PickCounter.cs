using Kestrane.Game.Core.Events.LiveEvents.Screens;
using SkiaSharp;

namespace Kestrane.Game.Features.Events.HiddenTreasure.Screens;

/// <summary>The player's picks, and a hint where to get more while there are none.</summary>
public sealed class PickCounter : Component
{
    static readonly Plate pill = EventTheme.HiddenTreasure.Pill with { Rim = 0xFFFFCB45, RimWidth = 6, Shadow = 6 };

    Label count = null!;
    Tween? noPicksFeedback;

    /// <summary>Where picks fly from.</summary>
    public Node Icon { get; private set; } = null!;

    /// <summary>Stands beside the counter's own object, so that the board can place it.</summary>
    public Node Hint { get; private set; } = null!;

    /// <summary>The hint waits for this, so that it does not come up while the last pick is still swinging.</summary>
    public void Refresh()
    {
        RefreshPicksDisplay(HiddenPuzzleManager.Picks);
        Hint.SetShown(HiddenPuzzleManager.Picks < 1);
    }

    /// <summary>Wobbles and flashes red; false while it is still doing so.</summary>
    public bool PlayNoPicksFeedback()
    {
        if (noPicksFeedback is { IsOver: false })
            return false;
        Icon.PunchRotation(15, 0.5);
        count.Color = SKColors.Red;
        noPicksFeedback = count.ColorTo(Palette.White, 0.5).Delay(0.3);
        count.Node.ScaleTo(1.3f, 0.15).Yoyo(2);
        Hint.PunchScale(0.06f, 0.3);
        Sound.Play(Sound.Others.Incorrect);
        return true;
    }

    protected override void OnCreated()
    {
        Node.Decorate(pill);
        var disc = Node.Plate(new(0xFFFFFDE8, 0xFFFFD98A) { Corner = 0.5f, Rim = pill.Rim, RimWidth = 6 }, Left(-24), (104, 104));
        disc.CatchesTouches = false;
        Icon = disc.Node.Picture("UI/picks_icon", Middle(), 80).Node;
        count = Node.Text("", at => at.Fill(left: 84, right: 20), 56, Palette.White);
        count.MinSize = 24;
        Hint = Node.Parent!.HintPill("Win levels to earn pickaxes!", Middle(), 740).Node.Parent!;
        HiddenPuzzleUserData.OnPicksChanged.Add(OnPicksChanged);
        HiddenPuzzleManager.OnPicksEarned.Add(OnPicksEarned);
        Refresh();
    }

    void RefreshPicksDisplay(int picks) => count.Text = $"{picks}";

    void OnPicksChanged(int picks)
    {
        RefreshPicksDisplay(picks);
        Hint.ActiveSelf &= picks < 1;
    }

    void OnPicksEarned(int earned, int total) => Icon.PunchScale(0.2f, 0.3, vibrato: 5);
}
