namespace Kestrane.Services.Attribution;

/// <summary>The campaign that led to the install; the network is "Organic" if there was none.</summary>
public sealed record Origin(string Network, string Campaign, string AdGroup);
