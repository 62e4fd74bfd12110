namespace Kestrane.Services.Cloud;

/// <summary>Proof from another platform of who the player is there.</summary>
public sealed record Credential(string ProviderId, string Name);
