/*
 * Turns words into chips and breaks them into centred rows, the answers first and the extras after
 * them. A chip is made before its row is chosen, because its width is known only once its label is
 * measured. Only when the rows are settled does Arrange set the part's height and the positions,
 * so callers can read the height after Fill.
 */
using SkiaSharp;

namespace Kestrane.Game.WordGame.LevelEnd;

/// <summary>Sets words as chips in centred rows.</summary>
static class WordChips
{
    public const float RowHeight = 82;

    const float Gap = 12;
    const float Padding = 36;
    const float RoomForRest = 130;

    static readonly Plate answer = Plates.Tile with { Corner = 20, LipHeight = 6 };
    static readonly Plate extra = Plates.GoldTile with { Corner = 20, LipHeight = 6 };
    static readonly Plate rest = Plate.Round(Skin.Violet) with { Corner = 20 };

    /// <summary>Fills a part from its top and makes it as high as its rows. Words beyond the last row are only counted.</summary>
    public static void Fill(Node part, IEnumerable<string> answers, IEnumerable<string> extras, int mostRows = int.MaxValue)
    {
        List<(string Text, Plate Look)> words =
            [.. answers.Select(word => (word, answer)), .. extras.Select(word => (word, extra))];
        // Starts with one empty row, so a part without words is still one row high.
        List<List<Node>> rows = [[]];
        foreach (var (place, (text, look)) in words.Index())
        {
            var chip = Chip(part, text, look, look == extra ? Palette.Umber : Palette.Ink);
            var isLastRow = rows.Count == mostRows;
            // The last row keeps 130 free for the "+N" chip, unless this is the final word, after
            // which nothing is left to count. In a part 824 wide, a row filled to 600 refuses a
            // chip of 120, as 600 + 120 + 130 = 850.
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
                // The refused chip was made only to be measured and already hangs in the part, so
                // it has to go. It counts among the rest: stopping at place 7 of 10 words shows
                // "+3".
                chip.Destroy();
                rows[^1].Add(Chip(part, $"+{words.Count - place}", rest, Palette.White));
                break;
            }
        }
        Arrange(part, rows);
    }

    static Node Chip(Node part, string text, Plate look, SKColor ink)
    {
        var chip = part.Plate(look, Top(), (400, RowHeight - Gap)).Node;
        var label = chip.Heading(text.ToUpperInvariant(), at => at.Fill(bottom: 6), 44, ink);
        (label.IsVerbatim, label.Wrap) = (true, false);
        // Replaces the provisional 400. A label of 101 with 36 of padding makes 137, rounded up to
        // 144.
        chip.Size = chip.Size with { X = MathF.Ceiling((label.PreferredWidth + Padding) / 8) * 8 }; // Few widths, few paintings.
        return chip;
    }

    static float WidthOf(List<Node> row) => row.Sum(chip => chip.Width + Gap);

    static void Arrange(Node part, List<List<Node>> rows)
    {
        part.Size = part.Size with { Y = rows.Count * RowHeight };
        foreach (var (line, row) in rows.Index())
        {
            // WidthOf counts a gap after the last chip too, which is taken off here. Chips of 100
            // and 140 give 264, so the row runs from -126 to 126.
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
