namespace Kestrane.Game.Ui.Transitions;

/// <summary>Lies over a screen, out of sight, until that has to wait for something.</summary>
/// <example><code>
/// var loading = page.Part("Loading", Fill()).Add&lt;LoadingScreen&gt;();
/// loading.SetActiveStatus(true);
/// </code></example>
public sealed class LoadingScreen : Component
{
    const float TileSize = 150;

    Node? screen;

    /// <summary>Shows or hides that something is on its way.</summary>
    public void SetActiveStatus(bool isShow) => Show(isShow, hasBorder: true);

    /// <summary>Keeps the player from the screen without a word, for what takes but a moment.</summary>
    public void SetBackgroundOnlyVisible(bool isVisible) => Show(isVisible, hasBorder: false);

    protected override void OnDisabled() => Show(false, hasBorder: false);

    void Show(bool isShow, bool hasBorder)
    {
        screen?.Destroy();
        screen = null;
        BackKey.Remove(this);
        if (!isShow)
            return;
        BackKey.Add(this, static () => true, BackLayer.Window);
        screen = Node.Part("Screen", Fill());
        screen.Dim(0.5f);
        screen.Add(new FadeGroup { Alpha = 0 }).FadeTo(1, 0.2).Unscaled();
        if (hasBorder)
            BuildBorder(screen.Card("", (720, 440), look: CardLook.Violet));
    }

    // The tiles hop one after the other, as long as it takes.
    static void BuildBorder(Node border)
    {
        for (var i = 0; i < 3; i++)
        {
            var tile = border.Tile("ABC"[i..(i + 1)], Middle((i - 1) * (TileSize + 30), 30), TileSize, gold: true).Node;
            tile.MoveBy(new(0, 46), 0.36).Ease(Ease.OutQuad).Delay(i * 0.18).Yoyo().Unscaled().Restless();
        }
        border.Text("Loading ...", Bottom(48), 56, Palette.White);
    }
}
