using Kestrane.Game.App;
using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Online.CloudSaves;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Services;
using Kestrane.Services.Consent;

namespace Kestrane.Game.Tests.Core.Online.CloudSaves;

/// <summary>Two devices of one player, which share a cloud folder.</summary>
sealed class TwoDevices : IDisposable
{
    readonly DirectoryInfo root = Directory.CreateTempSubdirectory("devices-");
    readonly Stage?[] running = new Stage?[2];

    public string Cloud => Path.Combine(root.FullName, "cloud");

    public string Database => Path.Combine(Cloud, "database-local.json");

    /// <summary>The level in the saves, and what another file has noted along with it.</summary>
    public static (int Level, int Noted) Progress => (Prefs.UnlockedLevel, SaveFileManager.Get("noted", 0, "diary"));

    /// <summary>Whether the next game to start has no network.</summary>
    public bool IsOffline { get; set; }

    public string FolderOf(int device) => root.CreateSubdirectory($"device-{device}").FullName;

    public bool IsRunning(int device) => running[device] is not null;

    /// <summary>Makes a running device the one that static calls reach.</summary>
    public Stage On(int device) => running[device]!.Frames();

    /// <param name="device">Which one.</param>
    /// <param name="isOffline">Whether it has no network.</param>
    /// <param name="day">By how many days its clock is later.</param>
    public Stage Start(int device, bool isOffline = false, int day = 0)
    {
        var stage = Open(device, isOffline);
        stage.Clock.Advance(TimeSpan.FromDays(60 + day)); // A season pass runs then.
        return Load(stage);
    }

    public static Stage Load(Stage stage) => stage.UntilStage(LoadingStage.EndOfStartup).Seconds(3);

    /// <summary>Starts a device up to its first frame.</summary>
    public Stage Open(int device, bool isOffline = false)
    {
        Quit(device);
        IsOffline = isOffline;
        var stage = running[device] = Stage.Start(
            () =>
            {
                LocalServices.Current.Offline = IsOffline;
                ConsentService.Store(Allowed.Nothing);
                PopupQueue.AllowOnly();
                CloudSaveOptions.UseCloudFolder(Cloud);
                GameStart.Open();
            },
            dataFolder: FolderOf(device)).Expect("There is no network");
        stage.FrameSeconds = 0.25;
        return stage;
    }

    /// <summary>Wins levels, and waits until that is saved.</summary>
    public Stage Play(int device, int levels = 1)
    {
        var stage = On(device);
        SaveFileManager.Set("noted", Prefs.UnlockedLevel += levels, "diary");
        stage.Game.Focus(true);
        Preferences.Flush();
        return stage;
    }

    /// <summary>Buys from the running game's store.</summary>
    public Stage Buy(int device, string product, int coins = 0)
    {
        var stage = CloseNotices(On(device));
        Store.Buy(product, coins: coins);
        return CloseNotices(CloseNotices(stage).Tap("Take"));
    }

    public void Quit(int device)
    {
        running[device]?.Dispose();
        running[device] = null;
    }

    /// <summary>Kills a game without a final save or upload, and starts it again.</summary>
    public void Kill(int device)
    {
        On(device);
        LocalServices.Current.Offline = true;
        Load(running[device]!.Kill());
    }

    public void Dispose()
    {
        Quit(0);
        Quit(1);
        root.Delete(recursive: true);
    }

    static Stage CloseNotices(Stage stage)
    {
        stage.Seconds(2);
        while (stage.Sees("OK") || stage.Sees("CONTINUE"))
        {
            foreach (var button in ((string[])["OK", "CONTINUE"]).Where(stage.Sees)) // Either may cover the other.
                stage.Tap(button).Seconds(1);
        }
        return stage;
    }
}
