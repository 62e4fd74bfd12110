/*
 * Keeps each value as a fragment of UTF-8 JSON beside its type name, and turns it into an object
 * only when Get asks. Set serialises at once and compares bytes, which tells callers whether the
 * value really changed. Utf8 joins the fragments into one document or splits a document into them;
 * Text does the same through a string.
 */
using System.Buffers;
using System.Text;
using System.Text.Json;

namespace Kestrane.Game.Foundation.Saves;

/// <summary>
/// Values under string keys, each stored as JSON with its type name. Together they form one JSON object:
/// <c>{"coins":{"__type":"Int32","value":480}}</c>.
/// </summary>
sealed class TypedValues
{
    /// <summary>
    /// The writer need not check the values, which are JSON already: they come from the serializer
    /// or from a parsed document.
    /// </summary>
    static readonly JsonWriterOptions writerOptions = new() { Encoder = Json.Options.Encoder, SkipValidation = true };

    readonly OrderedDictionary<string, (string Type, byte[] Value)> entries = [];

    /// <summary>All values as JSON; setting it replaces them all, or throws and changes nothing.</summary>
    public string Text
    {
        get => Encoding.UTF8.GetString(Utf8);
        set => Utf8 = Encoding.UTF8.GetBytes(value);
    }

    public byte[] Utf8
    {
        get
        {
            var buffer = new ArrayBufferWriter<byte>(4096);
            using (var writer = new Utf8JsonWriter(buffer, writerOptions))
            {
                writer.WriteStartObject();
                foreach (var (key, (type, value)) in entries)
                {
                    writer.WriteStartObject(key);
                    writer.WriteString("__type", type);
                    writer.WritePropertyName("value");
                    writer.WriteRawValue(value, skipInputValidation: true);
                    writer.WriteEndObject();
                }
                writer.WriteEndObject();
            }
            return buffer.WrittenSpan.ToArray();
        }

        set
        {
            using var document = JsonDocument.Parse(value);
            // Everything is read into a list before entries is touched, so broken JSON or a member
            // without "__type" or "value" throws while the old values are still there. If a name
            // occurs twice, the later member wins.
            var read = document.RootElement.EnumerateObject()
                .Select(member => (
                    member.Name,
                    Type: member.Value.GetProperty("__type").GetString()!,
                    Value: Encoding.UTF8.GetBytes(member.Value.GetProperty("value").GetRawText())))
                .ToList();
            entries.Clear();
            foreach (var (name, type, content) in read)
                entries[name] = (type, content);
        }
    }

    public bool IsEmpty => entries.Count == 0;

    public IEnumerable<string> Keys => entries.Keys;

    public bool Has(string key) => entries.ContainsKey(key);

    /// <summary>
    /// Falls back to the given value for a missing key, a stored null or JSON that does not fit T.
    /// The stored type name serves only the log message, so 480 saved as Int32 can be read as a
    /// long.
    /// </summary>
    public T? Get<T>(string key, T? otherwise)
    {
        if (!entries.TryGetValue(key, out var entry))
            return otherwise;
        try
        {
            return JsonSerializer.Deserialize<T>(entry.Value, Json.Options) ?? otherwise;
        }
        catch (JsonException)
        {
            Log.Error($"[Saves] '{key}' holds a value of type {entry.Type}, not {typeof(T).Name}");
            return otherwise;
        }
    }

    /// <returns>Whether that changed anything.</returns>
    public bool Set<T>(string key, T value)
    {
        var content = JsonSerializer.SerializeToUtf8Bytes(value, Json.Options);
        // Only the bytes count: 480 set as an int and then as a long returns false, though the
        // type name is replaced.
        var isSame = entries.TryGetValue(key, out var before) && content.AsSpan().SequenceEqual(before.Value);
        entries[key] = (typeof(T).Name, content);
        return !isSame;
    }

    public bool Remove(string key) => entries.Remove(key);

    public void Clear() => entries.Clear();
}
