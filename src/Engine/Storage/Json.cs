using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Kestrane.Engine.Storage;

/// <summary>
/// The one way to read and write JSON. Members go by their exact names in the order of declaration, fields included; a
/// missing one keeps what the record was constructed with, an unknown one is ignored, enumerations are numbers.
/// </summary>
/// <remarks>For trees without a record, <see cref="JsonNode"/> keeps the members' order.</remarks>
public static class Json
{
    /// <summary>The serializer options, for the few calls that need them directly.</summary>
    public static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
    };

    static readonly JsonSerializerOptions withoutNulls = new(Options)
    {
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
    };

    static readonly JsonSerializerOptions strict = new(Options)
    {
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
    };

    static readonly JsonDocumentOptions treeOptions = new()
    {
        CommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        AllowDuplicateProperties = false,
    };

    static readonly JsonSerializerOptions indented = new(Options) { WriteIndented = true };

    /// <summary>Reads a value; an empty text gives null, a malformed one throws a <see cref="JsonException"/>.</summary>
    public static T? Read<T>(string? text) =>
        string.IsNullOrWhiteSpace(text) ? default : JsonSerializer.Deserialize<T>(text, Options);

    /// <inheritdoc cref="Read{T}(string)"/>
    public static T? Read<T>(ReadOnlySpan<byte> utf8) =>
        utf8.IsEmpty ? default : JsonSerializer.Deserialize<T>(utf8, Options);

    /// <summary>
    /// Reads a tree. A member that comes twice is malformed here, and not only when the tree is first looked into.
    /// </summary>
    public static JsonNode? ReadTree(string? text) =>
        string.IsNullOrWhiteSpace(text) ? null : JsonNode.Parse(text, documentOptions: treeOptions);

    /// <summary>Reads the entries of a file that others write, too; incomplete and malformed ones are left out.</summary>
    public static List<T> ReadEntries<T>(IEnumerable<JsonNode?> entries)
        where T : class
    {
        return [.. entries.Select(Read).OfType<T>()];

        static T? Read(JsonNode? entry)
        {
            try
            {
                return entry.Deserialize<T>(strict);
            }
            catch (JsonException)
            {
                return null;
            }
        }
    }

    /// <summary>Writes a value without any white space.</summary>
    public static string Write<T>(T value, bool skipNulls = false) =>
        JsonSerializer.Serialize(value, skipNulls ? withoutNulls : Options);

    /// <summary>Writes a value with indentation.</summary>
    public static string WriteReadable<T>(T value) => JsonSerializer.Serialize(value, indented);
}
