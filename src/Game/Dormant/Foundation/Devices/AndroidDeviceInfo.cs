/*
 * Tells Samsung devices apart by searching the model string for the maker's name in any letter
 * case, and logs the model on every call.
 */
using Kestrane.Engine.Platform;

namespace Kestrane.Game.Dormant.Foundation.Devices;

/// <summary>Identifies a device's manufacturer by its model string.</summary>
public static class AndroidDeviceInfo
{
    public static bool IsSamsung()
    {
        var isSamsung = Device.Model.Contains("samsung", StringComparison.OrdinalIgnoreCase);
        Log.Info((isSamsung ? "Detected Samsung Device: " : "Detected Device: ") + Device.Model);
        return isSamsung;
    }
}
