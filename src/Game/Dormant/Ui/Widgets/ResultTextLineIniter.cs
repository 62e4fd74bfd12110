/*
 * Builds a result line on a panel, with a lone text in the middle or two texts at the sides.
 */
namespace Kestrane.Game.Dormant.Ui.Widgets;

/// <summary>Builds the line of a <see cref="ResultTextLineData"/>.</summary>
public static class ResultTextLineIniter
{
    public static Node Show(this ResultTextLineData data, Node parent, Place place)
    {
        var line = parent.Panel(place, (800, 100));
        line.Text(data.Text1, data.IsOneString ? Middle() : Left(20), 48, data.ColorText1, 320);
        if (data.Text2 is not null)
            line.Text(data.Text2, Right(20), 48, data.ColorText2, 320);
        // The cup takes the middle, which only a pair of texts leaves free.
        if (data.IsImageMark)
            line.Picture("Icons/Trophy", Middle(), 80);
        return line;
    }
}
