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

    public static string Time => File.GetLastWriteTimeUtc(Environment.ProcessPath!).ToString(CultureInfo.InvariantCulture);
}
