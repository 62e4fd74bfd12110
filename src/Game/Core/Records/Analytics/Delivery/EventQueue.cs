using Kestrane.Services.Attribution;

namespace Kestrane.Game.Core.Records.Analytics.Delivery;

/// <summary>
/// Holds events back until the services are ready. The first event that finds them so releases the others; from then on nothing
/// is held.
/// </summary>
static class EventQueue
{
    static readonly PerGame<Queue<HeldEvent>> held = new(() => []);
    static readonly PerGame<bool> isFlushed = new(() => false);

    public static void DeliverOrHold(HeldEvent sent)
    {
        if (QVFirebaseController.IsInitialized)
            AttributionService.IsEnabled(isEnabled => Decide(sent, isEnabled));
        else
            Decide(sent, isReady: false);
    }

    static void Decide(HeldEvent sent, bool isReady)
    {
        if (!isReady && !isFlushed.Value)
        {
            Log.Info($"holding event : {sent.Name}");
            held.Value.Enqueue(sent);
            return;
        }
        if (!isFlushed.Value)
            Flush();
        EventFanOut.SendEventAfterHoldCheck(sent);
    }

    static void Flush()
    {
        isFlushed.Value = true;
        while (held.Value.TryDequeue(out var early))
            early.Stat.SendEvent(early.Name, early.ADEvent, early.FirebaseOnly, skipClone: false);
    }
}
