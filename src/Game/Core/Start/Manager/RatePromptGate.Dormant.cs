using Kestrane.Game.Core.Online.Pages;

namespace Kestrane.Game.Core.Start.Manager;

/// <content>The rating flow of other games; this game's own popup asks and answers by itself.</content>
public sealed partial class RatePromptGate
{
    /// <summary>The same with a custom condition on the configured threshold.</summary>
    public bool Check(Func<long, bool> customCondition) => BaseCheck() && (customCondition(Threshold)
        ? Answer(true, $"success: custom condition met with threshold {Threshold}")
        : Answer(false, $"rejected: custom condition not met with threshold {Threshold}"));

    public void DisableRate() => RateEnabled = false;

    public void SendToRating()
    {
        PrintLogs("SendToRating.started");
        WebPages.Open(QVGameManager.Instance.GetGameRatingLink());
        RegisterUserRated();
        PrintLogs("SendToRating.finished");
    }
}
