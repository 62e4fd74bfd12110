using Kestrane.Game.Core.Events.LiveEvents;
using Kestrane.Game.Features.Events.EndlessTreasure.Host;
using Kestrane.Game.Features.Events.EndlessTreasure.Screens;

namespace Kestrane.Game.Features.Events.EndlessTreasure;

/// <summary>The only way into the endless treasure. "Live Events" moves the clock to its weekend, ends and resets it.</summary>
static class EndlessTreasureOptions
{
    const string Category = "Endless Treasure";

    /// <summary>It is remembered. Switching it off takes effect at the next start.</summary>
    [DebugOption(Category, "Debug Host", ForDevelopment = true)]
    internal static bool IsHosted
    {
        get => EndlessTreasureDebugHost.IsOn;
        set
        {
            EndlessTreasureDebugHost.IsOn = value;
            EventSystemManager.TryInitializeGatedSystems();
        }
    }

    [DebugOption(Category, ForDevelopment = true)]
    static string State => $"{EndlessTreasureManager.EventState}";

    [DebugOption(Category, "Next Window", ForDevelopment = true)]
    static string NextWindow =>
        EndlessTreasureManager.Config is { } config && config.IsBetweenWindows() ? $"{config.GetNextWindow()!.StartTime:u}" : "";

    [DebugOption(Category, "Deals In Next Run", ForDevelopment = true)]
    static int DealsInNextRun => SaveFileManager.IsLoaded ? EndlessTreasureConfig.CreateDefault().deals.Count : 0;

    [DebugOption(Category, "Open Window", ForDevelopment = true)]
    static void Open() => EndlessTreasurePopup.OpenIfActive();
}
