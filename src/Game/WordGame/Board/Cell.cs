namespace Kestrane.Game.WordGame.Board;

/// <summary>The place of one letter. Whether it counts as shown is settled at once; what is seen of that follows.</summary>
public sealed class Cell : Component
{
    const float GivenOpacity = 0.55f;

    LetterTile? tile;

    public required string Letter { get; init; }

    /// <summary>What is seen as long as there is no tile.</summary>
    public required Image Ground { get; init; }

    public required Plate TilePlate { get; init; }

    public required bool IsGold { get; init; }

    public bool IsShown { get; set; }

    public void Resize(float size)
    {
        Node.Size = new(size);
        tile?.Resize(size);
    }

    /// <summary>Covers the cell with an empty tile.</summary>
    public void LayTile()
    {
        if (tile is not null)
            return;
        tile = Node.Tile("", Middle(), Node.Width, IsGold);
        tile.Face.Painting = TilePlate;
        tile.Node.PopIn().Then(() => Ground.Enabled = false);
    }

    /// <summary>Shows the letter as help does: it glitters, and stays paler than one that was found.</summary>
    public void ShowHint(double delay = 0)
    {
        IsShown = true;
        Node.After(delay, () =>
        {
            Write(GivenOpacity);
            Node.Glitter();
        });
    }

    /// <summary>Writes the letter onto the tile.</summary>
    public void Land()
    {
        Write(1);
        tile!.Node.PunchScale(0.12f, 0.3, vibrato: 1, elasticity: 0.5f);
    }

    /// <summary>Draws the eye to the cell.</summary>
    public void Hop(double delay) =>
        Node.PunchPosition(new(0, Node.Height * 0.12f), 0.25, vibrato: 1, elasticity: 0.2f).Delay(delay);

    void Write(float opacity)
    {
        LayTile();
        tile!.Letter = Letter;
        tile.Label.Color = (IsGold ? Palette.Umber : Palette.Ink).Fade(opacity);
    }
}
