namespace Kestrane.Game.Core.Commerce.Purchases;

/// <summary>The order in which grant rules are asked; the first that knows a product decides.</summary>
public enum GrantOrder
{
    PremiumPass,
    PiggyBank,
    Shop,
    Other,
}
