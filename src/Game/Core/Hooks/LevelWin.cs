namespace Kestrane.Game.Core.Hooks;

/// <summary>What a won level has brought a feature, for the level-complete screen to show.</summary>
/// <param name="Entry">The feature's button, which the gain flies to.</param>
/// <param name="Picture">What flies.</param>
/// <param name="Amount">How much was gained.</param>
public sealed record WinShare(HomeEntry Entry, string Picture, int Amount)
{
    /// <summary>Whether one piece flies for each that was gained; for a sum of coins only a handful does.</summary>
    public bool IsCounted { get; init; } = true;
}

/// <summary>A won level on its way from feature to feature.</summary>
/// <param name="Index">The level that was won, counted from 0.</param>
/// <param name="Words">How many words of its board were found.</param>
public sealed record LevelWin(int Index, int Words)
{
    readonly List<WinShare> shares = [];

    public IReadOnlyList<WinShare> Shares => shares;

    public LevelTally Tally { get; } = new();

    /// <summary>What the level's own coins are multiplied by.</summary>
    public int CoinFactor { get; set; } = 1;

    /// <summary>Lets the level-complete screen show what a feature has stored already.</summary>
    public void Show(WinShare share) => shares.Add(share);
}
