using Kestrane.Services;

namespace Kestrane.Game.Core.Online.CloudSaves;

/// <summary>Console options for moving saves between devices.</summary>
public static class CloudSaveOptions
{
    const string Category = "Saves";

    static string Import => Path.Combine(GameInstance.Current.Options.DataFolder, "import");

    [DebugOption(Category)]
    static string CloudSync => SaveFileManager.Backend is HybridSaveBackend hybrid ? $"{hybrid.RemoteMetaStatus}" : "off";

    [DebugOption(Category)]
    static string CloudFolder => LocalServices.Current.CloudPath;

    /// <summary>
    /// Mirrors the saves to a folder, whatever remote config says. Games that share it act as one player's devices.
    /// </summary>
    public static void UseCloudFolder(string folder)
    {
        LocalServices.Current.CloudFolder = folder;
        SaveFileManager.SetConfig(
            Json.Write(new SaveConfig { mode = SaveMode.Hybrid, saveEndpoint = "local" }), lockConfig: true);
    }

    [DebugOption(Category)]
    static void ShowExportFile()
    {
        if (SaveGrabber.GenerateTempExport().Status == SaveGrabber.SaveStatus.SUCCESS)
            GameInstance.Current.Host.OpenAddress(new Uri(SaveGrabber.Folder).AbsoluteUri);
    }

    [DebugOption(Category, "Load import.dat and quit")]
    static void ImportExport() => Restore(() => SaveGrabber.LoadSaveDataDat(File.ReadAllBytes($"{Import}.dat")));

    [DebugOption(Category, "Load import.json and quit")]
    static void ImportCloudExport() => Restore(() => SaveGrabber.LoadSaveDataFromRTDBExport(File.ReadAllText($"{Import}.json")));

    static void Restore(Func<bool> load)
    {
        SaveFileManager.Backend?.Finish();
        if (!load())
            return;
        // Neither the cloud nor the last save may undo the import.
        (SaveFileManager.Backend as HybridSaveBackend)?.ClearCloud();
        SaveFileManager.UseBackend(new ReadOnlyBackend(LocalBackend.DefaultFolder));
        GameInstance.Current.Quit();
    }
}
