/*
 * Answers an order by its subject with a list of drawings and, for doors, a JSON file beside each
 * picture. Temple, Gem, Cover and Jungle supply the shapes; the methods here set the size of each
 * picture and move shapes drawn around (0, 0) into it. Doors, board tiles and gems all come from
 * Door.All, so a new door there brings its own pictures along. Only the icon takes its name from
 * the order.
 */
using Kestrane.Painters.Rewards;

namespace Kestrane.Painters.HiddenTreasure;

/// <summary>
/// Paints the hidden treasure: "doors" with their gems, the parts of the "board", and the "icon" of its button.
/// </summary>
public sealed class TreasurePainter : Painter
{
    public override IEnumerable<Artwork> Paint(Order order) => order.Subject switch
    {
        "doors" => [.. Door.All.SelectMany(PaintDoor), .. AllGems().Select(PaintGem), .. Vaults()],
        "board" => [.. Door.All.SelectMany(Cover.SetOf), Stud(), Bush(), Palm(), Pyramid(), Pickaxe(), .. HelpPictures()],
        "icon" => [Icon(order.Name)],
        _ => throw new OrderException($"The hidden treasure has no '{order.Subject}'."),
    };

    /// <summary>
    /// Gem is a record, so Distinct compares kind and size: the 2 x 1 sapphire is in doors 1 and 5
    /// but is painted once.
    /// </summary>
    static IEnumerable<Gem> AllGems() => Door.All.SelectMany(door => door.Gems).Select(one => one.Gem).Distinct();

    /// <summary>
    /// One door for each arch is enough, as nothing but the arch shapes a vault or its name.
    /// </summary>
    static IEnumerable<Drawing> Vaults() => Door.All.DistinctBy(door => door.Arch).Select(door => new Temple(door).Vault());

    static Drawing[] HelpPictures() =>
    [
        HelpPicture.Of("help_earn", HelpPicture.WonLevel() + Rimmed(Emoji("pick", 325, 230, 180), 5)),
        HelpPicture.Of("help_dig", HelpFrame()
            + At(170, 172, new Gem("ruby", 2, 2).Draw(), 0.82)
            + Each([(0, 1), (2, 0), (2, 1)], ((int X, int Y) cell) =>
                At(47 + cell.X * 123, 50 + cell.Y * 123, Cover.Draw(Door.All[0], cell.X + cell.Y), 0.75))
            + Rimmed(Emoji("pick", 330, 150, 170), 5)),
        HelpPicture.Of("help_open", HelpFrame()
            + Clipped(Rect(42, 42, 376, 261, White, 16), At(34, 12, new Temple(Door.All[0]).Vault().Shapes, 0.7))
            + Each([("sapphire", 70), ("emerald", 390)], ((string Kind, int X) gem) =>
                At(gem.X, 90, new Gem(gem.Kind, 2, 2).Draw(), 0.36))),
    ];

    /// <summary>
    /// The inside runs from 42 to 418 and from 42 to 303. The tiles of help_dig, 164 * 0.75 = 123
    /// wide, fill it as a board of 3 x 2, so those numbers change together.
    /// </summary>
    static string HelpFrame() => Rect(30, 30, 400, 285, "#CF8235", 26) + Rect(42, 42, 376, 261, "#3E1E0C", 16);

    static Artwork[] PaintDoor(Door door)
    {
        var temple = new Temple(door);
        return [new Drawing($"door_{door.Number}", Temple.Width, Temple.Height, temple.Draw()),
            new TextFile($"door_{door.Number}.json", temple.Describe())];
    }

    /// <summary>
    /// Gems of up to four tiles, such as 2 x 2 or 4 x 1, get the larger Scale.
    /// </summary>
    static Drawing PaintGem(Gem gem) =>
        new($"gems/{gem.Id}", gem.Width * Gem.Cell, gem.Height * Gem.Cell,
            At(gem.Width * Gem.Cell / 2, gem.Height * Gem.Cell / 2, gem.Draw()))
        { Scale = gem.Width * gem.Height <= 4 ? 1.35 : 1 };

    static Drawing Stud() =>
        new("stud", 72, 72,
            Stroked(Circle(36, 36, 32, Treasure.Gold), "#8A4E1A", 4) + At(36, 36, new Gem("aqua", 2, 2).Draw(), 0.14));

    static Drawing Pickaxe() => new("pickaxe", 220, 220, Rimmed(Emoji("pick", 110, 110, 190), 5));

    static Drawing Bush() => new("bush", 440, 270, At(220, 262, Jungle.Bush()));

    /// <summary>
    /// The lowest terrace reaches 2 units below its origin, so 478 puts it right on the picture's
    /// lower edge.
    /// </summary>
    static Drawing Pyramid() => new("pyramid", 960, 480, At(480, 478, Jungle.Pyramid())) { Scale = 0.8 };

    static Drawing Palm() => new("palm", 460, 460, Tinted(Emoji("palm-tree", 230, 230, 450), "#2E9C78", 0.45)) { Scale = 0.7 };

    static Drawing Icon(string name) =>
        new(name, 256, 256, Shadowed(
            At(112, 146, new Gem("ruby", 3, 2).Draw(), 0.46, -10) + At(200, 200, new Gem("emerald", 1, 1).Draw(), 0.62, 12)
            + Emoji("pick", 160, 92, 160), 4, 4))
        { Scale = 1.6 };
}
