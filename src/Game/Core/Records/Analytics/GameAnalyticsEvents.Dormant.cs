/*
 * Offers booster shortage events that differ only in the type they hand to SendBoosterPinch, and a
 * general sender for hidden puzzle events that copies whatever parameters it gets into the record
 * as text.
 */
using Kestrane.Game.Core.Records.Analytics.Texts;

namespace Kestrane.Game.Core.Records.Analytics;

/// <content>Events that the game does not send.</content>
public static partial class GameAnalyticsEvents
{
    public static void SendPinchWordReveal(string gameMode, int currentLevel, int currentBalance) =>
        SendBoosterPinch("word_reveal", gameMode, currentLevel, currentBalance);

    public static void SendPinchMoveHint(string gameMode, int currentLevel, int currentBalance) =>
        SendBoosterPinch("move_hint", gameMode, currentLevel, currentBalance);

    public static void SendPinchShuffle(string gameMode, int currentLevel, int currentBalance) =>
        SendBoosterPinch("shuffle", gameMode, currentLevel, currentBalance);

    public static void SendPinchReadyBooster(string gameMode, int currentLevel, int currentBalance) =>
        SendBoosterPinch("ready_booster", gameMode, currentLevel, currentBalance);

    public static void TrackHiddenPuzzleAnalyticsEvent(
        string eventName, IReadOnlyDictionary<string, object?>? parameters, int playerLevel, int currentBalance)
    {
        var stat = new GamePlayerStat();
        // Null parameters make the whole argument null, which AddParameters takes as an empty
        // list. The extras must be added before Send, as that call also delivers the record.
        stat.AddParameters(parameters?.Keys.ToDictionary(key => key, parameters.GetAnalyticsString));
        // The event name is also written as the type, and Send replaces the level and balance that
        // the constructor filled in.
        Send(eventName, "hidden_puzzle", eventName, playerLevel, currentBalance, stat);
    }
}
