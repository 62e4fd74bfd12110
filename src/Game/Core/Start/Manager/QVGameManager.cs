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
    /// <summary>The game's store id; "0" if it has none.</summary>
    public static string GetAppleId() => Foundation.Settings.Current.AppleId;

    /// <summary>Closes the sign-in dialog. This game never opens one.</summary>
    public void CloseAuthDialog()
    {
    }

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
