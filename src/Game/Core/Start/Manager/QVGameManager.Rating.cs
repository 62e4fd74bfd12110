using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Start.Configuration;

namespace Kestrane.Game.Core.Start.Manager;

/// <content>How the player is asked to rate the game.</content>
public sealed partial class QVGameManager
{
    /// <summary>Asks now, with the game's own popup or the store's review.</summary>
    public void ShowRatePopup() => ExperimentHelper.TryOpen(Destination.RatePopup);
}
