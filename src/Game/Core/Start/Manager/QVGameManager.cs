using Kestrane.Game.Core.Classic;
using Kestrane.Game.Core.Play.Levels;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Start.Manager.Framework;

namespace Kestrane.Game.Core.Start.Manager;

/// <summary>
/// The game manager, one for the whole run. It starts the game and provides the time, remote config, experiments and levels.
/// </summary>
public sealed partial class QVGameManager : QVGameManager<QVGameManager>
{
    protected override void OnCreated()
    {
        base.OnCreated();
        BeginTheme();
        CUtils.SetAndroidVersion(GameVersion.ANDROID);
        CUtils.SetIOSVersion(GameVersion.IOS);
        CUtils.SetWindowsPhoneVersion(GameVersion.WP);
    }

    protected override void InitFlowAll()
    {
        base.InitFlowAll();
        if (!AndroidBackButtonHandler.Available)
            Node.Add<AndroidBackButtonHandler>();
    }

    protected override void MigrateOldSaveData() => KestraneProgressSave.MigrateLegacyLocalPrefs();

    protected override void JobSetup()
    {
        base.JobSetup();
        AdditionalExtraWords.StartProcessingJob();
    }

    protected override string NextLevelName => SceneNames.Game;
}
