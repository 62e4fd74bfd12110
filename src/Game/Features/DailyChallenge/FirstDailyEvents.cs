/*
 * Checks each reported event for a daily challenge mark in its fields, then sends a separate event
 * for the first view and the first win. A preference named after the event remembers that it was
 * sent.
 */
using Kestrane.Game.Core.Records.Analytics;

namespace Kestrane.Game.Features.DailyChallenge;

/// <summary>Reports the first daily puzzle that an installation plays, and the first that it wins.</summary>
static class FirstDailyEvents
{
    public static void CheckForDailyChallengeCPE(string eventName, PlayerStat stat)
    {
        string?[] fields = [stat.counter, stat.type, stat.type_2, stat.game_mode, stat.game_mode_2, stat.end_state];
        if (!fields.Any(field => field?.Contains("daily_challenge", StringComparison.Ordinal) == true))
            return;

        // A completed level with "fail" in a field, in any case, is no win.
        if (eventName == "View")
            SendOnce("daily_challenge_played");
        else if (eventName == "Level Complete"
            && !fields.Any(field => field?.Contains("fail", StringComparison.OrdinalIgnoreCase) == true))
            SendOnce("daily_challenge_won");
    }

    static void SendOnce(string name)
    {
        if (QVPrefs.GetBool(name))
            return;

        // Marked before sending, so a send that throws is not repeated.
        QVPrefs.SetBool(name, true);
        new PlayerStat(useDefaultValues: true).SendEvent(name);
    }
}
