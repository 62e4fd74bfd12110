using System.Globalization;
using System.Reflection;

namespace Kestrane.Game.Foundation.Diagnostics;

/// <summary>Which build of the game this is.</summary>
static class BuildInfo
{
    static readonly Assembly game = typeof(BuildInfo).Assembly;

    /// <summary>The commit that it was made from; the build writes it behind the version.</summary>
    public static string Commit =>
        game.GetCustomAttribute<AssemblyInformationalVersionAttribute>()?.InformationalVersion.Split('+') is [_, { Length: > 8 } commit]
            ? commit[..8]
            : "-1";

    public static string Time => File.GetLastWriteTimeUtc(game.Location).ToString(CultureInfo.InvariantCulture);
}
