namespace Kestrane.Game.Core.Configuration;

/// <summary>A value that remote config can change.</summary>
/// <param name="Key">Its name there.</param>
/// <param name="Default">What it is when nobody changes it; also says its type.</param>
/// <param name="Until">What it is until the configuration has arrived, if that differs.</param>
public sealed record ConfigurationKey(string Key, object Default, object? Until = null);
