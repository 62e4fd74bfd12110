using System.Globalization;
using System.Reflection;

namespace Kestrane.Game.Foundation.Diagnostics;

/// <summary>The version and origin of this build.</summary>
static class BuildInfo
{
    static readonly Assembly game = typeof(BuildInfo).Assembly;

    /// <summary>The commit it was built from, which the build appends to the version.</summary>
    public static string Commit =>
        game.GetCustomAttribute<AssemblyInformationalVersionAttribute>()?.InformationalVersion.Split('+')
            is [_, { Length: > 8 } commit]
            ? commit[..8]
            : "-1";

    // A published game is a part of the program, and has no file of its own.
    public static string Time => File.GetLastWriteTimeUtc(game.Location is { Length: > 0 } file ? file : Environment.ProcessPath!)
        .ToString(CultureInfo.InvariantCulture);
}
