/*
 * Reads an album's text file together with stars.txt, which is shared by all albums in the folder
 * and sets how many sets there are and how many cards each has. Read cuts the text at each '[',
 * ReadSet pairs a block with its line of stars, and ReadCard takes a single row apart. Names and
 * heroes are compared last, once all sets are known.
 */
using System.Text.RegularExpressions;

namespace Kestrane.Painters.Cards;

/// <summary>An album as its table has it. The README beside the tables describes their form.</summary>
sealed partial record AlbumTable(string SeasonId, string Title, string[] Props, SetRow[] Sets)
{
    /// <summary>
    /// Must equal the column count that AlbumPainter gives its sheets, or the shift of landscapes
    /// no longer fits the rows.
    /// </summary>
    const int Columns = 3;

    public static AlbumTable Read(string folder, string seasonId)
    {
        var stars = File.ReadLines(Path.Combine(folder, "stars.txt")).Where(line => !line.StartsWith('#')).ToArray();
        // What precedes the first '[' is the album's head, hence the count less one below.
        var blocks = File.ReadAllText(Path.Combine(folder, "albums", seasonId + ".txt")).Split('[');
        if (blocks.Length - 1 != stars.Length)
            throw new OrderException($"The album '{seasonId}' needs {stars.Length} sets.");
        var head = Split(blocks[0], '|');
        var album = new AlbumTable(seasonId, head[0], Split(head[1], ' '), [.. blocks[1..].Zip(stars, ReadSet)]);
        album.RefuseTwins(card => card.Name);
        album.RefuseTwins(card => card.Hero);
        return album;
    }

    static SetRow ReadSet(string block, string stars)
    {
        // A semicolon ends a row like a line break does, so several cards may share a line.
        var rows = Split(block, '\n', ';');
        if (Split(rows[0], ']', '|') is not [var id, var name, var places, var cover] || rows.Length - 1 != stars.Length)
            throw new OrderException($"The set '{rows[0]}' needs an id, a name, landscapes, a cover and {stars.Length} cards.");
        // With three landscapes, card 3 takes (3 + 1) % 3 = 1, so the second row starts with the
        // second landscape.
        var landscapes = Split(places, ' ');
        // Each star is one digit character; '4' - '0' gives 4.
        var cards = rows[1..].Select((row, i) => ReadCard(row, LandscapeAt(i), stars[i] - '0')).ToArray();
        // The table counts the cover from 1.
        return new(id, name, cards[int.Parse(cover) - 1], cards);

        // As many landscapes as columns would give each column one of its own, so the rows are shifted.
        string LandscapeAt(int i) => landscapes[(landscapes.Length == Columns ? i + i / Columns : i) % landscapes.Length];
    }

    static CardRow ReadCard(string row, string usualLandscape, int stars)
    {
        // "Old Owl = owl @ cave" gives that name, the hero "owl" and the place "cave"; without
        // "=", the hero would be "old-owl".
        var parts = CardForm().Match(row).Groups;
        var name = parts["name"].Value.Trim();
        var hero = parts["hero"].Success ? parts["hero"].Value.Trim() : name.ToLowerInvariant().Replace(' ', '-');
        return new(name, hero, Landscape.Named(parts["place"].Success ? parts["place"].Value : usualLandscape), stars);
    }

    void RefuseTwins(Func<CardRow, string> trait)
    {
        if (Sets.SelectMany(set => set.Cards).GroupBy(trait).FirstOrDefault(alike => alike.Count() > 1) is { } twins)
            throw new OrderException($"'{twins.Key}' stands twice in the album '{SeasonId}'.");
    }

    static string[] Split(string text, params char[] marks) =>
        text.Split(marks, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);

    [GeneratedRegex(@"^(?<name>[^=@]+)(=(?<hero>[^@]+))?(@\s*(?<place>\w+))?$")]
    private static partial Regex CardForm();
}
