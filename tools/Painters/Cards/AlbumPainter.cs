/*
 * Turns one album table into everything the bundle holds for a season. Paint has AlbumTable read
 * and check the table, then yields the two JSON texts, one sheet for each set, the covers, the
 * mascots and the two headers. Sheet numbers the parts from 0, and Describe writes sprite names
 * with the same set id and position, so the order of sets and cards must stay the same in both.
 * The headers take the first two props and the covers of the first, second and eighth set, so an
 * album needs at least two props and eight sets.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Kestrane.Painters.Cards.Heroes;

namespace Kestrane.Painters.Cards;

/// <summary>Makes a card season from its table: a sheet for each set, the sets' covers, the album and its rules.</summary>
public sealed class AlbumPainter : Painter
{
    /// <summary>
    /// Nine fill three rows of the three columns in Sheet; ten sets would give categories_1 with
    /// nine covers and categories_2 with one.
    /// </summary>
    const int CoversPerSheet = 9;
    const int GoldenStars = 5;

    static readonly string[] rarities = ["A common", "An uncommon", "A rare", "An epic", "A legendary"];

    public override IEnumerable<Artwork> Paint(Order order)
    {
        // As this is an iterator, the table is read, and a bad one refused, only when the caller
        // begins to enumerate.
        var album = AlbumTable.Read(order.Folder, order.Subject);
        yield return new TextFile(order.Name + ".json", Describe(album));
        yield return new TextFile("stamp_config.json", Rules(album, order.Folder));
        // The seed depends on the place alone, so the same order paints the same cards: the fourth
        // card of the third set has 23.
        foreach (var (place, set) in album.Sets.Index())
            yield return Sheet(set.Id, set.Cards, (card, i) => Scene.Card(card, seed: place * 10 + i));
        foreach (var (page, sets) in album.Sets.Chunk(CoversPerSheet).Index())
            yield return Sheet($"categories_{page + 1}", sets, (set, i) => Scene.Cover(set.Cover, seed: page + i));
        yield return Sheet("mascots", album.Sets, (set, _) => Mascot(set));
        yield return new PictureSheet("header", 1,
            [Header("header_0", Props(album)), Header("header_1", Fan(album, 215, 0.95))]);
    }

    /// <summary>The hero of the set's first card that is not its cover, to stand beside the set's title.</summary>
    static Drawing Mascot(SetRow set)
    {
        // A set whose only card is its cover makes First throw.
        var hero = Hero.Draw(set.Cards.First(card => card != set.Cover).Hero, rim: 4);
        return new("", 200, 200, Glow(100, 184, 84, Night, 0.4, 14) + At(100, 100, hero, 0.86));
    }

    static Drawing Header(string name, string shapes) => new(name, 1080, 520, shapes);

    static string Props(AlbumTable album) =>
        Standing(album.Props[0], 76, 500, 150, mirrored: true) + Standing(album.Props[1], 1004, 500, 145);

    /// <summary>Three cards of the album, held like a hand.</summary>
    static string Fan(AlbumTable album, double y, double scale) =>
        Each([(Side: -1, Set: 1), (Side: 1, Set: 7), (Side: 0, Set: 0)], card =>
            At(540 + card.Side * 250 * scale, y
                + Math.Abs(card.Side) * 44, Scene.Miniature(album.Sets[card.Set].Cover, seed: card.Side + 1),
                scale * (card.Side == 0 ? 1 : 0.84), card.Side * 15));

    /// <summary>
    /// The name given by the drawing function is replaced here, which is why Mascot can leave it
    /// empty.
    /// </summary>
    static PictureSheet Sheet<T>(string name, T[] rows, Func<T, int, Drawing> draw) =>
        new(name, 3, [.. rows.Select((row, i) => draw(row, i) with { Name = $"{name}_{i}", Quality = 82 })]);

    static string Rules(AlbumTable album, string folder)
    {
        // Only these two keys are overwritten; all other rules pass through as the file has them.
        var rules = JsonNode.Parse(File.ReadAllText(Path.Combine(folder, "rules.json")))!;
        rules["seasonId"] = album.SeasonId;
        rules["albumName"] = album.Title;
        return rules.ToJsonString();
    }

    /// <summary>
    /// Card ids count from 1, but position and sprite from 0: the third card ends in _3 and has the
    /// sprite /2. Stars must lie within 1 to 5, as they index the rarities.
    /// </summary>
    static string Describe(AlbumTable album) => JsonSerializer.Serialize(new
    {
        seasonId = album.SeasonId,
        displayName = album.Title,
        sets = album.Sets.Select((set, order) => new
        {
            setId = set.Id,
            displayName = set.Name,
            order,
            cards = set.Cards.Select((card, position) => new
            {
                cardId = $"{set.Id}_{position + 1}",
                displayName = card.Name,
                description = $"{card.Name}. {rarities[card.Stars - 1]} card of the set {set.Name}.",
                rarity = card.Stars,
                position,
                spriteName = $"{set.Id}/{position}",
                isGoldCard = card.Stars == GoldenStars,
            }),
        }),
    });
}
