using System.Globalization;

namespace Kestrane.Game.Foundation.Clock;

/// <summary>A time for which something costs nothing. Of several grants the one holds that lasts longest.</summary>
/// <param name="key">The preference that holds the end of the last grant. Earlier versions stored nothing else.</param>
/// <param name="unit">Of the stored end, in ticks.</param>
/// <param name="origin">From when the stored end counts, in ticks.</param>
public sealed class FreeTime(string key, long unit = 1, long origin = 0)
{
    readonly PerGame<SaveList<Grant>> grants = new(() => new($"{key}_grants", QVPrefs.SaveKey));

    public TimeSpan Left =>
        grants.Value.Select(grant => grant.Length - ClockHistory.Since(grant.Begun))
            .DefaultIfEmpty(new(StoredEnd - ClockHistory.Now))
            .Append(TimeSpan.Zero).Max();

    long StoredEnd =>
        long.TryParse(QVPrefs.GetString(key), out var end) && end > 0 && end <= (DateTime.MaxValue.Ticks - origin) / unit
            ? origin + end * unit
            : 0;

    public void Add(TimeSpan length)
    {
        if (grants.Value.Count == 0 && Left > length)
            length = Left;

        // A wrong date may only seem to have ended a longer grant.
        grants.Value.RemoveAll(grant => grant.Length <= length);
        grants.Value.Add(new(ClockHistory.Mark(), length));
        QVPrefs.SetString(key, ((ClockHistory.Now + length.Ticks - origin) / unit).ToString(CultureInfo.InvariantCulture));
    }

    sealed record Grant(long Begun, TimeSpan Length);
}
