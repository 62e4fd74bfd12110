using SkiaSharp;

namespace Kestrane.Game.WordGame.LevelEnd;

/// <summary>Sets words as chips in centred rows.</summary>
static class WordChips
{
    public const float RowHeight = 74;

    const float Gap = 12;
    const float Padding = 40;
    const float RoomForRest = 130;

    static readonly Plate answer = Plates.Inset with { Corner = 0.5f };
    static readonly Plate extra = new(0xFFFFEFB8, 0xFFFFDE8A) { Corner = 0.5f };

    /// <summary>Fills a part from its top and makes it as high as its rows. Words beyond the last row are only counted.</summary>
    public static void Fill(Node part, IEnumerable<string> answers, IEnumerable<string> extras, int mostRows = int.MaxValue)
    {
        List<(string Text, Plate Look)> words =
            [.. answers.Select(word => (word, answer)), .. extras.Select(word => (word, extra))];
        List<List<Node>> rows = [[]];
        foreach (var (place, (text, look)) in words.Index())
        {
            var chip = Chip(part, text, look, look == extra ? Palette.Umber : Palette.Ink);
            var isLastRow = rows.Count == mostRows;
            var reserve = isLastRow && place < words.Count - 1 ? RoomForRest : 0;
            if (WidthOf(rows[^1]) + chip.Width + reserve <= part.Width)
            {
                rows[^1].Add(chip);
            }
            else if (!isLastRow)
            {
                rows.Add([chip]);
            }
            else
            {
                chip.Destroy();
                rows[^1].Add(Chip(part, $"+{words.Count - place}", Plate.Round(Skin.Violet), Palette.White));
                break;
            }
        }
        Arrange(part, rows);
    }

    static Node Chip(Node part, string text, Plate look, SKColor ink)
    {
        var chip = part.Plate(look, Top(), (400, RowHeight - Gap)).Node;
        var label = chip.Heading(text.ToUpperInvariant(), Places.Fill(), 38, ink);
        (label.IsVerbatim, label.Wrap) = (true, false);
        chip.Size = chip.Size with { X = MathF.Ceiling((label.PreferredWidth + Padding) / 8) * 8 }; // Few widths, few paintings.
        return chip;
    }

    static float WidthOf(List<Node> row) => row.Sum(chip => chip.Width + Gap);

    static void Arrange(Node part, List<List<Node>> rows)
    {
        part.Size = part.Size with { Y = rows.Count * RowHeight };
        foreach (var (line, row) in rows.Index())
        {
            var left = (Gap - WidthOf(row)) / 2;
            foreach (var chip in row)
            {
                chip.Pivot = new(0.5f);
                chip.Position = new(left + chip.Width / 2, -(line + 0.5f) * RowHeight);
                left += chip.Width + Gap;
            }
        }
    }
}
