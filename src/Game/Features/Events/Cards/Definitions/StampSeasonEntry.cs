/*
 * Adds a number, an id and a name to a yearly window. Of converts the two dates to ticks, the form
 * in which the window's own fields take them.
 */
using Kestrane.Game.Core.Events.LiveEvents.Schedules;

namespace Kestrane.Game.Features.Events.Cards.Definitions;

/// <summary>A season of the collection; its id names its bundle.</summary>
public sealed record StampSeasonEntry : YearlyWindow
{
    public int SeasonNumber;
    public string SeasonId = "";
    public string SeasonName = "";

    public static StampSeasonEntry Of(int number, string id, string name, DateTime start, DateTime end) =>
        new() { SeasonNumber = number, SeasonId = id, SeasonName = name, startTicks = TicksOf(start), endTicks = TicksOf(end) };
}
