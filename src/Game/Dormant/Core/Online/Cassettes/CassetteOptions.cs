namespace Kestrane.Game.Dormant.Core.Online.Cassettes;

/// <summary>Lets developers try the cassettes, which the game itself never plays.</summary>
static class CassetteOptions
{
    const string Category = "Cassettes";

    [DebugOption(Category, "Download / Upload")]
    static string Paths => $"{CassetteFirebase.CassetteDownloadPath} / {CassetteFirebase.CassetteUploadPath}";

    /// <summary>Records two actions and a boss, and plays them back into the log.</summary>
    [DebugOption(Category)]
    static void PlayTrialCassette()
    {
        var cassette = new Cassette { records = [new(1, 0.5f, "low-priority:wait"), new(1, 0.5f, "high-priority:build")] };
        cassette.CassetteMetadata.SetBossNames("Golem", "Wyrm");
        var player = CassettePlayer.Instance ?? new();
        player.SetMetadata(cassette.CassetteMetadata);
        player.SetRecording(cassette.GenerateRecordingContent());
        player.PlayActionsAtTime(wave: 1, time: 0.5f);
        var boss = player.bossTitlesToRoll[player.GetRandomBossRolled(round: 1, boss: "", prefabCount: 2)];
        Log.Info($"[Cassettes] {boss} of {player.CassetteMetadata}; {CassetteController.Instance.UserCassetteConfig}");
    }
}
