using System.Runtime.CompilerServices;

namespace Kestrane.Game.Tests.App;

/// <summary>
/// A text file beside the tests that tells what the game does, in sections with a title each. After a change, run its test with
/// WRITE_TABLES=1 in the environment: that writes the file anew, and its diff tells what the change has done.
/// </summary>
static class WrittenTable
{
    public static void Check(string name, IReadOnlyCollection<string> sections, [CallerFilePath] string test = "")
    {
        var path = Path.Combine(Path.GetDirectoryName(test)!, name);
        if (Environment.GetEnvironmentVariable("WRITE_TABLES") is not null)
            File.WriteAllText(path, string.Join('\n', sections.Order(StringComparer.Ordinal)));
        var table = File.ReadAllText(path).Split("\n\n").Select(section => $"{section.TrimEnd()}\n").ToList();
        Assert.True(sections.ToHashSet().SetEquals(table), $"""
            These sections of {name} are wrong:
            {string.Join('\n', table.Except(sections))}
            They are now:
            {string.Join('\n', sections.Except(table))}
            """);
    }
}
