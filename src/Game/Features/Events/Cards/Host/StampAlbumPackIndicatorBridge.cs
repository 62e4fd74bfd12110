/*
 * Turns the collection's unopened packs, completion and remaining time into the badge and timer
 * texts.
 */
using Kestrane.Game.Core.Events.LiveEvents;

namespace Kestrane.Game.Features.Events.Cards.Host;

/// <summary>What the album's entry on the home screen says.</summary>
static class StampAlbumPackIndicatorBridge
{
    public static string Badge => StampCollectionUserData.GetUnopenedPackCount() is > 0 and var packs ? $"{packs}" : "";

    public static bool ShouldShowDone() => StampCollectionManager.CompletionPercentage >= 100;

    /// <summary>
    /// An unknown remaining time counts as zero and reads "00h 00m".
    /// </summary>
    public static string Timer => ShouldShowDone() ? "" : Format(StampCollectionManager.GetTimeRemaining() ?? TimeSpan.Zero);

    /// <summary>
    /// Below an hour, seconds are dropped: 42 minutes 30 seconds gives "00h 42m".
    /// </summary>
    public static string Format(TimeSpan left) =>
        left.TotalHours >= 1 ? EventTimerHelper.FormatTimeSpan(left) : $"00h {left.Minutes:00}m";
}
