using System.Collections;
using Kestrane.Game.Core.Start.Configuration;
using SkiaSharp;

namespace Kestrane.Game.WordGame.Board;

/// <summary>One square of the board. <see cref="IsShown"/> changes at once; the animation follows.</summary>
public sealed class Cell : Component
{
    LetterTile? tile;
    Node? selectionHighlight;

    public required string Letter { get; init; }

    /// <summary>The empty socket, visible until a tile covers it.</summary>
    public required Image CellImage { get; init; }

    public required Plate TilePlate { get; init; }

    public required bool IsGold { get; init; }

    public bool IsShown { get; set; }

    public bool HasSelectionHighlight => selectionHighlight is not null;

    public float LetterSize => Node.Height / 80 * ConfigController.Config.fontSizeInCellMainScene;

    public SKColor AnswerColor => IsGold ? Palette.Umber : Palette.Ink;

    // Hinted letters stand out from those of found words.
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

    /// <summary>Shows the letter as a hint.</summary>
    /// <param name="delay">Seconds until it is seen; it counts as shown at once.</param>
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

    /// <summary>Flies the letter of a found answer in from its place in the traced word.</summary>
    public void Animate(FlyLayer layer, int place, int count) => layer.Fly(this, place, count);

    /// <summary>Answers the arrival of a flying letter; the clicks climb along the word.</summary>
    public void ShowTouchdown(int place)
    {
        Node.Bump(0.2f);
        Node.Sparks(4, Node.Width);
        Sound.Play("LetterLand", pitch: Sound.Climb(place));
    }

    /// <summary>Shows the letter of a found answer, with a short settling pulse.</summary>
    public void OnMoveToComplete()
    {
        ShowText(isHint: false);
        tile!.Label.Node.ScaleTo(0.9f, 0.5).Ease(Ease.OutCubic).Then(OnScaleUpComplete);
    }

    /// <summary>Hops once.</summary>
    public void ShowExists(double delay) =>
        Node.PunchPosition(new(0, Node.Height * 0.12f), 0.25, vibrato: 1, elasticity: 0.2f).Delay(delay);

    /// <summary>Shows or removes the hand booster's selection frame.</summary>
    /// <param name="show">Whether the cell is selected.</param>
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

    /// <summary>Fades the socket under the tile.</summary>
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
