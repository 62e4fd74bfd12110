namespace Kestrane.Desktop;

/// <summary>The command line makes no sense; the message says why in a sentence for the player.</summary>
public sealed class UsageException(string message) : Exception(message);
