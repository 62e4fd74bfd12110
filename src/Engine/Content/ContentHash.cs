using System.Buffers.Binary;
using System.Globalization;
using System.Security.Cryptography;

namespace Kestrane.Engine.Content;

/// <summary>The 128 bits that tell one version of a bundle from another; zero stands for none.</summary>
public readonly record struct ContentHash(UInt128 Value)
{
    /// <summary>The hash of a file's content.</summary>
    public static ContentHash Of(ReadOnlySpan<byte> content) =>
        new(BinaryPrimitives.ReadUInt128BigEndian(SHA256.HashData(content)));

    /// <summary>Reads hexadecimal digits; what is none gives zero.</summary>
    public static ContentHash Parse(string? text) =>
        new(UInt128.TryParse(text, NumberStyles.AllowHexSpecifier, null, out var value) ? value : default);

    /// <summary>The 32 hexadecimal digits.</summary>
    public override string ToString() => Value.ToString("x32", null);
}
