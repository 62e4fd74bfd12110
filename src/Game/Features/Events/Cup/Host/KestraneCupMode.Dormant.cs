/*
 * Ends a running cup early by rewriting its saved end time and stepping the controller at once, or
 * logs why it can't when no cup is active.
 */
namespace Kestrane.Game.Features.Events.Cup.Host;

/// <content>What the game does not call.</content>
public static partial class KestraneCupMode
{
    public static void ForceEndCurrentCupForDebug()
    {
        if (!EventActive)
        {
            var reason = CupModeController.Available
                ? $"the current state is {CupModeUserData.CurrentState}"
                : "the controller is unavailable";
            Log.Warning($"{Tag} Cannot force-end Cup Mode because {reason}.");
            return;
        }
        // A length of minus one tick makes even zero elapsed time count as over; the cooldown end
        // stays where it was.
        CupModeUserData.CupEndTicks = CupModeUserData.CupStartTicks - 1;
        CupModeController.Instance.Step();
        Log.Info($"{Tag} Forced Cup Mode to end for debug. New state={CupModeUserData.CurrentState}. "
            + "The normal HomeScreen2026 flow will process the end-state reward and analytics.");
    }
}
