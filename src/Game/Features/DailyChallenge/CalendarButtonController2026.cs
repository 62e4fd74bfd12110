namespace Kestrane.Game.Features.DailyChallenge;

/// <summary>Sells the puzzles of past days.</summary>
public static class CalendarButtonController2026
{
    static readonly PerGame<bool> isPaidPastPuzzle = new(() => false);

    /// <summary>Whether the puzzle on the game screen is one that was paid for. Whoever leaves it has to pay again.</summary>
    public static bool IsPaidPastPuzzle
    {
        get => isPaidPastPuzzle.Value;
        set => isPaidPastPuzzle.Value = value;
    }
}
