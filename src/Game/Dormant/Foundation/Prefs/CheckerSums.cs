namespace Kestrane.Game.Dormant.Foundation.Prefs;

/// <summary>The checksums of the built-in text resources, used to detect tampering.</summary>
public sealed record CheckerSums
{
    public string objectName { get; init; } = "CheckerFiles";

    public IReadOnlyList<string> filesSums { get; init; } = [];
}
