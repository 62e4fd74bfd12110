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
/// <param name="prefix">What the event's keys begin with.</param>
/// <param name="getStored">Tells whose progress the file holds.</param>
/// <param name="keys">All values of a period, without the prefix. What outlasts the periods is not among them.</param>
public sealed class PeriodProgress(string fileName, string prefix, Func<StoredPeriod> getStored, params string[] keys)
{
    const int MostKept = 8;

    readonly SaveList<KeptPeriod> kept = new(prefix + "keptPeriods", fileName);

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
            kept.Add(new(stored.Id, stored.BegunTicks, ReadAll()));
        if (kept.Count > MostKept)
            kept.Remove(kept.MinBy(period => period.BegunTicks)!);
        if (known is null)
            begin();
        else
            WriteAll(known.Values);
        return known is null;
    }

    Dictionary<string, JsonElement> ReadAll() =>
        keys.Select(key => prefix + key).Where(key => SaveFileManager.IsSet(key, fileName))
            .ToDictionary(key => key, key => SaveFileManager.Get<JsonElement>(key, file: fileName));

    void WriteAll(Dictionary<string, JsonElement> values)
    {
        foreach (var key in keys.Select(key => prefix + key))
        {
            if (values.TryGetValue(key, out var value))
                SaveFileManager.Set(key, value, fileName);
            else
                SaveFileManager.Delete(key, fileName);
        }
    }

    sealed record KeptPeriod(string Id, long BegunTicks, Dictionary<string, JsonElement> Values);
}
