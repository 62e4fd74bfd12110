using Kestrane.Game.Foundation;
using Kestrane.Game.Progression;
using Kestrane.Game.Startup.Framework;
using Kestrane.Game.WordGame;
using Kestrane.Game.WordGame.Board;
using Kestrane.Game.WordGame.Utilities;

namespace Kestrane.Game.Startup;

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

    protected override void CheckToLoadNextLevel() => LoadLevel(GameScene.Current);
}
