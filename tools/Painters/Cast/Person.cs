namespace Kestrane.Painters.Cast;

/// <summary>What makes the one doll look like somebody.</summary>
/// <param name="Id">The character's id in the episodes.</param>
/// <param name="Hairstyle">The name of an outline in <see cref="HeadOutlines"/>.</param>
sealed record Person(
    string Id, string Skin, string Hair, string Hairstyle, string Iris, Outfit Outfit, string Top, string Trousers)
{
    public static readonly Person[] All =
    [
        new("emma", "#FBC9A4", "#C8502A", "sideComed", "#2F9A6A", Outfit.Dungarees, "#FFC23E", "#3F74D0")
        {
            PortraitPrefix = "emma_v5", LongHair = "longWavy", IsWoman = true, HasFreckles = true, HasFlower = true, Build = 0.94,
        },
        new("james", "#F3B896", "#DAD6E6", "sideComed", "#4C7FC4", Outfit.Waistcoat, "#F6EEE6", "#54406A")
        {
            IsPartedLeft = true, Whiskers = Whiskers.Moustache, Glasses = "#C98A2E", IsOld = true, Build = 1.2, Nose = 1.5,
            AtEase = Pose.Clasped,
        },
        new("sophie", "#B06F48", "#3E2438", "bun", "#7A3E1C", Outfit.Jacket, "#F0587E", "#4B3A9A")
        {
            IsWoman = true, Jewellery = "#FFC23E", Build = 0.94, Pleased = Pose.Presenting,
        },
        new("thomas", "#E2A172", "#5C3424", "undercut", "#6A4020", Outfit.Apron, "#D8483F", "#37507F")
        {
            Whiskers = Whiskers.Beard, Build = 1.22, Nose = 1.25, AtEase = Pose.Hanging, Pleased = Pose.Akimbo,
        },
        new("margaret", "#F8CDB4", "#B4A4D4", "bun", "#6A5AB8", Outfit.Shawl, "#7C50CE", "#452A93")
        {
            LongHair = "neckHigh", IsWoman = true, IsOld = true, Glasses = "#C23A68", Build = 1.08,
            AtEase = Pose.Clasped, Pleased = Pose.Presenting,
        },
    ];

    public string PortraitPrefix { get; init; } = Id;
    public string? LongHair { get; init; }
    public Whiskers Whiskers { get; init; }

    /// <summary>The colour of the frames.</summary>
    public string? Glasses { get; init; }

    /// <summary>The colour of earrings and hair band.</summary>
    public string? Jewellery { get; init; }

    public bool IsWoman { get; init; }
    public bool IsOld { get; init; }
    public bool IsPartedLeft { get; init; }
    public bool HasFreckles { get; init; }
    public bool HasFlower { get; init; }

    /// <summary>How broad the body is; 1 is average.</summary>
    public double Build { get; init; } = 1;

    public double Nose { get; init; } = 0.9;
    public Pose AtEase { get; init; } = Pose.HandOnHip;
    public Pose Pleased { get; init; } = Pose.Waving;

    /// <summary>Skin in shade turns warm, where cloth turns violet.</summary>
    public string SkinInShade(double depth) => Mix(Shaded(Skin, depth * 0.7), "#C8483C", depth * 0.4);
}
