using System.Security.Cryptography;

namespace Kestrane.Game.Foundation.OldFiles;

/// <summary>
/// The cipher of the legacy files: AES-256 in CBC mode, with keys and IV from the settings. The file format fixes it.
/// </summary>
public static class Crypto
{
    public static string GetFileKey(FileType file) =>
        Settings.Current.OldFileKeys[file switch
        {
            FileType.Inventory or FileType.Chests or FileType.Quests or FileType.Deals => file.ToString(),
            FileType.QVAnalytics => "Analytics",
            _ => "Default",
        }];

    public static ICryptoTransform GetEncryptor(string key)
    {
        using var aes = GetRijndael(key);
        return aes.CreateEncryptor();
    }

    public static ICryptoTransform GetDecryptor(string key)
    {
        using var aes = GetRijndael(key);
        return aes.CreateDecryptor();
    }

    public static byte[] Encrypt(FileType file, byte[] content)
    {
        using var encryptor = GetEncryptor(GetFileKey(file));
        return encryptor.TransformFinalBlock(content, 0, content.Length);
    }

    /// <summary>Throws for most, but not all, content that is damaged: there is no checksum.</summary>
    public static byte[] Decrypt(FileType file, byte[] content)
    {
        using var decryptor = GetDecryptor(GetFileKey(file));
        return decryptor.TransformFinalBlock(content, 0, content.Length);
    }

    // The key string gives 24 bytes; the rest of the key stays zero.
    static Aes GetRijndael(string key)
    {
        var aes = Aes.Create();
        aes.Key = [.. Convert.FromBase64String(key), .. new byte[8]];
        aes.IV = Convert.FromHexString(Settings.Current.OldFileVector);
        return aes;
    }
}
