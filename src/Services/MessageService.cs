using System.Text.Json;
using System.Text.Json.Nodes;

namespace Kestrane.Services;

/// <summary>
/// Brings what the makers send to the player. Here a message is a file that a tester drops into the folder "inbox" of the data
/// folder, such as gift.json with { "coins": 250 }.
/// </summary>
public static class MessageService
{
    static string Inbox => Path.Combine(GameInstance.Current.Options.DataFolder, "inbox");

    /// <summary>Where messages reach this installation.</summary>
    public static string Token => InstallationIds.Of("messages");

    /// <summary>Hands over the data of all messages that have come since the last time.</summary>
    public static void Fetch(Action<IReadOnlyDictionary<string, string>> listener)
    {
        foreach (var file in Directory.CreateDirectory(Inbox).GetFiles("*.json"))
        {
            var text = File.ReadAllText(file.FullName);
            if (text.Length == 0)
                continue; // Somebody is still writing it.
            file.Delete(); // Before anybody hears of it: no gift comes twice.
            if (Read(file.Name, text) is { } data)
                listener(data);
        }
    }

    static Dictionary<string, string>? Read(string name, string text)
    {
        try
        {
            return Json.Read<Dictionary<string, JsonNode?>>(text)?.ToDictionary(pair => pair.Key, pair => $"{pair.Value}");
        }
        catch (JsonException e)
        {
            Log.Error($"[Messages] {name} is no message", e);
            return null;
        }
    }
}
