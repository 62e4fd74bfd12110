/*
 * Draws the front of one temple, the vault behind its door, and the JSON that tells where each gem
 * goes. Draw and Vault work in the same coordinates, 1080 x 500 with y downward, and Vault then
 * shifts its shapes into a smaller picture. Opening gives the outline for the door leaf, its frame
 * and the vault alike. Socket and Describe each work out the gems' places from the same settings,
 * so a change to one must be made in the other, or gems miss their hollows.
 */
using System.Text.Json;
using Kestrane.Painters.Rewards;

namespace Kestrane.Painters.HiddenTreasure;

/// <summary>A door in its temple front, and the list of its slots that the game reads.</summary>
sealed class Temple(Door door)
{
    public const double Width = 1080;
    public const double Height = 500;

    const double Middle = Width / 2;
    /// <summary>
    /// The height at which a setting's Y is 0. Describe turns it round: in door 1, with tiles of
    /// 112, Y = 0.2 lies at 322.4 here and at 250 - 300 - 22.4, rounded to -72, in the JSON.
    /// </summary>
    const double SlotsY = 300;
    /// <summary>
    /// The vault's picture covers y from 50 to 466, which has room for the tip of the pointed arch
    /// at 58 and ends where the sill of the front begins.
    /// </summary>
    const double VaultTop = 50;
    const double VaultWidth = 560;
    const double VaultHeight = 416;

    /// <summary>The game shows a gem at this share of its slot.</summary>
    const double GemShare = 0.82;

    readonly string light = Lit(door.Stone, 0.45);
    readonly string dark = Shaded(door.Stone, 0.38);
    readonly string groove = Shaded(door.Stone, 0.7);

    /// <summary>
    /// Painted from back to front. The gate follows the lintel because its frame reaches up over
    /// it, and the sill comes after the pillars and the gate to cover their feet at 470.
    /// </summary>
    public string Draw() =>
        Wall() + Pillar(135) + Pillar(Width - 135) + Lintel() + Gate() + Each(door.Gems, gem => Socket(gem.Gem, gem.Setting))
        + Rect(30, 466, Width - 60, 30, Down(light, dark), 8)
        + At(218, 474, Treasure.Pile(1), 0.5) + At(Width - 218, 474, Treasure.Pile(2), 0.5);

    /// <summary>The name of the picture of what lies behind the door; doors with the same arch share it.</summary>
    public string VaultName => $"vault_{door.Arch}".ToLowerInvariant();

    /// <summary>The lit treasure chamber, in the shape of the door's opening.</summary>
    public Drawing Vault()
    {
        // The same numbers as the leaf in Gate, so that the vault fills exactly the hole that the
        // leaf covers.
        var opening = Shape(Opening(272, 92), Around(0.5, 0.62, 0.7, "#FFFBE0", "#FFD15C", "#D8741C", "#7A3410"));
        var rays = Motifs.Beams(Middle, 340, 16, 420, 68, White, 0.22);
        var hoard = Ellipse(Middle, 480, 300, 76, Treasure.Gold)
            + At(Middle - 172, 446, Treasure.Pile(3), 0.8) + At(Middle + 176, 448, Treasure.Pile(3), 0.74)
            + At(Middle, 350, Chest.Kinds["bronze"].Shut(), 0.85)
            + Sparkle(Middle - 150, 240, 24) + Sparkle(Middle + 140, 210, 30) + Sparkle(Middle + 40, 160, 16);
        // Moves x = 260, y = 50 of the front to the picture's corner. The clip is needed because
        // the hoard and the rays reach past the opening.
        return new(VaultName, VaultWidth, VaultHeight,
            At(VaultWidth / 2 - Middle, -VaultTop, opening + Clipped(opening, rays + hoard)));
    }

    /// <summary>Slots are given by their middle and size, from the middle of the picture, with y growing upward.</summary>
    public string Describe() =>
        JsonSerializer.Serialize(new
        {
            width = Width,
            height = Height,
            coverPrefix = Cover.NameOf(door),
            vaultPicture = VaultName,
            vault = new { x = 0, y = (Height - VaultHeight) / 2 - VaultTop, width = VaultWidth, height = VaultHeight },
            gems = door.Gems.Select(one => new
            {
                gemId = one.Gem.Id,
                width = one.Gem.Width,
                height = one.Gem.Height,
                slot = new
                {
                    x = Math.Round(one.Setting.X * door.Tile),
                    y = Math.Round(Height / 2 - SlotsY - one.Setting.Y * door.Tile),
                    width = Math.Round(one.Gem.Width * door.Tile / GemShare),
                    height = Math.Round(one.Gem.Height * door.Tile / GemShare),
                    rotation = one.Setting.IsTurned ? -90 : 0,
                },
            }),
        });

    string Wall()
    {
        // Seeded with the door's number, so a door gets the same bricks each time it is painted.
        var random = new Random(door.Number);
        return Rect(110, 60, Width - 220, 410, groove) + Repeat(6, row => Repeat(7, column =>
        {
            var brick = Shaded(door.Stone, random.NextDouble() * 0.25);
            // Odd rows shift by about half a brick. Rows start at 80 or 140 and end at 930 or 990,
            // which is behind the pillars, so no ragged end shows.
            return Rect(
                80 + column * 122 + row % 2 * 60, 62 + row * 68, 118, 64, Down(Lit(brick, 0.2), brick, Shaded(brick, 0.15)), 8);
        }));
    }

    string Pillar(double x) =>
        Shadowed(Rect(x - 62, 60, 124, 410, Across(light, door.Stone, dark), 10), 4, 8)
        + Line(Repeat(3, i => $"M{x - 32 + i * 32} 110V415"), groove, 8, 0.25) + Rect(x - 76, 426, 152, 44, Down(light, dark), 10)
        + (door.Guardian == "fire" ? Torch(x) : Medallion(x));

    static string Torch(double x) =>
        Glow(x, 225, 130, "#FFC04A", 0.7) + Emoji("fire", x, 214, 96)
        + Shape($"M{x - 40} 250h80l-20 36h-40Z", Treasure.Gold) + Rect(x - 9, 284, 18, 50, "#7A4214", 6);

    /// <summary>
    /// The left one is mirrored, so the two pillars are symmetrical.
    /// </summary>
    string Medallion(double x) =>
        Shadowed(Circle(x, 240, 66, Treasure.Gold), 5, 5) + Circle(x, 240, 57, Puffed(door.Leaf))
        + Emoji(door.Guardian, x, 239, 86, mirrored: x < Middle);

    string Lintel()
    {
        // Each motif takes 48 units. The pointed and stepped ones end where the next begins and
        // join into one line across the lintel.
        var frieze = door.Arch switch
        {
            Arch.Round => Repeat(20, i => $"M{72 + i * 48} 66v-26h28v16h-13"),
            Arch.Pointed => Repeat(20, i => $"M{64 + i * 48} 64q12-40 24-12t24 12"),
            _ => Repeat(20, i => $"M{60 + i * 48} 66l24-26l24 26"),
        };
        return Shadowed(Rect(44, 22, Width - 88, 62, Down(light, dark), 14), 6, 6) + Line(frieze, groove, 5, 0.5);
    }

    string Gate()
    {
        var leaf = Shape(Opening(272, 92), Down(door.Leaf, Shaded(door.Leaf, 0.55)));
        var rays = Motifs.Beams(Middle, SlotsY - 30, 18, 420, 60, Lit(door.Leaf, 0.7), 0.16);
        // The frame is the same outline, 30 wider on each side and 32 higher than the leaf; the
        // gold line further down lies 14 and 15 inside the leaf.
        return Shadowed(Stroked(Shape(Opening(302, 60), Down(Lit(door.Stone, 0.65), dark)), groove, 5), 4, 6)
            + Stroked(leaf, Shaded(door.Leaf, 0.85), 7)
            + Clipped(leaf, rays + Glow(Middle, SlotsY - 30, 260, Lit(door.Leaf, 0.6), 0.45))
            + Line(Opening(258, 107), "#FFD76A", 4);
    }

    /// <summary>
    /// Half is the distance from the middle to a side, and every shape stands on y = 470. The
    /// pointed arch rises 34 above top, while the others stop at it. Half must exceed 110, or the
    /// fixed shoulders of the pointed arch would cross its sides.
    /// </summary>
    string Opening(double half, double top)
    {
        var (left, right) = (Middle - half, Middle + half);
        return door.Arch switch
        {
            Arch.Round => $"M{left} 470V{top + 140}Q{left} {top} {Middle} {top}T{right} {top + 140}V470",
            Arch.Pointed =>
                $"M{left} 470V{top + 130}Q{left} {top + 30} {Middle - 110} {top + 14}Q{Middle - 30} {top} {Middle} {top - 34}"
                + $"Q{Middle + 30} {top} {Middle + 110} {top + 14}Q{right} {top + 30} {right} {top + 130}V470",
            _ => $"M{left} 470V{top + 72}h40v-36h40v-36H{right - 80}v36h40v36h40V470",
        };
    }

    /// <summary>
    /// A gem is drawn at 150 units a tile, so door 1 with its tiles of 112 scales it by about 0.75.
    /// Describe gives a turned gem -90 instead of 90, since its y grows upward.
    /// </summary>
    string Socket(Gem gem, Setting setting) =>
        At(Middle + setting.X * door.Tile, SlotsY + setting.Y * door.Tile, gem.DrawSocket(), door.Tile / Gem.Cell,
            setting.IsTurned ? 90 : 0);
}
