namespace Kestrane.Game.Core.Commerce.Purchases;

/// <summary>How often a product can be bought.</summary>
public enum PType
{
    /// <summary>Again and again.</summary>
    Consumable,

    /// <summary>Once.</summary>
    NonConsumable,

    /// <summary>For a while.</summary>
    Subscription,
}
