/*
 * Keeps a snapshot of the device's hardware, screen and system in the player's save, next to the
 * id of the device that wrote it. TrySendDeviceInfo compares that id once the saves are loaded and
 * writes only on a mismatch, while SendDeviceInfo skips the comparison and saves at once. Both do
 * nothing unless the game manager enables the feature.
 */
using Kestrane.Engine.Platform;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Start.Devices;

/// <summary>Keeps the facts of the player's device in their save, where support finds them.</summary>
public static class DeviceInfoSaver
{
    public const string KeyDeviceInfo = "deviceInfo";
    public const string KeyLastDeviceId = "lastDeviceId";

    static bool CanWrite => SaveFileManager.IsLoaded && IsEnabled();

    public static bool IsEnabled() => QVGameManager.Available && QVGameManager.Instance.DeviceInfoEnabled;

    /// <summary>Writes them and saves at once.</summary>
    public static void SendDeviceInfo()
    {
        if (!CanWrite)
            return;
        UpdateDeviceInfo();
        SaveFileManager.SaveNow();
    }

    /// <summary>Writes them once for each device, as soon as the saves are loaded.</summary>
    public static void TrySendDeviceInfo() =>
        SaveFileManager.OnDataLoaded(static () =>
        {
            // A save written on device A and then loaded on device B still holds A's id, so B
            // replaces the facts once; at B's next start the ids match.
            if (CanWrite && SaveFileManager.Get(KeyLastDeviceId, "") != QVUniqueID.GetUID())
                UpdateDeviceInfo();
        });

    static void UpdateDeviceInfo()
    {
        SaveFileManager.Set(KeyDeviceInfo, new DeviceInfoData());
        // Must follow the facts: without the new id, each later start would write them again.
        SaveFileManager.Set(KeyLastDeviceId, QVUniqueID.GetUID());
    }

    sealed class DeviceInfoData
    {
        /// <summary>
        /// The initialisers read the device on construction, so each instance is a new snapshot.
        /// </summary>
        public string deviceModel = Device.Model;
        public string deviceName = Device.Name;
        public string operatingSystem = Device.OperatingSystem;
        public string deviceUniqueIdentifier = QVUniqueID.GetUID();
        public string processorType = Device.Processor;
        public int systemMemorySize = Device.MemoryMegabytes;
        public string graphicsDeviceName = Device.Graphics;
        public int graphicsMemorySize = 0; // the system does not tell
        public int screenWidth = Screen.Width;
        public int screenHeight = Screen.Height;
        public float screenDpi = Screen.Dpi;
        public string deviceType = DeviceInfo.GetDeviceType().ToString();
        public string lastUpdated = GameTime.UtcNow.ToString("yyyy-MM-dd HH:mm:ss");
    }
}
