using System.Runtime.InteropServices;
using Kestrane.Engine.Core;
using Kestrane.Engine.Storage;

namespace Kestrane.Engine.Platform;

/// <summary>Facts about the machine that the game runs on.</summary>
public static class Device
{
    static readonly Dictionary<string, string> languages = new()
    {
        ["ar"] = "Arabic",
        ["cs"] = "Czech",
        ["da"] = "Danish",
        ["de"] = "German",
        ["el"] = "Greek",
        ["en"] = "English",
        ["es"] = "Spanish",
        ["fi"] = "Finnish",
        ["fr"] = "French",
        ["he"] = "Hebrew",
        ["hi"] = "Hindi",
        ["hu"] = "Hungarian",
        ["id"] = "Indonesian",
        ["it"] = "Italian",
        ["ja"] = "Japanese",
        ["ko"] = "Korean",
        ["nb"] = "Norwegian",
        ["nl"] = "Dutch",
        ["no"] = "Norwegian",
        ["pl"] = "Polish",
        ["pt"] = "Portuguese",
        ["ro"] = "Romanian",
        ["ru"] = "Russian",
        ["sv"] = "Swedish",
        ["th"] = "Thai",
        ["tr"] = "Turkish",
        ["uk"] = "Ukrainian",
        ["vi"] = "Vietnamese",
        ["zh"] = "Chinese",
    };

    /// <summary>The device model.</summary>
    public static string Model => $"{RuntimeInformation.OSArchitecture} desktop";

    /// <summary>The device name.</summary>
    public static string Name => Environment.MachineName;

    /// <summary>The operating system with its version.</summary>
    public static string OperatingSystem => RuntimeInformation.OSDescription;

    /// <summary>The processor's name, if the system reports it.</summary>
    public static string Processor =>
        (File.Exists("/proc/cpuinfo") ? File.ReadLines("/proc/cpuinfo") : [])
            .FirstOrDefault(line => line.StartsWith("model name"))?.Split(": ")[^1]
        ?? Environment.GetEnvironmentVariable("PROCESSOR_IDENTIFIER")
        ?? $"{RuntimeInformation.OSArchitecture}";

    /// <summary>The memory in megabytes.</summary>
    public static int MemoryMegabytes => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    /// <summary>The renderer's name.</summary>
    public static string Graphics => GameInstance.Current.Host.Renderer;

    /// <summary>Whether the system uses a dark theme.</summary>
    public static bool HasDarkTheme => GameInstance.Current.Host.HasDarkTheme;

    /// <summary>The battery charge from 0 to 1; null without a battery.</summary>
    public static float? Battery => GameInstance.Current.Host.Battery;

    /// <summary>The battery's charging state.</summary>
    public static BatteryStatus BatteryStatus => GameInstance.Current.Host.BatteryStatus;

    /// <summary>The system's language by its English name; "Unknown" for one that is not in the list.</summary>
    public static string Language
    {
        get
        {
            var code = GameInstance.Current.Host.Language;
            return languages.GetValueOrDefault(code.Split('-', '_')[0].ToLowerInvariant(), "Unknown");
        }
    }

    /// <summary>An identifier made at the first start and kept with the game's data.</summary>
    public static string UniqueId
    {
        get
        {
            const string key = "DeviceUniqueId";
            if (!Preferences.Has(key))
                Preferences.SetString(key, Guid.NewGuid().ToString("N"));
            return Preferences.GetString(key);
        }
    }

    /// <summary>The free bytes on the disk of the data folder; null while that folder does not exist.</summary>
    public static long? FreeDisk => Disk?.AvailableFreeSpace;

    /// <summary>The size in bytes of the disk of the data folder; null while that folder does not exist.</summary>
    public static long? TotalDisk => Disk?.TotalSize;

    static DriveInfo? Disk => Path.GetFullPath(GameInstance.Current.Options.DataFolder) is var folder && Directory.Exists(folder)
        ? new(folder)
        : null;
}
