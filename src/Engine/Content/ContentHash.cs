using System.Buffers.Binary;
using System.Globalization;
using System.Security.Cryptography;

namespace Kestrane.Engine.Content;

/// <summary>The 128-bit hash that identifies a version of a bundle; zero means no version.</summary>
public readonly record struct ContentHash(UInt128 Value)
{
    /// <summary>The hash of a file's content.</summary>
    public static ContentHash Of(ReadOnlySpan<byte> content) =>
        new(BinaryPrimitives.ReadUInt128BigEndian(SHA256.HashData(content)));

    /// <summary>Parses hexadecimal digits; anything else gives zero.</summary>
    public static ContentHash Parse(string? text) =>
        new(UInt128.TryParse(text, NumberStyles.AllowHexSpecifier, null, out var value) ? value : default);

    /// <summary>The 32 hexadecimal digits.</summary>
    public override string ToString() => Value.ToString("x32", null);
}
