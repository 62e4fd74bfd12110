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

    /// <summary>The text that is queued for writing, or else the file's.</summary>
    public static string? LoadString(FileType file, out bool success) =>
        (success = FileSave.SaveQueue.TryGetValue(file, out var queued))
            ? queued
            : LoadEncrypted(file, FileSerializer.GetFilePath(file), out success);

    /// <summary>The same, in whichever of the three formats the file is.</summary>
    public static string? LoadStringWithLegacyChecks(FileType file, out bool success)
    {
        if (FileSave.SaveQueue.ContainsKey(file))
            return LoadString(file, out success);

        // The other file types kept their names, so the path does not identify their plain files.
        var early = file == FileType.Save ? Legacy.GetEarly2021FileSavePath() : null;
        return LoadString(file, FileSerializer.GetFilePath(file), out success, early);
    }

    /// <summary>Tries the oldest format first.</summary>
    public static string? LoadString(FileType file, string saveFilePath, out bool success, string? early2021FilePath = null)
    {
        if (File.Exists(early2021FilePath))
        {
            SaveGrabber.RegisterSavePath(early2021FilePath);
            return Legacy.LoadThenDeleteEarly2021(file, saveFilePath, early2021FilePath, out success);
        }
        if (Legacy.LoadMarch2022DataAsString(file, saveFilePath, out success) is not { Length: > 0 } text)
            return LoadEncrypted(file, saveFilePath, out success);
        SaveGrabber.RegisterSavePath(saveFilePath);
        return text;
    }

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

    /// <summary>Reads a built-in text resource. An unknown checksum is reported and quits the game.</summary>
    public static string? LoadResourceFile(string filePath)
    {
        if (Resources.Bundle.Text(filePath) is not { } text)
        {
            Log.Error($"File not found: {filePath}");
            return null;
        }
        var sums = Json.Read<CheckerSums>(Resources.Bundle.Text("Data/SumsObjs"))?.filesSums;
        if (sums is null || text == "" || sums.Contains(Crypto.GetStringSha256Hash(text)))
            return text;
        Log.Error("Uh oh, something went wrong!");
        OnResourceMismatch.Raise(filePath);
        GameInstance.Current.Quit();
        return null;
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
            if (BinaryText.HasHeader(content))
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
