using Kestrane.Game.WordGame.Wheel;

namespace Kestrane.Game.WordGame.Board;

/// <summary>Lies above board and wheel; what flies between them does so here.</summary>
public sealed class FlyLayer : Component
{
    const double LetterSeconds = 0.9;
    const double WordSeconds = 0.3;

    /// <summary>Where letters come from.</summary>
    public required TextPreview Preview { get; init; }

    /// <summary>Lets a letter fly from its place in the traced word to its cell.</summary>
    public void Fly(Cell cell, int place, int count)
    {
        var size = cell.LetterSize;
        var letter = Node.Heading(cell.Letter, Middle(), size, Palette.Ink, width: size * 2);
        letter.IsVerbatim = true;
        letter.Outline = new(Palette.White, 0.12f);
        var node = letter.Node;
        node.WorldPosition = Preview.PointOf(place, count);
        node.Scale = new(TextPreview.FontSize / size);
        node.ScaleTo(1, 0.1);
        node.FlyTo(cell.Node, LetterSeconds, Bend(-0.3f)).Ease(Ease.OutCubic).Then(() =>
        {
            node.Destroy();
            cell.OnMoveToComplete();
        });
    }

    /// <summary>Sends a traced word into a part, where it vanishes.</summary>
    public void Send(string word, Node to, Action landed)
    {
        var label = Node.Heading(word, Middle(), TextPreview.FontSize, Palette.White, width: 600);
        label.IsVerbatim = true;
        label.Outline = new(Skin.Green.Lip, 0.1f);
        var node = label.Node;
        node.WorldPosition = Preview.PointOf(0, 1);
        node.ScaleTo(0.5f, WordSeconds).Ease(Ease.InQuad);
        node.FlyTo(to, WordSeconds, Bend(0.4f)).Ease(Ease.InOutQuad).Then(() =>
        {
            landed();
            label.FadeTo(0, WordSeconds).Then(node.Destroy);
        });
    }

    // Where the board is beside the wheel, letters start close to the window's upper edge: their arcs then hang.
    static float Bend(float bend) => Screen.IsLandscape ? -bend : bend;
}
