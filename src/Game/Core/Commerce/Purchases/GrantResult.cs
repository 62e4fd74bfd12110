namespace Kestrane.Game.Core.Commerce.Purchases;

/// <summary>What a grant rule says to a product that was taken.</summary>
public enum GrantResult
{
    /// <summary>The next rule is asked.</summary>
    NotMine,
    Granted,

    /// <summary>It is this rule's product, but its feature is not ready: the receipt stays open and comes again.</summary>
    Later,
}
