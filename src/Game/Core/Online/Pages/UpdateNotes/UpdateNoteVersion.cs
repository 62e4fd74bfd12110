using System.Globalization;

namespace Kestrane.Game.Core.Online.Pages.UpdateNotes;

/// <summary>The first two numbers of a version, which is all that update notes go by.</summary>
public readonly record struct UpdateNoteVersion(int Major, int Minor) : IComparable<UpdateNoteVersion>
{
    /// <summary>Reads "2.5", "2.5.9", "2.5-beta" and "2.5+7" alike; null for what has no two numbers.</summary>
    public static UpdateNoteVersion? Parse(string? text) =>
        text?.Trim().Split('-', '+')[0].Split('.') is [var first, var second, ..]
        && int.TryParse(first, CultureInfo.InvariantCulture, out var major)
        && int.TryParse(second, CultureInfo.InvariantCulture, out var minor)
            ? new(major, minor)
            : null;

    public int CompareTo(UpdateNoteVersion other) => (Major, Minor).CompareTo((other.Major, other.Minor));
}
