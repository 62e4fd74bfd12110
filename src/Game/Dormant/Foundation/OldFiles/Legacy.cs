using Kestrane.Game.Foundation.OldFiles;

namespace Kestrane.Game.Dormant.Foundation.OldFiles;

/// <summary>
/// The two oldest formats: plain files until early 2021, then encrypted binary object data until March 2022. Only a string is
/// accepted from binary data.
/// </summary>
public static class Legacy
{
    public static string GetEarly2021FileSavePath() => FileSerializer.PathPersistentData + "gamedata.save";

    public static string GetEarly2021GamePath() => FileSerializer.PathPersistentData + "GameState.data";

    /// <summary>Returns only the folder for file types that were added later.</summary>
    public static string GetEarly2021FilePath(FileType file, bool includePersistentDataPath = true) =>
        file == FileType.Save ? GetEarly2021FileSavePath()
        : file < FileType.Dummy ? FileSerializer.GetFilePath(file, includePersistentDataPath)
        : includePersistentDataPath ? FileSerializer.PathPersistentData
        : "";

    /// <param name="fileType">Chooses the key.</param>
    /// <param name="saveFilePath">The file.</param>
    /// <param name="success">Whether a text was read.</param>
    /// <param name="quietFail">Neither reports a failure nor locks the file type.</param>
    public static string? LoadEncryptedMarch2022(FileType fileType, string saveFilePath, out bool success, bool quietFail = false)
    {
        success = false;
        if (!File.Exists(saveFilePath))
        {
            Log.Warning($"Save file does not exist : {saveFilePath}");
            return null;
        }
        try
        {
            lock (FileSerializer.CacheLock)
            {
                var text = BinaryText.Read(Crypto.Decrypt(fileType, File.ReadAllBytes(saveFilePath)));
                FileSerializer.FileLocks.UnlockFile(fileType);
                success = true;
                return text;
            }
        }
        catch (Exception e)
        {
            if (quietFail)
                return null;
            FirebaseLog.Error($"[CAUGHT] LoadEncryptedMarch2022 {fileType} failed : {e.Message}");
            FileSerializer.FileLocks.LockFile(fileType);
            return null;
        }
    }

    /// <summary>Returns whether the file was written.</summary>
    public static bool SaveEncryptedMarch2022(FileType fileType, string data, string saveFilePath)
    {
        if (FileSerializer.FileLocks.IsFileLocked(fileType))
            return false;
        var tempPath = saveFilePath + "temp";
        try
        {
            File.WriteAllBytes(tempPath, Crypto.Encrypt(fileType, BinaryText.Write(data)));
            return FileSave.CopyFileIfSpace(tempPath, saveFilePath);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"Save Failed : {e.Message}");
            FirebaseLog.Error($"[CAUGHT] Save to {saveFilePath} failed : {e.Message}");
            return false;
        }
    }

    /// <summary>Tries to read a file in the March 2022 format.</summary>
    public static string? LoadMarch2022DataAsString(FileType file, string saveFilePath, out bool success)
    {
        var text = LoadEncryptedMarch2022(file, saveFilePath, out success, quietFail: true);
        if (success)
            Log.Warning($"Legacy March 2022 {file} found");
        return text;
    }

    /// <summary>Reads a plain text and encrypts it. The plain file is deleted only when the new one is complete.</summary>
    public static string LoadThenDeleteEarly2021(
        FileType file, string saveFilePath, string preEncryptionFilePath, out bool success)
    {
        Log.Warning($"Loading then deleting early 2021 file {preEncryptionFilePath}");
        var text = Attempt($"{file}", () => File.ReadAllText(preEncryptionFilePath));
        success = text is not null;
        if (text is not null && SaveEncryptedMarch2022(file, text, saveFilePath) && saveFilePath != preEncryptionFilePath)
            FileSerializer.Delete(preEncryptionFilePath);
        return text ?? "";
    }

    /// <summary>Reads plain binary object data, and deletes the file if it held a text.</summary>
    public static string? LoadThenDeleteEarly2021(string unencryptedFilePath)
    {
        Log.Warning($"Loading early 2021 file {unencryptedFilePath}");
        var text = Attempt("user data", () => BinaryText.Read(File.ReadAllBytes(unencryptedFilePath)));
        if (text is not null)
            FileSerializer.Delete(unencryptedFilePath);
        return text;
    }

    /// <summary>The main save, from its plain file if that is still there.</summary>
    public static string? LoadObject() => LoadObject(FileSave.GetSaveFilePath(), GetEarly2021FileSavePath());

    public static string? LoadObject(string saveFilePath, string? unencryptedFilePath = null) =>
        File.Exists(unencryptedFilePath)
            ? LoadThenDeleteEarly2021(unencryptedFilePath)
            : LoadEncryptedMarch2022(FileType.Save, saveFilePath, out _);

    static string? Attempt(string what, Func<string> read)
    {
        try
        {
            return read();
        }
        catch (Exception e)
        {
            Log.Info($"Load Failed : {e.Message}");
            FirebaseLog.Error($"[CAUGHT] Load old {what} failed : {e.Message}");
            return null;
        }
    }
}
