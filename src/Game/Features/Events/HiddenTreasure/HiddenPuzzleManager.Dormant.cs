using Kestrane.Game.Features.Events.HiddenTreasure.Definitions;

namespace Kestrane.Game.Features.Events.HiddenTreasure;

/// <content>What the game does not call.</content>
public static partial class HiddenPuzzleManager
{
    public static TimeSpan? TimeUntilNextEvent => NextEvent?.TimeUntilStart;

    public static HiddenScheduleEntry? NextEvent => Config?.GetNextEvent();

    public static void ForceReinitialize(IHiddenPuzzleCallbacks callbacks)
    {
        state.Value = new();
        Initialize(callbacks);
    }

    /// <summary>For a save file that was replaced while the game runs.</summary>
    public static void RefreshUserData() => EnsureBoardLayout();
}
