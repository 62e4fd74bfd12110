using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Levels;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Boosters;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.WordGame.Board;
using Kestrane.Game.WordGame.Wheel;

namespace Kestrane.Game.WordGame;

/// <content>Which level comes onto the game screen, and which popups open when it starts.</content>
public sealed partial class MainController
{
    const int HINT_FTUE_LEVEL = 18;

    /// <summary>Whether the next hint is free, as the hint tutorial of the classic interface.</summary>
    public bool IsHintFtue { get; private set; }

    bool IsLevelAvailable => !Is2026 || LevelDownloadManager.Instance.IsLevelAvailable(Level);

    /// <summary>Called by the board when the free hint was used.</summary>
    public void OnHintFtueOver()
    {
        IsHintFtue = false;
        UpdateHintCoinsPanel();
    }

    /// <summary>Shows what the next hint costs.</summary>
    public void UpdateHintCoinsPanel() => Canvas.UpdateBoosterPrices();

    public void UpdateLevelNumberText()
    {
        Canvas.LevelNameText.Text = Played.Title;
        Canvas.BackButton.ActiveSelf = Is2026 || !Played.IsProgress;
    }

    /// <summary>Called by the board when it has restored the found words.</summary>
    public void OnFillUpPreviouslyAnsweredWordsComplete()
    {
        if (Level == 0 || !QVGameManager.Instance.CanShowSwitchToNewThemePopUp())
            return;
        QVGameManager.Instance.IsChangeToNewThemePopUpShown = true;
        PopupQueue.Add(PopupTurn.NewLook, static () => DialogController.Instance.ShowDialog(DialogType.RevertToOldTheme));
    }

    /// <summary>Loads the player's level into wheel and board.</summary>
    void SetupLevelLoading() => Show(RegularLevel.Load(Level));

    void Show(PlayedLevel level)
    {
        Played = level;
        UpdateLevelNumberText();
        MonoUtils.Instance.ClearTextFlyTransform();
        LineDrawer.Instance.ResetForLoadingDailyChallenge();
        Canvas.Wheel.Load(GameLevel, level.StoredIndex);
        Canvas.Board.Load(GameLevel);
        ResetDictionary();
        Canvas.Board.GetFoundLevelWords().ForEach(AddWordToDictionary);
    }

    // The player waits at home and keeps their level; moved back to the last available one, they could win it repeatedly.
    void AskForDownload()
    {
        Log.Info(
            $"[MainController] Level {Level} requires extended levels (Prefs.unlockedLevel={Prefs.UnlockedLevel}). "
            + "Showing download dialog.");
        LevelDownloadManager.Instance.ShowDownloadRequiredDialog();
    }

    // At most one popup opens before a level.
    void ShowGameplayDialogs(bool isFromHome = false)
    {
        var start = new LevelStart(Level) { IsFromHome = isFromHome };
        if (Level == HINT_FTUE_LEVEL && !Is2026 && Prefs.GetHintFtue() == 0)
        {
            IsHintFtue = true;
            Canvas.ShowBoosterFtue(BoosterType.Spatula);
        }
        else if (Level == 0)
        {
            Canvas.Guide();
        }
        else
        {
            start.TakesOffer = true;
        }
        Feature.TellAll(feature => feature.OnLevelStarted(start));
        UpdateHintCoinsPanel();
        Canvas.UpdateBoosterVisibility();
        if (Is2026)
            Canvas.TryShowBoosterFtue();
    }
}
