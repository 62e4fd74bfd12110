using System.Security.Cryptography;
using System.Text;
using Kestrane.Game.Dormant.Foundation.Prefs;
using Kestrane.Game.Foundation.OldFiles;

namespace Kestrane.Game.Dormant.Foundation.OldFiles;

/// <summary>
/// Reads files of the oldest formats, and checks built-in ones. The game uses <see cref="FileLoad.LoadEncrypted"/> instead.
/// </summary>
public static class OldFileExtensions
{
    static readonly string[] primaryFiles =
        ["GameState.data", Constants.FILE_SAVE, "gamedata.save", Constants.FILE_PLAYERS, Constants.FILE_USER_DATA];

    extension(FileLoad)
    {
        /// <summary>The text that is queued for writing, or else the file's.</summary>
        public static string? LoadString(FileType file, out bool success) =>
            (success = FileSave.SaveQueue.TryGetValue(file, out var queued))
                ? queued
                : FileLoad.LoadEncrypted(file, FileSerializer.GetFilePath(file), out success);

        /// <summary>The same, in whichever of the three formats the file is.</summary>
        public static string? LoadStringWithLegacyChecks(FileType file, out bool success)
        {
            if (FileSave.SaveQueue.ContainsKey(file))
                return FileLoad.LoadString(file, out success);

            // The other file types kept their names, so the path does not identify their plain files.
            var early = file == FileType.Save ? Legacy.GetEarly2021FileSavePath() : null;
            return FileLoad.LoadString(file, FileSerializer.GetFilePath(file), out success, early);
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
                return FileLoad.LoadEncrypted(file, saveFilePath, out success);
            SaveGrabber.RegisterSavePath(saveFilePath);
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
            FileLoad.OnResourceMismatch.Raise(filePath);
            GameInstance.Current.Quit();
            return null;
        }
    }

    extension(FileSave)
    {
        public static string GetSaveFilePath(bool includePersistent = true) =>
            FileSerializer.GetFilePath(FileType.Save, includePersistent);

        /// <summary>Puts a finished temporary file in a save file's place, unless it is empty or the disk is too full.</summary>
        /// <returns>Whether the save file now has the new content.</returns>
        public static bool CopyFileIfSpace(string tempSaveFilePath, string saveFilePath)
        {
            var temp = new FileInfo(tempSaveFilePath);
            if (!temp.Exists)
                FirebaseLog.Error($"{tempSaveFilePath} temp file doesn't exist");
            else if (temp.Length >= FileSave.GetFreeDiskSpaceMB() * (1 << 20))
                FirebaseLog.Error($"[ERROR] Save to {saveFilePath} failed : Not enough disk space");
            else if (temp.Length > 0)
                return FileSave.TryWrite(saveFilePath, File.ReadAllBytes(tempSaveFilePath));
            return false;
        }
    }

    extension(FileSerializer)
    {
        public static void DeletePrimarySavedPlayerFiles() =>
            FileSerializer.Delete(primaryFiles.Select(name => FileSerializer.PathPersistentData + name));

        public static void DeleteAllSavedPlayerFiles()
        {
            FileSerializer.DeletePrimarySavedPlayerFiles();
            FileSerializer.Delete(
                Enum.GetValues<FileType>().Where(file => file < FileType.Dummy).Select(file => FileSerializer.GetFilePath(file)));
        }
    }

    extension(Crypto)
    {
        public static string GetStringSha256Hash(string? text) =>
            string.IsNullOrEmpty(text) ? "" : Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text)));
    }
}
