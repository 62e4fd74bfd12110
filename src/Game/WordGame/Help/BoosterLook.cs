using Kestrane.Game.Core.Player.Boosters;

namespace Kestrane.Game.WordGame.Help;

/// <summary>How a booster is shown and explained.</summary>
/// <param name="Picture">Its icon.</param>
/// <param name="Title">Its name in the tutorial.</param>
/// <param name="Promise">What the tutorial's card says.</param>
/// <param name="Prompt">What the bubble at its button says.</param>
/// <param name="Effect">What the player confirms.</param>
sealed record BoosterLook(string Picture, string Title, string Promise, string Prompt, string Effect)
{
    static readonly BoosterLook spatula = new(
        "Icons/Bulb",
        "Hint",
        "Reveals a letter in an\nunsolved word!",
        "Tap to reveal a letter in\nan unsolved word!",
        "Reveal one letter in an unfound word");

    static readonly BoosterLook hand = new(
        "Icons/Hand",
        "Hand",
        "Pick any cell and\nreveal its letter!",
        "Tap to pick any cell and\nreveal its letter!",
        "Select a specific letter to place")
    { DemoCells = [2] };

    static readonly BoosterLook wand = new(
        "Icons/Wand",
        "Wand",
        "Reveal multiple letters\nacross the board!",
        "Tap to reveal multiple\nletters across the board!",
        "Reveal 5 random letters on the board")
    { DemoCells = [3, 0, 4, 1, 2] };

    /// <summary>Which letters of a word of five the tutorial shows it reveal.</summary>
    public int[] DemoCells { get; init; } = [0];

    public static BoosterLook Of(BoosterType type) => type switch
    {
        BoosterType.Hand => hand,
        BoosterType.Wand => wand,
        _ => spatula,
    };
}
