/*
 * Derives the boot time from the clock and the time since boot, and compares it with the one an
 * earlier run stored. Check returns true and calls Note to store the new time when no file exists
 * or the two differ.
 */
using System.Globalization;
using Kestrane.Engine.Platform;

namespace Kestrane.Game.Foundation.Devices;

/// <summary>Detects the first start since the device booted, using a file that holds the last boot time.</summary>
static class ColdStart
{
    const string Format = "MM/dd/yyyy HH:mm:ss";
    const int ToleranceSeconds = 5;

    static GameOptions Options => GameInstance.Current.Options;

    static string BootTrackerPath =>
        Path.Combine(Options.DataFolder, "cache", $"{Options.Product}_{Options.Company}_coldBootTime");

    /// <summary>
    /// Once Note has stored the time, a second call in the same boot returns false, so DeviceInfo
    /// reads the result through its own field.
    /// </summary>
    public static bool Check()
    {
        var bootTime = Time.LocalNow - Time.SinceBoot;
        try
        {
            // With 08:00:00 stored and 08:00:03 computed, the gap is -3 seconds, within the
            // tolerance, so this is no cold start.
            if (File.Exists(BootTrackerPath)
                && DateTime.Parse(File.ReadAllText(BootTrackerPath), CultureInfo.InvariantCulture) - bootTime is var gap
                && Math.Abs(gap.TotalSeconds) < ToleranceSeconds)
            {
                return false;
            }
            Note(bootTime);
            return true;
        }
        catch (Exception e) when (e is FormatException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Failed reading datetime - {e.Message}");
            return false;
        }
    }

    static void Note(DateTime bootTime)
    {
        if (Device.FreeDisk < 1 << 20)
        {
            Log.Error("[ERROR] Save to DeviceInfo cold boot file failed : Not enough disk space");
            return;
        }
        Directory.CreateDirectory(Path.GetDirectoryName(BootTrackerPath)!);
        File.WriteAllText(BootTrackerPath, bootTime.ToString(Format, CultureInfo.InvariantCulture));
    }
}
