namespace Kestrane.Game.Foundation.Prefs;

/// <summary>The digests of the texts that the game came with, by which a text that was changed since is known.</summary>
public sealed record CheckerSums
{
    public string objectName { get; init; } = "CheckerFiles";

    public IReadOnlyList<string> filesSums { get; init; } = [];
}
