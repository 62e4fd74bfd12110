using System.Security.Cryptography;
using System.Text;

namespace Kestrane.Game.Foundation.Prefs;

/// <summary>Authenticated encryption: truncated or modified data is detected when it is read.</summary>
/// <remarks>The password ships with the game, so it deters casual editing only.</remarks>
public sealed class Cipher(string password)
{
    const int HeadSize = 4 + 12 + 16;

    static readonly byte[] mark = "KSAV"u8.ToArray();

    readonly byte[] key = SHA256.HashData(Encoding.UTF8.GetBytes(password));

    public byte[] Seal(ReadOnlySpan<byte> content)
    {
        var packed = new byte[HeadSize + content.Length];
        mark.CopyTo(packed, 0);
        RandomNumberGenerator.Fill(Nonce(packed));
        using var aes = new AesGcm(key, Tag(packed).Length);
        aes.Encrypt(Nonce(packed), content, Text(packed), Tag(packed));
        return packed;
    }

    /// <summary>Decrypts what <see cref="Seal"/> wrote; throws if the data was modified.</summary>
    public byte[] Open(byte[] packed)
    {
        if (packed.Length < HeadSize || !packed.AsSpan().StartsWith(mark))
            throw new InvalidDataException("This was not written by the game.");
        var content = new byte[packed.Length - HeadSize];
        using var aes = new AesGcm(key, Tag(packed).Length);
        aes.Decrypt(Nonce(packed), Text(packed), Tag(packed), content);
        return content;
    }

    static Span<byte> Nonce(byte[] packed) => packed.AsSpan(4, 12);

    static Span<byte> Tag(byte[] packed) => packed.AsSpan(16, 16);

    static Span<byte> Text(byte[] packed) => packed.AsSpan(HeadSize);
}
