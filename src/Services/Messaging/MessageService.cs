using System.Text.Json;
using System.Text.Json.Nodes;

namespace Kestrane.Services.Messaging;

/// <summary>
/// Delivers push messages. Here a message is a file that a tester drops into the folder "inbox" of the data folder, such as
/// gift.json with { "coins": 250 }.
/// </summary>
public static class MessageService
{
    static string Inbox => Path.Combine(GameInstance.Current.Options.DataFolder, "inbox");

    /// <summary>The push token of this installation.</summary>
    public static string Token => InstallationIds.Of("messages");

    /// <summary>Delivers the data of all messages that arrived since the last call.</summary>
    public static void Fetch(Action<IReadOnlyDictionary<string, string>> listener)
    {
        foreach (var file in Directory.CreateDirectory(Inbox).GetFiles("*.json"))
        {
            var text = File.ReadAllText(file.FullName);
            if (text.Length == 0)
                continue; // It is still being written.
            file.Delete(); // Before delivery, so that no gift is granted twice.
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
            Log.Error($"[Messages] {name} is not a valid message", e);
            return null;
        }
    }
}
