
namespace Kestrane.Game.Kit;

/// <summary>A letter of a word on the board.</summary>
public sealed class LetterTile : Component
{
    public required Image Face { get; init; }

    public required Label Label { get; init; }

    public string Letter
    {
        get => Label.Text;
        set => Label.Text = value;
    }

    /// <summary>Gold for the word that counts now, white for the others.</summary>
    public bool IsGold
    {
        get;
        set
        {
            field = value;
            Face.Painting = value ? Plates.GoldTile : Plates.Tile;
            Label.Color = value ? Palette.Umber : Palette.Ink;
        }
    }
}

/// <summary>Builds letter tiles.</summary>
public static class LetterTiles
{
    public static LetterTile Tile(this Node parent, string letter, Place place, float size = 104, bool gold = false)
    {
        var face = parent.Plate(Plates.Tile, place, (size, size * 1.06f));
        var label = face.Node.Heading(letter, at => at.Fill(bottom: 8), size * 0.72f);
        return face.Node.Add(new LetterTile { Face = face, Label = label, IsGold = gold });
    }

    /// <summary>The place of a letter that was not found yet.</summary>
    public static Image Cell(this Node parent, Place place, float size = 104) =>
        parent.Plate(Plates.Cell, place, (size, size));
}
