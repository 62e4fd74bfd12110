using Kestrane.Game.Core.Events.LiveEvents.Schedules;

namespace Kestrane.Game.Features.Events.Cards.Definitions;

/// <summary>The seasons of the year. Where two overlap, the earlier in the list runs.</summary>
public sealed record StampSeasonSchedule
{
    public List<StampSeasonEntry>? Seasons = [];

    /// <summary>
    /// Covers the whole year. The windows lie in a leap year, because their lengths are copied in days; in other years the
    /// first one is a day longer, and stands first so that its timer holds.
    /// </summary>
    public static StampSeasonSchedule CreateDefault() => new()
    {
        Seasons =
        [
            StampSeasonEntry.Of(1, "newyear2025", "New Year Celebration", new(2003, 12, 15), new(2004, 3, 1)),
            StampSeasonEntry.Of(2, "nature", "World of Wonders", new(2004, 3, 1), new(2004, 5, 15)),
            StampSeasonEntry.Of(3, "arts", "Arts and Crafts", new(2004, 5, 15), new(2004, 7, 25)),
            StampSeasonEntry.Of(4, "legends", "Ages and Legends", new(2004, 7, 25), new(2004, 10, 5)),
            StampSeasonEntry.Of(5, "world", "Around the World", new(2004, 10, 5), new(2004, 12, 15)),
        ],
    };

    public StampSeasonEntry? GetActiveSeason() => Seasons?.Find(season => season.IsActive);

    public StampSeasonEntry? GetNextSeason() => YearlyWindow.NextOf(Seasons);

    public StampSeasonEntry? GetSeasonByNumber(int number) => Seasons?.Find(season => season.SeasonNumber == number);

    public StampSeasonEntry? GetSeasonById(string id) => Seasons?.Find(season => season.SeasonId == id);

    public string ToJson() => Json.WriteReadable(this);
}
