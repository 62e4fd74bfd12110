namespace Kestrane.Desktop;

/// <summary>The command line is invalid; the message explains why to the player.</summary>
public sealed class UsageException(string message) : Exception(message);
