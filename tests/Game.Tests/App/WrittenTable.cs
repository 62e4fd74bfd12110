using System.Runtime.CompilerServices;

namespace Kestrane.Game.Tests.App;

/// <summary>
/// A text file beside the tests that tells what the game does, in sections with a title each, and one in the folder Dormant that
/// tells it of what sleeps. After a change, run its test with WRITE_TABLES=1 in the environment: that writes the files anew, and
/// their diff tells what the change has done.
/// </summary>
static class WrittenTable
{
    public static void Check(string name, IEnumerable<(string Text, bool IsAsleep)> sections, [CallerFilePath] string test = "")
    {
        foreach (var part in sections.ToLookup(section => section.IsAsleep, section => section.Text))
            Check(Path.Combine(Path.GetDirectoryName(test)!, part.Key ? "../Dormant/App" : "", name), [.. part]);
    }

    static void Check(string path, IReadOnlyCollection<string> sections)
    {
        if (Environment.GetEnvironmentVariable("WRITE_TABLES") is not null)
            File.WriteAllText(path, string.Join('\n', sections.Order(StringComparer.Ordinal)));
        var table = File.ReadAllText(path).Split("\n\n").Select(section => $"{section.TrimEnd()}\n").ToList();
        Assert.True(sections.ToHashSet().SetEquals(table), $"""
            These sections of {path} are wrong:
            {string.Join('\n', table.Except(sections))}
            They are now:
            {string.Join('\n', sections.Except(table))}
            """);
    }
}
