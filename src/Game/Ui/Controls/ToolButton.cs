using SkiaSharp;

namespace Kestrane.Game.Ui.Controls;

/// <summary>A button with a picture and a tag that shows the stock, or the price when there is none.</summary>
public sealed class ToolButton : Component
{
    public required PushButton Button { get; init; }

    public required Image Picture { get; init; }

    public required Image Tag { get; init; }

    public required Image Coin { get; init; }

    public required Label Label { get; init; }

    public void ShowCount(int count) => Show($"x{count}", Skin.Green.Foot);

    public void ShowPrice(int coins)
    {
        if (coins > 0)
            Show($"{coins}", Palette.DeepNight, hasCoin: true);
        else
            Show("Free", Skin.Green.Foot);
    }

    void Show(string text, SKColor color, bool hasCoin = false)
    {
        Label.Text = text;
        Label.Node.Fill(left: hasCoin ? 44 : 0);
        Coin.Enabled = hasCoin;
        Tag.Painting = Plate.Flat(color);
    }
}
