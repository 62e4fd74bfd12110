/*
 * Adds helpers around the record: a console dump of its fields, a bulk way to add extra
 * parameters, and a text version of getDictionary.
 */
using System.Globalization;

namespace Kestrane.Game.Core.Records.Analytics;

/// <content>What the game does not call.</content>
public partial class PlayerStat
{
    public static void LogEventToConsole(PlayerStat stat) =>
        Log.Info($"Event: {stat.eventName}{string.Concat(stat.Fields.Select(each => $"\n{each.Name}: {each.Value}"))}");

    public void AddParameters(IEnumerable<KeyValuePair<string, string>>? parameters)
    {
        foreach (var (key, value) in parameters ?? [])
            AddParameter(key, value);
    }

    /// <summary>
    /// The invariant culture keeps a decimal point in numbers on every device, so 1.5 is "1.5".
    /// getDictionary has already dropped nulls, and type_2 and boss_info are removed here.
    /// </summary>
    public virtual Dictionary<string, string> GetStringDictionary() => getDictionary()
        .Where(each => each.Key is not ("type_2" or "boss_info"))
        .ToDictionary(each => each.Key, each => Convert.ToString(each.Value, CultureInfo.InvariantCulture)!);
}
