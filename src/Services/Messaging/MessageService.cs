using System.Text.Json;
using System.Text.Json.Nodes;

namespace Kestrane.Services.Messaging;

/// <summary>
/// Delivers push messages. Here a message is a file that a tester drops into the folder "inbox" of the data folder, such as
/// gift.json with { "coins": 250 }.
/// </summary>
public static class MessageService
{
    const string Taken = ".taken";
    const string LastKey = "last_message";

    // They stay where they are until the next start.
    static readonly PerGame<HashSet<string>> failed = new(() => []);

    static string Inbox => Path.Combine(GameInstance.Current.Options.DataFolder, "inbox");

    /// <summary>The push token of this installation.</summary>
    public static string Token => InstallationIds.Of("messages");

    /// <summary>Delivers the data of all messages that arrived since the last call.</summary>
    /// <param name="listener">Gets the data of each message.</param>
    /// <param name="store">Runs a delivery, and writes all that it has changed or nothing.</param>
    public static void Fetch(Action<IReadOnlyDictionary<string, string>> listener, Action<Action> store)
    {
        foreach (var file in Directory.CreateDirectory(Inbox).GetFiles())
        {
            if (!failed.Value.Contains(file.Name) && !Log.Guard("[Messages]", () => Deliver(file, listener, store)))
                failed.Value.Add(file.Name);
        }
    }

    // Each message gets a name of its own, which is stored with what it brings. So one that the power fails to delete is known.
    static void Deliver(FileInfo file, Action<IReadOnlyDictionary<string, string>> listener, Action<Action> store)
    {
        if (file is { Extension: ".json", Length: > 0 }) // An empty one is still being written.
            file.MoveTo(Path.Combine(Inbox, $"{Guid.NewGuid():N}{Taken}"));
        if (file.Extension != Taken)
            return;
        if (Preferences.GetString(LastKey) != file.Name && Read(file) is { } data)
        {
            store(() =>
            {
                Preferences.SetString(LastKey, file.Name);
                listener(data);
            });
        }
        SafeFile.Delete(file.FullName);
    }

    static Dictionary<string, string>? Read(FileInfo file)
    {
        var text = File.ReadAllText(file.FullName);
        try
        {
            return Json.Read<Dictionary<string, JsonNode?>>(text)?.ToDictionary(pair => pair.Key, pair => $"{pair.Value}");
        }
        catch (JsonException e)
        {
            Log.Error("[Messages] This is not a valid message: " + text, e);
            return null;
        }
    }
}
