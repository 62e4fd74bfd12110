using System.Collections;
using Kestrane.Game.Core.Configuration;
using SkiaSharp;

namespace Kestrane.Game.WordGame.Board;

/// <summary>The place of one letter. Whether it counts as shown is settled at once; what is seen of that follows.</summary>
public sealed class Cell : Component
{
    LetterTile? tile;
    Node? selectionHighlight;

    public required string Letter { get; init; }

    /// <summary>What is seen as long as there is no tile.</summary>
    public required Image CellImage { get; init; }

    public required Plate TilePlate { get; init; }

    public required bool IsGold { get; init; }

    public bool IsShown { get; set; }

    public bool HasSelectionHighlight => selectionHighlight is not null;

    public float LetterSize => Node.Height / 80 * ConfigController.Config.fontSizeInCellMainScene;

    SKColor AnswerColor => IsGold ? Palette.Umber : Palette.Ink;

    // Letters that help has shown have a brighter colour than those that were found.
    SKColor HintColor => IsGold ? Skin.Violet.Foot : Palette.Bronze;

    bool HasLetter => tile is { Letter.Length: > 0 };

    public void Resize(float size)
    {
        Node.Size = new(size);
        FitTile();
    }

    /// <summary>Covers the cell with an empty tile.</summary>
    public void LayTile()
    {
        if (tile is not null)
            return;
        tile = Node.Tile("", Middle(), Node.Width, IsGold);
        tile.Face.Painting = TilePlate;
        FitTile();
        tile.Node.PopIn().Then(() => FadeCellBackground(0.15));
    }

    /// <summary>Shows the letter as help does.</summary>
    /// <param name="delay">When it is seen; it counts from now on.</param>
    public void ShowHint(double delay = 0)
    {
        IsShown = true;
        Node.After(delay, () =>
        {
            // Its word may have been found meanwhile.
            if (!HasLetter)
                ShowText(isHint: true);
        });
    }

    /// <summary>Writes the letter onto the tile.</summary>
    public void ShowText(bool isHint)
    {
        LayTile();
        tile!.Letter = Letter;
        tile.Label.Color = isHint ? HintColor : AnswerColor;
    }

    /// <summary>Lets the letter of a found answer come flying from its place in the traced word.</summary>
    public void Animate(FlyLayer layer, int place, int count) => layer.Fly(this, place, count);

    /// <summary>Shows the letter of a found answer; it has come flying if the word was traced.</summary>
    public void OnMoveToComplete()
    {
        ShowText(isHint: false);
        tile!.Label.Node.ScaleTo(0.9f, 0.5).Ease(Ease.OutCubic).Then(OnScaleUpComplete);
    }

    /// <summary>Draws the eye to the cell.</summary>
    public void ShowExists(double delay) =>
        Node.PunchPosition(new(0, Node.Height * 0.12f), 0.25, vibrato: 1, elasticity: 0.2f).Delay(delay);

    /// <summary>Marks the cell as the one that the player has picked, or no more.</summary>
    /// <param name="show">Whether it is.</param>
    /// <param name="highlightTemplate">Builds the mark on the cell.</param>
    public void SetSelectionHighlight(bool show, Func<Node, Node>? highlightTemplate = null)
    {
        if (show)
        {
            selectionHighlight ??= highlightTemplate?.Invoke(Node);
            return;
        }
        selectionHighlight?.Destroy();
        selectionHighlight = null;
    }

    /// <summary>Lets what the tile covers vanish.</summary>
    public void FadeCellBackground(double duration) => CellImage.FadeTo(0, duration).Named("background");

    /// <summary>Colours the letter for a moment.</summary>
    public IEnumerator OnFlashLetter()
    {
        tile?.Label.Color = new SKColor(250, 155, 47);
        yield return Wait.Seconds(0.5);
        tile?.Label.Color = AnswerColor;
    }

    void FitTile()
    {
        tile?.Resize(Node.Width);
        tile?.Label.FontSize = LetterSize;
    }

    void OnScaleUpComplete() => tile!.Label.Node.ScaleTo(1, 0.15);
}
