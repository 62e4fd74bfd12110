namespace Kestrane.Game.Core.Start.Configuration;

/// <summary>Console options for experiments.</summary>
static class ExperimentOptions
{
    /// <summary>Whether asking for an unknown experiment is logged as an error.</summary>
    [DebugOption("Experiments")]
    public static bool ShowExperimentDebug
    {
        get => QVPrefs.GetBool("ShowExperimentDebug", forcePlayerPrefs: true);
        set => QVPrefs.SetBool("ShowExperimentDebug", value, forcePlayerPrefs: true);
    }
}
