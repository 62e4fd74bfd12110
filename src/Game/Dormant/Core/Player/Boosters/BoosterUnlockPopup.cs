namespace Kestrane.Game.Dormant.Core.Player.Boosters;

/// <summary>
/// Tells the player of a booster that they have from now on, with some free uses. It waits unseen until it is shown. The game
/// uses <c>BoostersFtueDialog</c>.
/// </summary>
public sealed class BoosterUnlockPopup : QVDialogMono
{
    const double FadeDuration = 0.3;
    const double ScaleDuration = 0.4;
    const double SecondsToLeave = 0.15;

    FadeGroup overlayGroup = null!;
    Node panel = null!;
    Image iconImage = null!;
    Label titleText = null!;
    Label descriptionText = null!;
    Label freeCountText = null!;
    Action? onDismissed;

    /// <summary>Puts one above a screen.</summary>
    public static BoosterUnlockPopup Build(Node screen)
    {
        var part = screen.GetAbove<Canvas>()!.Root.Node.Part("Booster unlocked", Fill());
        part.Hide();
        part.Add(new Canvas { OverridesSorting = true, SortingOrder = Layers.Windows });
        return part.Add<BoosterUnlockPopup>();
    }

    public override void OnAndroidBackButtonPressed() => OnTryItClicked();

    /// <param name="title">The booster's name.</param>
    /// <param name="description">What it does.</param>
    /// <param name="icon">What it looks like, if it has a picture.</param>
    /// <param name="freeCount">How often the player can use it without paying.</param>
    /// <param name="onDismissed">Called when the player has seen it.</param>
    public void Show(string title, string description, string? icon, int freeCount, Action? onDismissed = null)
    {
        this.onDismissed = onDismissed;
        SetVisible(true);
        titleText.Text = title;
        descriptionText.Text = description;
        freeCountText.Text = $"FREE x{freeCount}";
        iconImage.Picture = icon is null ? null : Resources.Picture(icon);
        overlayGroup.Alpha = 0;
        overlayGroup.FadeTo(1, FadeDuration).Named("visible");
        panel.Scale = new(0.6f);
        panel.ScaleTo(1, ScaleDuration).Ease(Ease.OutBack).Named("visible");
        panel.Glitter();
    }

    public void SetVisible(bool visible)
    {
        Node.ActiveSelf = visible;
        overlayGroup.BlocksTouches = visible;
    }

    protected override void OnCreated()
    {
        overlayGroup = Node.Add<FadeGroup>();
        Node.Dim();
        panel = Node.Card("", (860, 1060));
        titleText = panel.Heading("", Top(40), 70);
        iconImage = panel.Picture("Icons/Gift", Top(160), 340);
        freeCountText = panel.Text("", Top(520), 64, Skin.Green.Foot);
        descriptionText = panel.Text("", Top(620), 46, lines: 3);
        panel.Button(Skin.Gold, "Try it", Bottom(60), OnTryItClicked);
    }

    void OnTryItClicked()
    {
        overlayGroup.BlocksTouches = false;
        overlayGroup.FadeTo(0, SecondsToLeave).Named("visible").Then(() =>
        {
            SetVisible(false);
            onDismissed?.Invoke();
        });
    }
}
