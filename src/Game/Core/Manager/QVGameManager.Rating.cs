using Kestrane.Game.Core.Configuration;
using Kestrane.Game.Core.Hooks;

namespace Kestrane.Game.Core.Manager;

/// <content>How the player is asked to rate the game.</content>
public sealed partial class QVGameManager
{
    /// <summary>Asks now, with the game's own popup or the store's review.</summary>
    public void ShowRatePopup() => ExperimentHelper.TryOpen(Destination.RatePopup);
}
