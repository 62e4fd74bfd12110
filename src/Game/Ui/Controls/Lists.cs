namespace Kestrane.Game.Ui.Controls;

/// <summary>Builders for scrolling lists.</summary>
public static class Lists
{
    /// <summary>A vertical list; add rows to its <see cref="ScrollView.Content"/>.</summary>
    public static ScrollView List(
        this Node parent, Place place, (float Width, float Height) size = default, float spacing = 20) =>
        parent.Part("List", place, size).Add<ScrollView>().AsColumn(spacing);

    /// <summary>Stacks a scroll view's content vertically.</summary>
    public static ScrollView AsColumn(this ScrollView list, float spacing = 20)
    {
        list.Content.Add(new StackLayout { IsVertical = true, Spacing = spacing, Widths = Sizing.Fill });
        list.Content.Add(new FitContent { Height = true });
        return list;
    }

    /// <summary>A grid of equal cells with as many columns as fit; add cells to its content.</summary>
    public static ScrollView Grid(this Node parent, Place place, (float Width, float Height) cell, float spacing = 24)
    {
        var grid = parent.Part("Grid", place).Add<ScrollView>();
        grid.Content.Add(new GridLayout { CellSize = new(cell.Width, cell.Height), Spacing = new(spacing), Align = Align.Upper });
        grid.Content.Add(new FitContent { Height = true });
        return grid;
    }

    /// <summary>A row with a picture, a title and a subtitle; further parts go on its right.</summary>
    public static Node Row(this ScrollView list, string picture, string title, string note = "", float right = 30)
    {
        var row = list.Content.Plate(Plates.Inset, Top(), (0, 150)).Node;
        row.Name = title;
        row.Picture(picture, Left(24), 108);
        var head = row.Text(title, at => at.Fill(left: 156, right: right, bottom: note == "" ? 0 : 56), 46);
        head.Align = Align.Left;
        if (note == "")
            return row;
        var below = row.Text(note, at => at.Fill(left: 156, right: right, top: 76, bottom: 14), 36, Palette.Ink.Fade(0.7f));
        below.Align = Align.Left;
        return row;
    }
}
