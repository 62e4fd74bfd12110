using System.Collections;
using Kestrane.Game.Foundation;
using Kestrane.Services;

namespace Kestrane.Game.Startup;

/// <content>Asking the player what may happen to their data.</content>
public sealed partial class StartupStages
{
    const int Elsewhere = 2;

    bool isPlayerAsked;

    /// <summary>Begins with the start and waits for its stage. The start waits for the answer a while, and the answer for ever.</summary>
    public IEnumerator AskForConsent()
    {
        var update = ConsentService.Update(isElsewhere: QVPrefs.GetInt("DebugUMPGeography") == Elsewhere);
        yield return update;
        yield return Wait.Until(() => Current == LoadingStage.Ump || done.Contains(LoadingStage.Ump));
        if (Current != LoadingStage.Ump)
        {
            Log.Warning($"UMP consent callback arrived after startup advanced to {Current}. Ignoring stale callback.");
            yield break;
        }
        if (update.Exception is { } failure)
            Log.Error("[Consent] Nobody knows whether the player must be asked", failure.InnerException);
        else if (isPlayerAsked = ConsentService.IsRequired)
            yield return ConsentWindow.Open();
        if (Current == LoadingStage.Ump)
            Current = LoadingStage.TrackingPrompt;
    }
}
