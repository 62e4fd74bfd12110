namespace Kestrane.Game.Core.Configuration;

/// <summary>What developers want to know of the experiments.</summary>
static class ExperimentOptions
{
    /// <summary>Whether it is an error to ask for an experiment that is none.</summary>
    [DebugOption("Experiments")]
    public static bool ShowExperimentDebug
    {
        get => QVPrefs.GetBool(nameof(ShowExperimentDebug), forcePlayerPrefs: true);
        set => QVPrefs.SetBool(nameof(ShowExperimentDebug), value, forcePlayerPrefs: true);
    }
}
