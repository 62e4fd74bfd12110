/*
 * Puts rarely used helpers within reach as debug options, in a group for the word game and one for
 * social features. The wheel options look the wheel up anew on each use and do nothing, or answer
 * false, when no controller is found. The rest hand over to the shared helpers, and what the
 * probes find goes to the log.
 */
using Kestrane.Game.Core.Classic;
using Kestrane.Game.Core.Online.Social;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.Dormant.Foundation.Devices;
using Kestrane.Game.WordGame;

namespace Kestrane.Game.Dormant.WordGame;

/// <summary>Reaches the word game's small tools that no screen for players uses.</summary>
static class TemplateOptions
{
    const string Group = "Word Game Tools";

    /// <summary>
    /// Null without a MainController, which is why the options below test it before use.
    /// </summary>
    static Node? Wheel => CUtils.GetGameController<MainController>()?.Canvas.Wheel.Node;

    [DebugOption(Group, "Is the wheel in sight")]
    static bool IsWheelSeen => Wheel is { } wheel && CUtils.IsObjectSeenByCamera(wheel);

    [DebugOption(Group, "Tint the wheel")]
    static void TintWheel()
    {
        if (Wheel is { } wheel)
            CUtils.ChangeImageColorRecursively(wheel, Skin.Blue.Top);
    }

    [DebugOption(Group, "Lift the wheel above dialogs")]
    static void LiftWheel()
    {
        // One layer above that of windows, so the wheel is sorted in front of them.
        if (Wheel is { } wheel)
            CUtils.ChangeSortingLayerRecursively(wheel, Layers.Windows + 1);
    }

    /// <summary>
    /// The check runs as a routine on the controller and logs its answer later; without a
    /// controller nothing is probed or logged.
    /// </summary>
    [DebugOption(Group, "Probe the home page")]
    static void Probe() =>
        Find.First<MainController>()?.Run(
            CUtils.CheckConnection(Settings.Current.HomePage, isUp => Log.Info($"[DebugOptions] Home page answers: {isUp}")));

    [DebugOption(Group, "Open the store page")]
    static void OpenStore() => CUtils.OpenStore(ConfigController.Config.androidPackageID);

    [DebugOption(Group, "Log the device probes")]
    static void LogProbes() =>
        Log.Info(
            $"[DebugOptions] {IOSDeviceInfo.GetDeviceInfo()}, iPhone SE: {IOSDeviceInfo.IsIphoneSEVersion()}, "
            + $"Samsung: {AndroidDeviceInfo.IsSamsung()}");

    [DebugOption("Social", "Allow publishing")]
    static void AllowPublishing() => FacebookController.Instance.CallFBLoginForPublish();

    [DebugOption("Social", "Post a screenshot")]
    static void PostScreenshot() => FacebookController.Instance.Run(FacebookController.PostScreenshot());

    [DebugOption("Social", "Open the friend selector")]
    static void OpenFriendSelector() => FacebookController.Instance.CallAppRequestAsFriendSelector();
}
