using Kestrane.Game.Core.Commerce.Ads.Placement;
using Kestrane.Game.Core.Player.Boosters;
using Kestrane.Game.Core.Start.Configuration;

namespace Kestrane.Game.WordGame.Help;

/// <summary>
/// Introduces a booster in two steps: a card says what it does, then a spotlight waits for a tap on its button.
/// </summary>
[DialogSlot(DialogType.BoostersFtue)]
sealed class BoostersFtueDialog : Dialog
{
    static readonly PerGame<(BoosterType Type, Button? Target)> pending = new(() => default);

    readonly BoosterLook look = BoosterLook.Of(pending.Value.Type);
    readonly Button? target = pending.Value.Target;
    Node card = null!;
    Node dim = null!;

    /// <summary>Whether the player is doing what a tutorial asks for.</summary>
    public static bool IsLeading =>
        DialogController.Instance.Current is BoostersFtueDialog || HandBoosterController.Current?.IsPartOfTutorial == true;

    // The spotlight brings its own dimming, with a hole that taps go through.
    protected override bool ClosesWhenTouchedBeside => false;

    public static void SetPendingBooster(BoosterType type, Button? targetButton = null) => pending.Value = (type, targetButton);

    /// <summary>Shows the tutorial of a booster, which points at its button.</summary>
    public static void OpenBoostersFtue(BoosterType type, Button? targetButton, DialogShow show = DialogShow.REPLACE_CURRENT)
    {
        SetPendingBooster(type, targetButton);
        DialogController.Instance.ShowDialog(DialogType.BoostersFtue, show);
    }

    protected override void OnCreated()
    {
        Node.Add<HideBannerWhenEnable>();
        dim = Node.Child("Dim")!;
        card = Card(look.Title, (900, 1080), look: CardLook.Violet);
        card.Sunburst(Top(-30), 640, Palette.Sunlight).Node.SendToBack();
        var icon = card.Sticker(look.Picture, Middle(up: 250), 310);
        icon.GrowIn(0.15).Then(() => icon.Burst(Skin.Gold.Top, 640));
        icon.Hover();
        card.Part("Demo", Top(490), (700, 130)).Add(new BoosterDemo(look.DemoCells));
        card.Text(look.Promise, Top(660), 56, Palette.White, lines: 2);
        card.Button(Skin.Gold, "Try it", Bottom(60), TryIt).Sheen();
        Sound.Play("Chime");

        // The classic interface only points at its one free hint.
        if (!ExperimentHelper.IsUpdate2026Enabled())
            TryIt();
    }

    void TryIt()
    {
        if (!target.IsAlive())
        {
            Close();
            return;
        }
        card.Hide();
        dim.Hide();
        Node.Part("Step2", Fill()).Add(new BoosterSpotlight(target.Node, look.Prompt));
        Selection.Current = target;
        target.Guard = TapGuard.Leaving; // Whoever is told to tap need not wait.
        OnClosed.Add(() => target.Guard = TapGuard.Tool);

        // The tap that ends the tutorial also does what the button always does.
        target.OnClick.Add(Close, this);
    }
}
