using Kestrane.Game.WordGame.Wheel;

namespace Kestrane.Game.WordGame.Board;

/// <summary>The layer above board and wheel in which letters, words and sparks fly.</summary>
public sealed class FlyLayer : Component
{
    /// <summary>How long a spark takes from the boosters to its cell.</summary>
    public const double SparkSeconds = 0.3;

    const double LetterSeconds = 0.9;
    const double WordSeconds = 0.3;

    // A letter is in its tile when that answers, and rests there for the second half of its flight.
    const double TouchdownSeconds = 0.4;
    static readonly Ease letterEase = new(static part =>
        Ease.OutQuad.At((float)Math.Min(1, part * LetterSeconds / TouchdownSeconds)));

    /// <summary>Where letters come from.</summary>
    public required TextPreview Preview { get; init; }

    /// <summary>Where the sparks of hints come from.</summary>
    public Node? SparkSource { get; set; }

    /// <summary>Flies a letter from its place in the traced word to its cell.</summary>
    public void Fly(Cell cell, int place, int count)
    {
        var size = cell.LetterSize;
        var letter = Node.Heading(cell.Letter, Middle(), size, cell.AnswerColor, width: size * 2);
        (letter.IsVerbatim, letter.Outline) = (true, new(cell.TilePlate.Top, 0.1f));
        var node = letter.Node;
        node.WorldPosition = Preview.PointOf(place, count);
        node.Scale = new(TextPreview.FontSize / size);
        node.ScaleTo(1.3f, 0.1).Then(() => node.ScaleTo(1, TouchdownSeconds - 0.1).Ease(Ease.InQuad));
        node.After(TouchdownSeconds, () => cell.ShowTouchdown(place));
        node.FlyTo(cell.Node, LetterSeconds, Bend(-0.3f)).Ease(letterEase).Then(() =>
        {
            node.Destroy();
            cell.OnMoveToComplete();
        });
    }

    /// <summary>Flies a traced word into a part, where it vanishes.</summary>
    public void Send(string word, Node to, Action landed)
    {
        var label = Node.Outlined(word, Middle(), TextPreview.FontSize, Skin.Blue.Lip, width: 600);
        label.IsVerbatim = true;
        var node = label.Node;
        node.WorldPosition = Preview.PointOf(0, 1);
        node.ScaleTo(0.4f, WordSeconds).Ease(Ease.InQuad);
        node.FlyTo(to, WordSeconds, Bend(0.4f)).Ease(Ease.InOutQuad).Then(() =>
        {
            landed();
            label.FadeTo(0, WordSeconds).Then(node.Destroy);
        });
    }

    /// <summary>Flies a spark to a cell whose letter a hint reveals, so that the eye finds it.</summary>
    public void Spark(Cell cell)
    {
        var spark = Node.Picture("Icons/StarGlowing", Middle(), 110).Node;
        var source = SparkSource ?? Preview.Node;
        spark.WorldPosition = source.ToWorld(source.Middle);
        spark.TurnBy(-240, SparkSeconds);
        spark.FlyTo(cell.Node, SparkSeconds, Bend(0.06f)).Ease(Ease.InOutSine).Then(() =>
        {
            spark.Destroy();
            cell.Node.Ripple(cell.Node.Width * 2.4f, Skin.Gold.Top);
            cell.Node.Sparks(10, cell.Node.Width * 1.3f);
        });
    }

    // In a wide window flights start near the upper edge, so their arcs bend downwards; they are long, so less.
    static float Bend(float bend) => Screen.IsLandscape ? -bend / 2 : bend;
}
