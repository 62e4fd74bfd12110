/*
 * Holds the fixed list of ads that the game shows for itself. FullScreenAd takes one from Any,
 * paints its View behind everything and puts the picture, title and text on top.
 */
namespace Kestrane.Game.Core.Ads;

/// <summary>An ad of the game for itself: something that players may not have found yet.</summary>
sealed record HouseAd(string Picture, int Landscape, string Title, string Text)
{
    static readonly HouseAd[] all =
    [
        new(
            "Icons/Gift",
            2,
            "Words in hiding",
            "Many a word is not on the board and still counts. Each one fills your gift with coins."),
        new("Icons/Bulb", 3, "A light when you are stuck", "The lamp below the wheel shows you the next letter."),
        new("Icons/Calendar", 4, "A puzzle for every day", "A new puzzle waits at home for you, day after day."),
        new("Icons/Book", 6, "What does that mean?", "The book beside the wheel explains the words that you have found."),
        new("Icons/Fire", 5, "Keep the fire burning", "Answers without a slip feed your flame. How high can it go?"),
        new("Avatars/Owl", 7, "Clever before bedtime", "A level a night keeps the owl delighted."),
        new("Icons/Shuffle", 8, "See it with new eyes", "Shuffle the letters, and the word you miss may jump out at you."),
    ];

    public static HouseAd Any() => Rng.Effects.Pick(all);

    /// <summary>
    /// Looked up anew at each read. The result is taken as never null, so a new entry in the list
    /// needs a landscape number that Background has a painting for.
    /// </summary>
    public Painting View => Background.Numbered(Landscape)!;
}
