namespace Kestrane.Game.Core.Start.Configuration;

/// <summary>A value that remote config can change.</summary>
/// <param name="Key">The remote key.</param>
/// <param name="Default">The default value, which also defines the type.</param>
/// <param name="Until">The value until remote config has loaded, if it differs from the default.</param>
/// <param name="Least">The least number allowed, unless the default is lower. Most numbers are prices, counts and times.</param>
public sealed record ConfigurationKey(string Key, object Default, object? Until = null, int Least = 0);
