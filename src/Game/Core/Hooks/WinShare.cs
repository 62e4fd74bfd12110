namespace Kestrane.Game.Core.Hooks;

/// <summary>What a won level has brought a feature, for the level-complete screen to show.</summary>
/// <param name="Entry">The feature's button, which the gain flies to.</param>
/// <param name="Picture">What flies.</param>
/// <param name="Amount">How much was gained.</param>
public sealed record WinShare(HomeEntry Entry, string Picture, int Amount)
{
    /// <summary>Whether one piece flies for each that was gained; for a sum of coins only a handful does.</summary>
    public bool IsCounted { get; init; } = true;

    /// <summary>What the player must not miss; it takes a line of its own. Empty for a mere gain.</summary>
    public string News { get; init; } = "";

    /// <summary>Whether the player meets this entry for the first time.</summary>
    public bool IsNew { get; init; }
}
