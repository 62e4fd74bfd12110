using System.Text.Json.Nodes;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Features.Rush;

/// <summary>The rush in the console; it runs in the classic interface only.</summary>
static class RushOptions
{
    const string Category = "Rush Mode";

    [DebugOption(Category, "Score", Min = 0)]
    static int Score { get => RushModePrefs.RushGameScore; set => RushModePrefs.RushGameScore = value; }

    /// <summary>A run of 20 seconds in a window of 40, every 80, until the game is closed.</summary>
    [DebugOption(Category, "Use Short Times")]
    internal static void UseShortTimes()
    {
        var config = JsonNode.Parse(RushFeature.Defaults)!;
        (config["enabled"], config["defaultRewards"]) = (true, new JsonObject { ["amount"] = 50, ["type"] = "coin" });
        QVGameManager.Instance.Configuration.Set(RushFeature.ConfigKey, config.ToJsonString());
        QVRushModeController.Instance.InitRushModeState();
    }

    [DebugOption(Category, "Open Window Now")]
    static void OpenWindow() =>
        (RushModePrefs.HasTimeWindowCountdownStarted, RushModePrefs.TimeWindowCountdownStartTime) = (true, GameTime.UtcNow);

    [DebugOption(Category, "End Run Now")]
    internal static void EndRun() => RushModePrefs.RushModeStartTime = GameTime.UtcNow.AddDays(-7);
}
