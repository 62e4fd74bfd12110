namespace Kestrane.Game.Ui.Controls;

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

    /// <summary>Gold for the highlighted word, white for the others.</summary>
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

    public void Resize(float size)
    {
        Node.SizeDelta = new(size, size * 1.06f);
        Label.FontSize = size * 0.72f;
    }
}
