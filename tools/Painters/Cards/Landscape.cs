namespace Kestrane.Painters.Cards;

enum SkyKind { Clouds, Peaks, Stars, Water }

/// <summary>
/// Where a hero stands: the colours of the sky (top first) and the hills (far first), and emoji for far and near props.
/// </summary>
sealed record Landscape(string Name, SkyKind Kind, string[] Sky, string[] Hills, string[] Far, string[] Near)
{
    public static readonly Landscape[] All =
    [
        Of("meadow", SkyKind.Clouds, "#58B8FF #D6F4FF", "#9ED9B4 #7CCB5E #4FAE45",
            "deciduous-tree house-with-garden evergreen-tree", "tulip blossom mushroom shamrock sunflower"),
        Of("savanna", SkyKind.Clouds, "#FF8A5C #FFE08A", "#E8935A #E9B84E #C98F34",
            "palm-tree deciduous-tree hut", "sheaf-of-rice rock herb"),
        Of("night", SkyKind.Stars, "#241C6E #7A5BD0", "#4A44A0 #2E5E8C #1E4666",
            "evergreen-tree houses evergreen-tree", "mushroom herb hyacinth rock"),
        Of("ice", SkyKind.Peaks, "#4A6BE0 #BDF0FF", "#B5CFF7 #E4F2FF #FFFFFF",
            "evergreen-tree snowman-without-snow evergreen-tree", "ice snowflake wood"),
        Of("jungle", SkyKind.Clouds, "#2CC5B0 #E4FBA8", "#6CCB8C #36A865 #1F8450",
            "palm-tree deciduous-tree palm-tree", "herb hibiscus seedling brown-mushroom"),
        Of("dawn", SkyKind.Peaks, "#B982F0 #FFD0B8", "#C993C8 #84C270 #57A558",
            "evergreen-tree deciduous-tree house", "tulip fallen-leaf cherry-blossom mushroom"),
        Of("sea", SkyKind.Water, "#5BE0F5 #1763C8", "#1F73C9 #2A8FCB #F2D596", "coral herb coral",
            "spiral-shell rock oyster coral"),
        Of("stage", SkyKind.Stars, "#7A2CC0 #FF7FB0", "#B0449F #7E2C8E #56207A",
            "castle circus-tent ferris-wheel", "hibiscus lotus star rose"),
        Of("desert", SkyKind.Clouds, "#3FA9F5 #FFEFC0", "#F2C486 #EDB05C #DB9440", "cactus palm-tree cactus",
            "rock cactus amphora"),
    ];

    public static Landscape Named(string name) =>
        All.FirstOrDefault(landscape => landscape.Name == name) ?? throw new OrderException($"There is no landscape '{name}'.");

    static Landscape Of(string name, SkyKind kind, string sky, string hills, string far, string near) =>
        new(name, kind, sky.Split(' '), hills.Split(' '), far.Split(' '), near.Split(' '));
}
