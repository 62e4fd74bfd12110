using Kestrane.Services;

namespace Kestrane.Game.Startup;

/// <summary>
/// Starts the game stage by stage. A stage is looked at only after something marked it, and one that was left is never
/// entered again, so that answers which come too late change nothing.
/// </summary>
public sealed partial class StartupStages
{
    const double SlowSeconds = 30;

    readonly QVGameManager manager;
    readonly HashSet<LoadingStage> done = [];
    readonly Dictionary<LoadingStage, float> seconds = [];
    bool isMarked = true;
    bool isReportedSlow;

    public StartupStages(QVGameManager manager) => this.manager = manager;

    public LoadingStage Current
    {
        get;
        set
        {
            if (field == value)
                return;
            if (done.Contains(value))
            {
                Log.Error($"Tried to reset LoadingStage to an already-complete value: {value}!");
                return;
            }
            done.Add(field);
            field = value;
            Announce();
            Recheck();
            manager.UpdateProgressBar((float)value / (float)LoadingStage.AdManagerInit);
        }
    }

    /// <summary>How long the present stage has taken.</summary>
    float Waited => seconds.GetValueOrDefault(Current);

    /// <summary>Marks the present stage, to be looked at in the next frame.</summary>
    public void Recheck() => isMarked = true;

    /// <summary>Called in every frame.</summary>
    public void Step()
    {
        CountTime();
        if (!isMarked || (Current == LoadingStage.GameManagerInit && Scenes.Active.Name != PreloadScene.Name))
            return;
        isMarked = false;
        Work();
    }

    void Announce() => Log.Info($"Current stage: {Current}");

    void CountTime()
    {
        if (Current == LoadingStage.EndOfStartup)
            return;
        seconds[Current] = Waited + Time.Delta;
        if (isReportedSlow || Current > LoadingStage.AttributionPartnerInit || seconds.Values.Sum() <= SlowSeconds)
            return;
        isReportedSlow = true;
        AnalyticsService.Send("delayed_startup", [.. seconds.Select(stage => ($"{stage.Key}", (object)stage.Value))]);
    }
}
