using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Dormant.Core.Start.Bundles;
using Kestrane.Game.Dormant.Foundation.Collections;

namespace Kestrane.Game.Dormant.Core.Online.Cassettes;

/// <summary>
/// Reads which matches are recorded, and hands out the random numbers that keep a playback in step with its recording.
/// </summary>
public sealed class CassetteController : Singleton<CassetteController>
{
    (Rng Synced, Rng Other)? generators;
    bool isInitialized;

    /// <summary>Without rows until the bundles are ready, and where they have none.</summary>
    public UserCassetteConfig UserCassetteConfig { get; private set; } = new(null);

    public string PreviousMatchupRecordingID { get; set; } = "";

    /// <summary>The opponent's boss waves draw what they drew in the recording; everything else draws anew.</summary>
    public Rng GetRandom(bool isPlayer, bool isBossWave)
    {
        if (QVRandom.TestRequestsUse)
            return QVRandom.GetCurrentRandomInstance();
        var now = GameTime.UtcNow.Ticks;
        var recorded = CassettePlayer.Instance is { Use: true } player ? player.CassetteMetadata.recording_time : now;
        generators ??= (new((uint)recorded), new((uint)now));
        return !isPlayer && isBossWave ? generators.Value.Synced : generators.Value.Other;
    }

    protected override void OnUpdate()
    {
        if (isInitialized || !AssetManager.AssetBundlesReady() || Scenes.Active.Name == SceneNames.Preload)
            return;
        isInitialized = true;
        Log.Guard("[Cassettes]", () =>
            UserCassetteConfig = Json.Read<UserCassetteConfig>(AssetManager.Instance.LoadUserCassetteConfig()) ?? new(null));
    }
}
