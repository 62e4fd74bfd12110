/*
 * Adds typed getters to a live event's parameter dictionary, which may itself be null. Numbers and
 * flags that do not arrive in their own type go through GetAnalyticsString and are parsed from
 * that text, independent of the device's culture.
 */
using System.Globalization;
using Kestrane.Game.Core.Player.Rewards;

namespace Kestrane.Game.Core.Records.Analytics.Texts;

/// <summary>
/// Reads the parameters of a live event's report. What is missing or makes no sense reads as empty, 0 or false.
/// </summary>
public static class AnalyticsParameters
{
    extension(IReadOnlyDictionary<string, object?>? parameters)
    {
        public string GetAnalyticsString(string key) =>
            Convert.ToString(parameters?.GetValueOrDefault(key), CultureInfo.InvariantCulture) ?? "";

        // Halves round to the even neighbour, so 2.5 gives 2 and 3.5 gives 4. Only real numbers
        // are rounded: the text "2.5" does not parse as an int and gives 0.
        public int GetAnalyticsInt(string key) => parameters?.GetValueOrDefault(key) switch
        {
            int number => number,
            long number => unchecked((int)number),
            float number => (int)MathF.Round(number, MidpointRounding.ToEven),
            double number => (int)MathF.Round((float)number, MidpointRounding.ToEven),
            _ => int.TryParse(parameters.GetAnalyticsString(key), CultureInfo.InvariantCulture, out var number) ? number : 0,
        };

        public bool GetAnalyticsBool(string key) => bool.TryParse(parameters.GetAnalyticsString(key), out var flag) && flag;

        // Null when the key is missing or holds something else; RewardSummaries counts that as no
        // rewards.
        public IEnumerable<RewardItem?>? GetAnalyticsRewards(string key) =>
            parameters?.GetValueOrDefault(key) as IEnumerable<RewardItem?>;
    }
}
