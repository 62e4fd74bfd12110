namespace Kestrane.Game.Dormant.Core.Online.Cassettes;

/// <summary>The recorded matches that a database offers.</summary>
public sealed record CassetteDB(List<CassetteMetadata> cassette_entries);
