using System.Security.Cryptography;
using System.Text;

namespace Kestrane.Engine.Storage;

/// <summary>Ends a JSON object with a checksum of its text, because one flipped bit mostly leaves it valid JSON.</summary>
static class JsonCheck
{
    static ReadOnlySpan<byte> Member => ",\"Check\":"u8;

    public static byte[] Append(ReadOnlySpan<byte> json) => [.. json[..^1], .. EndOf(json[..^1])];

    /// <summary>Returns the JSON, or throws when the checksum does not match. JSON without a checksum passes.</summary>
    public static byte[] Verify(byte[] json) =>
        json.AsSpan().LastIndexOf(Member) is >= 0 and var end && !json.AsSpan(end).SequenceEqual(EndOf(json.AsSpan(0, end)))
            ? throw new InvalidDataException("The checksum does not match.")
            : json;

    static byte[] EndOf(ReadOnlySpan<byte> text) =>
        [.. Member, .. Encoding.UTF8.GetBytes($"\"{Convert.ToHexString(SHA256.HashData(text), 0, 8)}\"}}")];
}
