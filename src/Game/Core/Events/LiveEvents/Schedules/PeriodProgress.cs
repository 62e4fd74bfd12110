using System.Text.Json;

namespace Kestrane.Game.Core.Events.LiveEvents.Schedules;

/// <summary>
/// Keeps what the player has done in the last periods of an event: its runs, or its seasons. A wrong clock then costs nothing: no
/// period is begun twice, and each is found again as it was left, claims included.
/// </summary>
/// <remarks>
/// The event's save file holds the progress of one period as if there were no other. Where the schedule names another, the event
/// asks <see cref="MayTurnTo"/>. While that says no, the event rests and keeps its progress; else it calls <see cref="TurnTo"/>.
/// </remarks>
/// <param name="fileName">The event's save file.</param>
/// <param name="keptKey">Where in it the other periods are kept.</param>
/// <param name="getStored">Tells whose progress the file holds.</param>
/// <param name="outlasts">
/// Tells which keys hold what outlasts the periods. All others belong to one, and are gone when another begins.
/// </param>
public sealed class PeriodProgress(string fileName, string keptKey, Func<StoredPeriod> getStored, Func<string, bool> outlasts)
{
    const int MostKept = 8;

    readonly SaveList<KeptPeriod> kept = new(keptKey, fileName);

    SaveFile File => SaveFileManager.GetSaveFile(fileName);

    IEnumerable<string> Keys => File.Keys.Where(key => key != keptKey && !outlasts(key));

    /// <summary>False while the clock may be behind: an older period must not begin then.</summary>
    public bool MayTurnTo(string id)
    {
        var stored = getStored();
        return !ClockHistory.IsDoubted || stored.Id == id || stored.IsUntouched || kept.Exists(period => period.Id == id)
            || kept.Select(period => period.BegunTicks).Append(stored.BegunTicks).Min() <= GameTime.UtcNow.Ticks;
    }

    /// <summary>
    /// Puts the stored progress away, and takes out that of another period or begins it. Returns whether it was begun.
    /// </summary>
    public bool TurnTo(string id, Action begin)
    {
        var stored = getStored();
        if (stored.Id == id)
            return false;
        var known = kept.Find(period => period.Id == id);
        if (known is not null)
            kept.Remove(known);
        if (stored.Id != "")
            kept.Add(new(stored.Id, stored.BegunTicks, Keys.ToDictionary(key => key, key => File.Get<JsonElement>(key))));
        if (kept.Count > MostKept)
            kept.Remove(kept.MinBy(period => period.BegunTicks)!);
        File.Exchange(Keys, known?.Values ?? []);
        if (known is null)
            begin();
        return known is null;
    }

    /// <summary>Forgets the stored progress, and whose it was.</summary>
    public void Clear() => File.Exchange(Keys, []);

    sealed record KeptPeriod(string Id, long BegunTicks, Dictionary<string, JsonElement> Values);
}
