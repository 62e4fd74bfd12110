namespace Kestrane.Game.Core.Hooks;

/// <summary>A won level; passed to each feature in turn.</summary>
/// <param name="Index">The level that was won, counted from 0.</param>
/// <param name="Words">How many words of its board were found.</param>
public sealed record LevelWin(int Index, int Words)
{
    readonly List<WinShare> shares = [];

    public IReadOnlyList<WinShare> Shares => shares;

    public LevelTally Tally { get; } = new();

    /// <summary>What the level's own coins are multiplied by.</summary>
    public int CoinFactor { get; set; } = 1;

    /// <summary>One to three for a level that was rated; 0 for all others.</summary>
    public int Stars { get; set; }

    /// <summary>Lets the level-complete screen show what a feature has stored already.</summary>
    public void Show(WinShare share) => shares.Add(share);
}
