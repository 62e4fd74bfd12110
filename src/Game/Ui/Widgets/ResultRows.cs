using SkiaSharp;

namespace Kestrane.Game.Ui.Widgets;

/// <summary>Builds the rows of a list of results.</summary>
public static class ResultRows
{
    static readonly Skin[] skins = [Skin.Green, Skin.Gold, Skin.Violet];

    public static PushButton ResultButton(this Node parent, Place place, string name, int color, Action callback) =>
        parent.Button(skins[color], name, place, callback, 600, 140);

    /// <summary>One text in the middle, or two at the sides with perhaps a cup between them.</summary>
    public static Node ResultLine(
        this Node parent, Place place, (string Text, SKColor Color) first,
        (string Text, SKColor Color)? second = null, bool hasCup = false)
    {
        var line = parent.Panel(place, (800, 100));
        line.Text(first.Text, second is null ? Middle() : Left(20), 48, first.Color, 320);
        if (second is var (text, color))
            line.Text(text, Right(20), 48, color, 320);
        if (hasCup)
            line.Picture("Icons/Trophy", Middle(), 80);
        return line;
    }
}
