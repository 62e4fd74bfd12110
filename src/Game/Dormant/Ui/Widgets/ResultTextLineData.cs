using SkiaSharp;

namespace Kestrane.Game.Dormant.Ui.Widgets;

/// <summary>A line in a list of results: one text in the middle, or two at the sides with perhaps a cup between them.</summary>
public sealed record ResultTextLineData(
    string Text1, SKColor ColorText1, bool IsImageMark = false, string? Text2 = null, SKColor ColorText2 = default)
{
    public bool IsOneString => Text2 is null;
}
