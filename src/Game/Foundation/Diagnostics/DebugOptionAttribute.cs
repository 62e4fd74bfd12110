namespace Kestrane.Game.Foundation.Diagnostics;

/// <summary>
/// Puts a static property, or a static method without parameters, on the sheet of the developers' console:
/// <c>[DebugOption("Piggy Bank", "Deposit 240")] static void Deposit() => ForceDeposit(240);</c>
/// </summary>
/// <param name="category">Which group of the sheet it belongs to.</param>
/// <param name="name">What it is called there; by default as in the code.</param>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Method)]
public sealed class DebugOptionAttribute(string category, string? name = null) : Attribute
{
    public string Category => category;

    public string? Name => name;

    /// <summary>How far a number goes at a tap on its plus or minus.</summary>
    public double Step { get; init; } = 1;

    public double Min { get; init; } = double.NegativeInfinity;

    public double Max { get; init; } = double.PositiveInfinity;

    /// <summary>Keeps it from builds that players get.</summary>
    public bool ForDevelopment { get; init; }
}
