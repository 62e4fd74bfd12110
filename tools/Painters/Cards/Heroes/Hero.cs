/*
 * Reads a hero's text as a small language and turns it into shapes. Draw first splits off a
 * companion or a turn of hue and calls itself for the rest, then sends bursts out without a rim
 * and the other words through Craft. Craft matches the first word and the number of words, and
 * hands dye names over as colour codes. A text that fits no pattern ends in an OrderException from
 * Unknown.
 */
namespace Kestrane.Painters.Cards.Heroes;

/// <summary>Draws what a card shows, around (0, 0): an emoji, or something crafted here because the emoji set lacks it.</summary>
static class Hero
{
    public const double Size = 200;

    /// <summary>
    /// The only colour names a hero's text may use. Dye rejects anything else, a plain colour code
    /// included.
    /// </summary>
    static readonly Dictionary<string, string> dyes = new()
    {
        ["red"] = "#F0384F",
        ["orange"] = "#FF8A2E",
        ["gold"] = "#FFC52E",
        ["green"] = "#37C060",
        ["teal"] = "#1FBFB0",
        ["sky"] = "#6CCBFF",
        ["blue"] = "#3A72F0",
        ["violet"] = "#9655E8",
        ["pink"] = "#FF7FB8",
        ["white"] = "#F2ECFA",
        ["black"] = "#3A3060",
        ["brown"] = "#96603C",
        ["clay"] = "#D9794A",
        ["stone"] = "#B0A8B8",
        ["silver"] = "#BFCBE0",
        ["bronze"] = "#C9853F",
    };

    /// <summary>
    /// The rim is the width passed to Rimmed for the main picture; a companion has a fixed rim of
    /// 4.
    /// </summary>
    public static string Draw(string hero, double rim)
    {
        // The companion is split off before the hue, so in "fish ~90 + star" only the fish is
        // turned. It goes straight to Emoji and must be a plain emoji name, not a craft.
        if (hero.Split(" + ") is [var main, var companion])
            return At(-10, 0, Draw(main, rim), 0.94) + Rimmed(Emoji(companion, 62, 52, 88), 4);
        // The filter goes round the finished drawing, its rim included: "fish ~90" draws the fish
        // and then turns its hues by 90 degrees.
        if (hero.Split(" ~") is [var plain, var degrees])
            return Filtered($"""<feColorMatrix type="hueRotate" values="{degrees}"/>""", Draw(plain, rim));
        return hero.Split(' ') switch
        {
            ["firework", var shape, var outer, var inner] => Bursts.Firework(shape, Dye(outer), Dye(inner)),
            ["sparkler"] => Bursts.Sparkler(),
            ["shooting-star"] => Bursts.ShootingStar(),
            ["milky-way"] => Bursts.Galaxy(),
            ["shower", var emoji] => Bursts.Shower(emoji),

            // Their material is a filter, and filters have no effect inside a rim: so they are drawn once more on top.
            ["statue" or "coin", _, _] cast => Rimmed(Craft(cast), rim) + Craft(cast),
            var words => Rimmed(Craft(words), rim),
        };
    }

    /// <summary>
    /// A lone word that is not a known craft counts as the name of an emoji, so a new craft of one
    /// word must stand above that arm. Longer texts need the exact number of words: "gem round red"
    /// matches, "gem round" throws.
    /// </summary>
    static string Craft(string[] words) => words switch
    {
        ["pyramid"] => Exhibits.Pyramid(),
        ["cuckoo-clock"] => Curios.CuckooClock(),
        ["clock-tower"] => Curios.ClockTower(),
        ["cowboy-hat"] => Curios.CowboyHat(),
        ["chefs-hat"] => Curios.ChefsHat(),
        ["sunset"] => Curios.Sunset(),
        ["bridge"] => Curios.Bridge(),
        ["balloon", var digit, var dye] => Curios.Balloon(digit, Dye(dye)),
        ["ammonite", var dye] => Curios.Ammonite(Dye(dye)),
        [var emoji] => Emoji(emoji, 0, 0, Size),
        ["gem", var cut, var dye] => Jewels.Gem(cut, Dye(dye)),
        ["pendant", var cut, var dye] => Jewels.Pendant(cut, Dye(dye)),
        ["crystal", var count, var dye] => Jewels.Crystals(int.Parse(count), Dye(dye)),
        ["coin", var dye, var emblem] => Jewels.Coin(Dye(dye), emblem),
        ["potion", var shape, var dye, var emblem] => Vessels.Potion(shape, Dye(dye), emblem),
        ["pot", var shape, var dye, var emblem] => Vessels.Pot(shape, Dye(dye), emblem),
        ["spice", var dye, var emblem] => Vessels.Spice(Dye(dye), emblem),
        ["easel", var subject] => Exhibits.Easel(subject),
        ["photo", var subject] => Exhibits.Photo(subject),
        ["puppet", var subject] => Exhibits.Puppet(subject),
        ["statue", var dye, var subject] => Exhibits.Statue(Dye(dye), subject),
        ["window", var dye, var subject] => Exhibits.Window(Dye(dye), subject),
        ["mosaic", var dye, var subject] => Exhibits.Mosaic(Dye(dye), subject),
        ["scroll", var emblem] => Papers.Scroll(emblem),
        ["map", var place] => Papers.Map(place),
        ["book", var dye, var emblem] => Papers.Book(Dye(dye), emblem),
        ["fold", var figure, var dye] => Papers.Fold(figure, Dye(dye)),
        ["note", var kind, var dye] => Signs.Note(kind, Dye(dye)),
        ["flag", var country] => Signs.Flag(country),
        ["speech", var country] => Signs.Speech(country),
        ["cone", var dye, var emblem] => Costumes.PartyHat(Dye(dye), emblem),
        ["mask", var dye, var emblem] => Costumes.Mask(Dye(dye), emblem),
        ["cloth", var pattern, var ground, var thread] => Costumes.Cloth(pattern, Dye(ground), Dye(thread)),
        _ => throw Unknown("craft", string.Join(' ', words)),
    };

    /// <summary>
    /// Returns the exception instead of throwing it, so that callers can write the throw inside a
    /// switch arm or after ??.
    /// </summary>
    public static OrderException Unknown(string kind, string name) => new($"There is no {kind} '{name}'.");

    static string Dye(string name) => dyes.GetValueOrDefault(name) ?? throw Unknown("colour", name);
}
