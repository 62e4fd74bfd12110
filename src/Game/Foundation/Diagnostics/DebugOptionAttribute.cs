namespace Kestrane.Game.Foundation.Diagnostics;

/// <summary>
/// Adds a static property or a parameterless static method to the developer console: <c>[DebugOption("Piggy Bank", "Deposit
/// 240")] static void Deposit() => ForceDeposit(240);</c>
/// </summary>
/// <param name="category">The console category.</param>
/// <param name="name">The display name; the member's name by default.</param>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Method)]
public sealed class DebugOptionAttribute(string category, string? name = null) : Attribute
{
    public string Category => category;

    public string? Name => name;

    /// <summary>The increment of a number's plus and minus buttons.</summary>
    public double Step { get; init; } = 1;

    public double Min { get; init; } = double.NegativeInfinity;

    public double Max { get; init; } = double.PositiveInfinity;

    /// <summary>Hides the option in release builds.</summary>
    public bool ForDevelopment { get; init; }
}
