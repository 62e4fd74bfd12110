using SkiaSharp;

namespace Kestrane.Game.Ui.Controls;

/// <summary>
/// A button with a picture and a tag that shows the stock, or the price when there is none, or the level that unlocks it.
/// </summary>
public sealed class ToolButton : Component
{
    public required PushButton Button { get; init; }

    public required Image Picture { get; init; }

    public required Image Tag { get; init; }

    public required Image Coin { get; init; }

    public required Label Label { get; init; }

    public void ShowCount(int count) => Show($"x{count}", Skin.Green.Lip, width: 130);

    public void ShowPrice(int coins)
    {
        if (coins > 0)
            Show($"{coins}", Palette.DeepNight, hasCoin: true);
        else
            Show("Free", Skin.Green.Lip);
    }

    /// <param name="level">Counted from 1.</param>
    public void ShowLevel(int level) => Show($"Level {level}", Palette.DeepNight, width: 210);

    void Show(string text, SKColor color, bool hasCoin = false, float width = 150)
    {
        Tag.Node.Size = Tag.Node.Size with { X = width };
        Label.Text = text;
        Label.Node.Fill(left: hasCoin ? 44 : 0);
        if (hasCoin && !Coin.Enabled)
            Button.Renew();
        Coin.Enabled = hasCoin;
        Tag.Painting = Plate.Flat(color);
    }
}
