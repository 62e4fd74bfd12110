/*
 * Holds three notes on attribution: the stage reached, the network name and the incent flag.
 * Callers set them one by one, each call overwriting the last value, and GetInfo joins them with
 * two flags of the game manager into one line.
 */
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Dormant.Core.Records.Analytics;

/// <summary>
/// Notes how far the origin of this installation was read, for a line in a bug report. Only the console reads it.
/// </summary>
public sealed class KochavaIncentTracking : AbstractSingleton<KochavaIncentTracking>
{
    AttributionParsingStages attributionParsingStages;
    string networkName = "notSet";
    /// <summary>
    /// Stays -1 until it is set to 1 or 0, so the line tells "not set" from "no".
    /// </summary>
    int isIncentUser = -1;

    public enum AttributionParsingStages
    {
        /// <summary>
        /// The names appear as they stand in the line of GetInfo, so renaming a stage changes that
        /// text.
        /// </summary>
        None,
        GetInstallAttributionCB,
        CurrentInstallAttributionRetrieved,
        RetrieveInstallAttribution,
        CheckIsAttributed,
        InstallAttributionRawNotNull,
        AttributionObjNotNull,
        AttributionNetworkNotNull,
        NetworkSet,
    }

    [DebugOption("Ads", "Attribution Notes")]
    static string Notes => Instance.GetInfo();

    public void SetAttributionParsingStages(AttributionParsingStages stages) => attributionParsingStages = stages;

    public void SetNetworkName(string name) => networkName = name;

    public void SetIsIncentUser(bool isIncent) => isIncentUser = isIncent ? 1 : 0;

    public string GetInfo()
    {
        var flags = QVGameManager.Available
            ? $"{QVGameManager.Instance.IsOrganicUser}_{QVGameManager.Instance.IsIncentUser}"
            : "qvnull_qvnull";
        return $"{flags}_{networkName}_{attributionParsingStages}_{isIncentUser}";
    }
}
