using System.Text.Json;
using System.Text.Json.Nodes;

namespace Kestrane.Services.Cloud;

/// <summary>
/// A JSON tree that all devices share; here a file in the cloud folder. Like a hosted database it rejects some characters in
/// keys, drops empty values and stores numbers as doubles. Requests run in order on a background thread.
/// </summary>
public sealed class RealtimeDatabase : IDisposable
{
    static readonly PerGame<List<RealtimeDatabase>> opened = new(() => new Opened());

    readonly SharedTree tree;
    Task working = Task.CompletedTask;

    RealtimeDatabase(string endpoint) =>
        tree = new($"database-{string.Concat(endpoint.Select(each => char.IsAsciiLetterOrDigit(each) ? each : '-'))}.json");

    public static RealtimeDatabase At(string endpoint)
    {
        opened.Value.Add(new(endpoint));
        return opened.Value[^1];
    }

    public static bool CanBeKey(string text) =>
        text.Length > 0 && !text.Any(letter => letter is '.' or '$' or '#' or '[' or ']' or '/' or < ' ' or (char)127);

    /// <summary>The value at a path of keys; null when there is none.</summary>
    public Task<JsonNode?> Get(params string[] path) => Request(() => tree.Read(root => Find(root, path)?.DeepClone()));

    /// <summary>Atomically replaces several children of a node with raw JSON. Null removes a child.</summary>
    /// <param name="path">The node.</param>
    /// <param name="children">The new values by key.</param>
    /// <param name="onlyIf">A precondition on the current node, evaluated on a background thread.</param>
    /// <returns>Whether the change was made.</returns>
    public Task<bool> Update(string[] path, IReadOnlyDictionary<string, string?> children, Func<JsonNode?, bool> onlyIf) =>
        Request(() => tree.Change(root =>
        {
            if (!onlyIf(Find(root, path)))
                return false;
            var node = path.Aggregate(root, (parent, key) => (JsonObject)(parent[Checked(key)] ??= new JsonObject()));
            foreach (var (key, json) in children)
            {
                if (Stored(json is null ? null : JsonNode.Parse(json)) is { } value)
                    node[Checked(key)] = value;
                else
                    node.Remove(key);
            }
            return true;
        }));

    /// <summary>Waits for the requests that are under way, but not for ever: a file in the cloud folder may never answer.</summary>
    public void Dispose() => working.ContinueWith(static _ => { }, TaskScheduler.Default).Wait(TimeSpan.FromSeconds(5));

    static JsonNode? Find(JsonNode root, string[] path) =>
        path.Aggregate((JsonNode?)root, (node, key) => (node as JsonObject)?[key]);

    static string Checked(string key) =>
        CanBeKey(key) ? key : throw new IOException($"'{key}' cannot be a key.");

    static JsonNode? Stored(JsonNode? node) => node switch
    {
        JsonObject map => new JsonObject(
            map.Select(each => KeyValuePair.Create(Checked(each.Key), Stored(each.Value))).Where(each => each.Value is not null))
            is { Count: > 0 } kept ? kept : null,
        JsonArray list => list.Count == 0 ? null : new JsonArray([.. list.Select(Stored)]),
        JsonValue value when value.GetValueKind() == JsonValueKind.Number => value.GetValue<double>(),
        _ => node?.DeepClone(),
    };

    Task<T> Request<T>(Func<T> work)
    {
        if (LocalServices.Current.Offline || LocalServices.Current.Database.Fails)
            return Task.FromException<T>(new IOException("The database cannot be reached."));
        var request = working.IsCompleted ? Task.Run(work) : working.ContinueWith(_ => work(), TaskScheduler.Default);
        working = request;
        return LocalServices.Current.Database.Delay > 0 ? AnswerLate() : request;

        async Task<T> AnswerLate()
        {
            await LocalServices.Current.Database.Answer();
            return await request;
        }
    }

    // What a game sends in its last frame still arrives.
    sealed class Opened : List<RealtimeDatabase>, IDisposable
    {
        public void Dispose() => ForEach(database => database.Dispose());
    }
}
