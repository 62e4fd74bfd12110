namespace Kestrane.Game.Features.Events.SeasonPass.Host;

/// <summary>The game's seasons: of equal length, one right after the other, numbered from a fixed day on.</summary>
public sealed class SeasonCalendar(int durationDays)
{
    public const int DefaultSeasonDurationDays = 14;

    public static readonly DateTime SeasonEpochUtc = new(2026, 4, 16, 0, 0, 0, DateTimeKind.Utc);

    readonly TimeSpan length = TimeSpan.FromDays(durationDays >= 1 ? durationDays : DefaultSeasonDurationDays);

    /// <summary>0 before the first season, too.</summary>
    public long NumberAt(DateTime now) => Math.Max(0, (now - SeasonEpochUtc).Ticks / length.Ticks);

    public string IdAt(DateTime now) => $"premium_pass_{NumberAt(now)}";

    public DateTime StartAt(DateTime now) => SeasonEpochUtc.AddTicks(NumberAt(now) * length.Ticks);

    public DateTime EndAt(DateTime now) => StartAt(now) + length;
}
