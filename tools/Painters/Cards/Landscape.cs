/*
 * Holds the table of places a card can be set in and finds them by name. Each row is written as
 * short strings of words, which Of splits into arrays once, when the table is built. Scene and
 * Interior read the colours by position and choose props by remainder, so the number and order of
 * the words matter as much as their values. IsIndoors decides which of those two painters does the
 * surroundings.
 */
namespace Kestrane.Painters.Cards;

/// <summary>
/// Where a hero stands: the colours of the sky (top first) and the hills (far first), and emoji for far and near props.
/// In a room the sky is the wall, and the hills are the wall's pattern and the two tones of the floor.
/// </summary>
sealed record Landscape(string Name, Backdrop Kind, string[] Sky, string[] Hills, string[] Far, string[] Near)
{
    /// <summary>
    /// Every row needs two sky colours, three hill colours and at least one near prop. Far props
    /// may be empty where Scene draws none: in the city, in space, in the cave and indoors. For
    /// other kinds an empty list would end in a division by zero in Scene.Prop. The hill colours
    /// change their part with the kind: on the shore the first two are water and the third sand, in
    /// the city the first two are rows of houses, and in space the first is a glow in the sky.
    /// </summary>
    public static readonly Landscape[] All =
    [
        Of("meadow", Backdrop.Clouds, "#58B8FF #D6F4FF", "#9ED9B4 #7CCB5E #4FAE45",
            "deciduous-tree house-with-garden evergreen-tree", "tulip blossom mushroom shamrock sunflower"),
        Of("savanna", Backdrop.Clouds, "#FF8A5C #FFE08A", "#E8935A #E9B84E #C98F34",
            "palm-tree deciduous-tree hut", "sheaf-of-rice rock herb"),
        Of("night", Backdrop.Stars, "#241C6E #7A5BD0", "#4A44A0 #2E5E8C #1E4666",
            "evergreen-tree houses evergreen-tree", "mushroom herb hyacinth rock"),
        Of("ice", Backdrop.Peaks, "#4A6BE0 #BDF0FF", "#B5CFF7 #E4F2FF #FFFFFF",
            "evergreen-tree snowman-without-snow evergreen-tree", "ice snowflake wood"),
        Of("jungle", Backdrop.Clouds, "#2CC5B0 #E4FBA8", "#6CCB8C #36A865 #1F8450",
            "palm-tree deciduous-tree palm-tree", "herb hibiscus seedling brown-mushroom"),
        Of("dawn", Backdrop.Peaks, "#B982F0 #FFD0B8", "#C993C8 #84C270 #57A558",
            "evergreen-tree deciduous-tree house", "tulip fallen-leaf cherry-blossom mushroom"),
        Of("sea", Backdrop.Water, "#5BE0F5 #1763C8", "#1F73C9 #2A8FCB #F2D596", "coral herb coral",
            "spiral-shell rock oyster coral"),
        Of("stage", Backdrop.Stars, "#7A2CC0 #FF7FB0", "#B0449F #7E2C8E #56207A",
            "castle circus-tent ferris-wheel", "hibiscus lotus star rose"),
        Of("desert", Backdrop.Clouds, "#3FA9F5 #FFEFC0", "#F2C486 #EDB05C #DB9440", "cactus palm-tree cactus",
            "rock cactus amphora"),
        Of("beach", Backdrop.Shore, "#2FB0F5 #D8F8FF", "#1FB8D8 #8CF0E8 #F8DC9C", "palm-tree palm-tree",
            "spiral-shell crab coconut rock"),
        Of("city", Backdrop.Skyline, "#2A1C78 #F0709C", "#6A48B0 #40308C #2C2468", "", "red-paper-lantern potted-plant"),
        Of("space", Backdrop.Space, "#120C40 #4A2A9C", "#E858B0 #8878C8 #5C50A0", "", "rock"),
        Of("cave", Backdrop.Cave, "#1C6890 #48C8D0", "#141C48 #24407C #28487C", "", "gem-stone brown-mushroom rock"),
        Of("kitchen", Backdrop.Tiles, "#58CCC4 #B4F0E0", "#FFFFFF #FFF6EC #F0586A", "", "herb lemon tomato honey-pot"),
        Of("cafe", Backdrop.Awning, "#FFB88C #FFE6C0", "#F0486A #C8844C #9C5A30", "", "potted-plant cherries tulip cookie"),
        Of("workshop", Backdrop.Planks, "#3C78B8 #6CB0DC", "#1C4478 #E8B070 #BC7A40", "", "wood potted-plant package gear"),
        Of("studio", Backdrop.Planks, "#F0A048 #FFDC98", "#B86A28 #58B8B0 #2C8890", "", "potted-plant crayon yarn sunflower"),
        Of("library", Backdrop.Shelves, "#3C2040 #6A3848", "#B0703C #3C9C78 #1F6858", "", "candle books scroll feather"),
        Of("theatre", Backdrop.Curtains, "#241458 #5A2C98", "#E02848 #E0A060 #9C5A34", "", "rose star"),
        Of("gallery", Backdrop.Arches, "#1C7C88 #48B8B0", "#F8ECD0 #F0E4D4 #C0A898", "", "potted-plant amphora"),
        Of("palace", Backdrop.Arches, "#8C1C50 #D84870", "#FFD878 #7A48B8 #48288C", "", "candle coin rose"),
        Of("party", Backdrop.Bunting, "#3870E8 #8CD8FF", "#FFFFFF #FFB8D8 #F070B0", "", "wrapped-gift candy party-popper"),
    ];

    /// <summary>
    /// Compares positions in the Backdrop enum, so the indoor kinds must stand from Tiles onwards
    /// and the outdoor ones before it. A kind put on the wrong side is sent to the wrong painter.
    /// </summary>
    public bool IsIndoors => Kind >= Backdrop.Tiles;

    /// <summary>
    /// The match is exact, including case. An unknown name stops the order with an exception
    /// instead of falling back to some other place.
    /// </summary>
    public static Landscape Named(string name) =>
        All.FirstOrDefault(landscape => landscape.Name == name) ?? throw new OrderException($"There is no landscape '{name}'.");

    /// <summary>
    /// Words must be parted by single spaces, as a double one would add an empty colour or near
    /// prop. The far list alone drops empty entries, so that "" becomes an empty array and not an
    /// array with one empty name.
    /// </summary>
    static Landscape Of(string name, Backdrop kind, string sky, string hills, string far, string near) =>
        new(name, kind, sky.Split(' '), hills.Split(' '), far.Split(' ', StringSplitOptions.RemoveEmptyEntries), near.Split(' '));
}
