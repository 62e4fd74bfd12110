using System.Text;

namespace Kestrane.Game.Core.Records.Analytics;

/// <summary>Facts about this run that the studio needs to help a player.</summary>
public static class SessionInfo
{
    static readonly PerGame<Dictionary<string, string>> facts = new(() => []);

    /// <summary>Notes a fact; one without a name or a value is left out.</summary>
    public static void Set(string? key, string? value)
    {
        if (!string.IsNullOrEmpty(key) && !string.IsNullOrEmpty(value))
            facts.Value[key] = value;
    }

    /// <summary>All facts in a form that survives being copied into a mail.</summary>
    public static string GetEncoded() =>
        Convert.ToBase64String(Encoding.UTF8.GetBytes(string.Concat(facts.Value.Select(fact => $"{fact.Key}:{fact.Value}|"))));
}
