namespace Kestrane.Services.Purchases;

/// <summary>Proof of a purchase. It stays open until the game has granted the goods and saved them.</summary>
public sealed record Receipt(string Id, string Product, DateTime TakenAt, bool IsGranted = false);
