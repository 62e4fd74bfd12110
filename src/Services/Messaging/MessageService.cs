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

    // Whoever writes a message may take so long for it.
    const double WritingSeconds = 60;

    // They stay where they are until the next start.
    static readonly PerGame<HashSet<string>> failed = new(() => []);

    // Since when, in seconds, each message has been there that cannot be read yet.
    static readonly PerGame<Dictionary<string, double>> unfinished = new(() => []);

    static string Inbox => Path.Combine(GameInstance.Current.Options.DataFolder, "inbox");

    /// <summary>The push token of this installation.</summary>
    public static string Token => InstallationIds.Of("messages");

    /// <summary>Delivers the data of all messages that arrived since the last call.</summary>
    /// <param name="listener">Gets the data of each message.</param>
    /// <param name="store">Runs a delivery, and writes all that it has changed or nothing.</param>
    public static void Fetch(Action<IReadOnlyDictionary<string, string>> listener, Action<Action> store)
    {
        var files = Directory.CreateDirectory(Inbox).GetFiles();
        foreach (var name in unfinished.Value.Keys.Except(files.Select(file => file.Name)).ToList())
            unfinished.Value.Remove(name);
        foreach (var file in files)
        {
            if (!failed.Value.Contains(file.Name) && !Log.Guard("[Messages]", () => Deliver(file, listener, store)))
                failed.Value.Add(file.Name);
        }
    }

    // Each message gets a name of its own, which is stored with what it brings. So one that the power fails to delete is known.
    static void Deliver(FileInfo file, Action<IReadOnlyDictionary<string, string>> listener, Action<Action> store)
    {
        if (file.Extension == ".json" && IsWritten(file))
            file.MoveTo(Path.Combine(Inbox, $"{Guid.NewGuid():N}{Taken}"));
        if (file.Extension != Taken)
            return;
        var isKnown = Preferences.GetString(LastKey) == file.Name;
        if (!isKnown && Read(file) is { } data)
        {
            store(() =>
            {
                Preferences.SetString(LastKey, file.Name);
                listener(data);
            });
        }
        else if (!isKnown)
        {
            Log.Error($"[Messages] This is not a valid message: {File.ReadAllText(file.FullName)}");
        }
        SafeFile.Delete(file.FullName);
    }

    static bool IsWritten(FileInfo file)
    {
        unfinished.Value.TryAdd(file.Name, Time.SinceStart);
        return (Read(file) is not null || Time.SinceStart - unfinished.Value[file.Name] > WritingSeconds)
            && unfinished.Value.Remove(file.Name);
    }

    static Dictionary<string, string>? Read(FileInfo file)
    {
        try
        {
            return Json.Read<Dictionary<string, JsonNode?>>(File.ReadAllText(file.FullName))
                ?.ToDictionary(pair => pair.Key, pair => $"{pair.Value}");
        }
        catch (Exception e) when (e is JsonException or ArgumentException or IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }
}
