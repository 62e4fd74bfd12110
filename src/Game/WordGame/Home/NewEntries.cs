using Kestrane.Game.Core.Hooks;

namespace Kestrane.Game.WordGame.Home;

/// <summary>Finds the events that have opened while the player went from level to level, away from the home screen.</summary>
static class NewEntries
{
    // The titles of the entries that the player knows; null until the home screen has been shown.
    static readonly PerGame<HashSet<string>?> known = new(() => null);

    /// <summary>The player has these entries before their eyes.</summary>
    public static void NoteSeen(IEnumerable<HomeEntry> entries) =>
        (known.Value ??= []).UnionWith(entries.Select(entry => entry.Title));

    /// <summary>Marks the shares of new entries and adds one for each that has none. An entry is new only once.</summary>
    public static List<WinShare> Announce(IEnumerable<WinShare> shares)
    {
        var fresh = Feature.All.Select(feature => feature.HomeEntry).OfType<HomeEntry>()
            .Where(entry => entry.IsAnnounced && entry.IsShown() && known.Value?.Add(entry.Title) == true)
            .Select(entry => new WinShare(entry, entry.Picture, 0) { IsNew = true })
            .ToList();
        var marked = shares.Select(share => share with { IsNew = fresh.Exists(other => other.Entry.Title == share.Entry.Title) });
        return [.. marked.UnionBy(fresh, share => share.Entry.Title)];
    }
}
