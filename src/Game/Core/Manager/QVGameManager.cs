using Kestrane.Game.Core.Levels;
using Kestrane.Game.Core.Manager.Framework;
using Kestrane.Game.Core.Progress;

namespace Kestrane.Game.Core.Manager;

/// <summary>
/// The game manager: there is one for the whole run. It starts the game and answers what everybody asks: the time, the
/// configuration, the experiments, the levels.
/// </summary>
public sealed partial class QVGameManager : QVGameManager<QVGameManager>
{
    /// <summary>The game's number in the store; "0" where no store has it.</summary>
    public static string GetAppleId() => Foundation.Settings.Current.AppleId;

    /// <summary>Takes away what asks the player to sign in. The game never asks.</summary>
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
