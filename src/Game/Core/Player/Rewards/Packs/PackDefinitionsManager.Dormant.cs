using Kestrane.Game.Core.Events.LiveEvents;

namespace Kestrane.Game.Core.Player.Rewards.Packs;

/// <content>For a game without the card collection, which installs the packs in this one.</content>
public static partial class PackDefinitionsManager
{
    public static bool IsInitialized => Definitions is not null;

    /// <summary>Installs the event host's packs, unless there are some already.</summary>
    public static void InitializeStandalone()
    {
        if (IsInitialized)
        {
            Log.Info($"{Tag} Already initialized");
            return;
        }
        EventSystemManager.Host.LoadPackDefinitions(packs =>
        {
            if (packs is null)
            {
                Log.Warning($"{Tag} Standalone initialization failed - no pack definitions found");
                return;
            }
            Initialize(packs);
            Log.Info($"{Tag} Standalone initialization complete with {packs.packs?.Count ?? 0} pack types");
        });
    }

    public static void Reset() => definitions.Value = null;
}
