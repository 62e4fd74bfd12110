using Kestrane.Game.Core.Configuration;
using Kestrane.Game.Core.Hooks;

namespace Kestrane.Game.Core.Manager;

/// <content>How the player is asked to rate the game.</content>
public sealed partial class QVGameManager
{
    /// <summary>Asks now, and then leaves the player in peace for some days.</summary>
    public void ShowRatePopup()
    {
        RatePromptGate.RatePopupCount++;
        RateChecker.AskLater();
        ExperimentHelper.TryOpen(Destination.RatePopup);
    }
}
