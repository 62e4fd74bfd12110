using System.Formats.Nrbf;
using System.Security.Cryptography;
using System.Text;

namespace Kestrane.Game.Foundation.OldFiles;

/// <summary>Reads the legacy files. It never throws: on failure the result is null and <c>success</c> is false.</summary>
public static class FileLoad
{
    // The format has no checksum, but a damaged block hardly ever decrypts to valid UTF-8.
    static readonly UTF8Encoding strictText = new(false, throwOnInvalidBytes: true);

    /// <summary>Raised with the path of a resource that has been tampered with.</summary>
    public static readonly Signal<string> OnResourceMismatch = new();

    /// <summary>Reads encrypted text. A damaged file is replaced by its backup, or deleted when there is no good one.</summary>
    public static string? LoadEncrypted(FileType fileType, string saveFilePath, out bool success)
    {
        SaveGrabber.RegisterSavePath(saveFilePath);
        string? text = null;
        try
        {
            lock (FileSerializer.CacheLock)
                text = ReadOrRestore(fileType, saveFilePath);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // A file that cannot be opened now may be perfectly good.
            Report(fileType, e);
        }
        success = text is not null;
        return text;
    }

    static string? ReadOrRestore(FileType fileType, string path, bool isRetry = false)
    {
        if (!File.Exists(path))
        {
            Log.Warning($"Save file does not exist : {path}");
            return null;
        }
        try
        {
            var content = Crypto.Decrypt(fileType, File.ReadAllBytes(path));

            // A file in the previous format is not damaged, and is left to its own reader.
            if (NrbfDecoder.StartsWithPayloadHeader(content))
                return null;
            var text = strictText.GetString(content).TrimStart('\uFEFF');
            return text != "" ? text : throw new CryptographicException("The file is empty.");
        }
        catch (Exception e) when (e is CryptographicException or DecoderFallbackException)
        {
            Report(fileType, e);
        }
        if (isRetry || !File.Exists(path + FileSerializer.BackupSuffix))
        {
            File.Delete(path);
            return null;
        }
        File.Copy(path + FileSerializer.BackupSuffix, path, overwrite: true);
        return ReadOrRestore(fileType, path, isRetry: true);
    }

    static void Report(FileType fileType, Exception failure) =>
        FirebaseLog.Error($"[CAUGHT] Load {fileType} failed : {failure.Message}");
}
