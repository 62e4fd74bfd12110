/*
 * Lists event names in the same way as IAdjustEvents, and repeats some of its texts, so a type
 * that implements both must qualify the shared names.
 */
namespace Kestrane.Game.Core.Records.Analytics;

/// <summary>This game's events that need a token of the attribution service.</summary>
public interface IGameAdjustEvents
{
    /// <summary>
    /// SendLevelComplete builds these texts as "level" plus the number instead of using the
    /// constants. The seven values match its milestones, so change both together.
    /// </summary>
    const string EVENT_LEVEL_30_COMPLETE = "level30";
    const string EVENT_LEVEL_50_COMPLETE = "level50";
    const string EVENT_LEVEL_100_COMPLETE = "level100";
    const string EVENT_LEVEL_300_COMPLETE = "level300";
    const string EVENT_LEVEL_500_COMPLETE = "level500";
    const string EVENT_LEVEL_750_COMPLETE = "level750";
    const string EVENT_LEVEL_1000_COMPLETE = "level1000";
    const string EVENT_PURCHASE_5 = "5Purchase";
    const string EVENT_PURCHASE_10 = "10Purchase";
    const string EVENT_SEARCH = "Search";
    const string EVENT_REG_COMPLETE = "Registration Complete";
    const string EVENT_PUSH_OPENED = "Push Opened";
    const string EVENT_BEGIN_CHECKOUT = "begin_checkout";
}
