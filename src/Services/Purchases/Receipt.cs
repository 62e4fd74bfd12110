namespace Kestrane.Services.Purchases;

/// <summary>Proof of a purchase. Which saves were paid for it is noted in those.</summary>
/// <param name="Id">A unique id.</param>
/// <param name="Product">What was bought.</param>
/// <param name="TakenAt">When, by the game's clock.</param>
/// <param name="Account">The id of the account that bought it; empty until somebody signs in.</param>
/// <param name="Coins">What the product held then, if that changes.</param>
public sealed record Receipt(string Id, string Product, DateTime TakenAt, string Account = "", int Coins = 0);
