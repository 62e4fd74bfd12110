using Kestrane.Game.Dialogs;
using Kestrane.Game.Foundation;
using Kestrane.Game.Home;
using Kestrane.Game.Progression;
using Kestrane.Game.Startup;
using Kestrane.Game.WordGame.Board;

namespace Kestrane.Game.WordGame;

/// <summary>Runs the word game's screen: chooses the level, puts it on the table and ends it.</summary>
public sealed class MainController : StrictSingleton<MainController>
{
    const int HINT_FTUE_LEVEL = 18;
    const double SecondsToWin = 1;
    const double SecondsToFade = 0.25;

    Node home = null!;
    FadeGroup homeFade = null!;

    public MainController() => AutoFlagDDOL = false;

    public CanvasObjectsManager Canvas { get; private set; } = null!;

    /// <summary>The level that is played, counted from 0.</summary>
    public int Level { get; private set; }

    public GameLevel GameLevel { get; private set; } = new();

    /// <summary>Whether the level is solved.</summary>
    public bool IsGameComplete { get; private set; }

    /// <summary>Whether the next hint is free, by which players of the old interface learn what hints are.</summary>
    public bool IsHintFtue { get; private set; }

    public bool IsOnHomeScreen { get; private set; }

    /// <summary>Whether words can be traced: nothing else wants the player's attention.</summary>
    public bool IsPlaying => !IsGameComplete && !IsOnHomeScreen && !BackKey.IsScreenCovered;

    public void OnPlayFromHomeScreen() => ShowHome(false);

    public void OnBackToHome()
    {
        if (!IsGameComplete)
            ShowHome(true);
    }

    /// <summary>To be called when the free hint was used.</summary>
    public void OnHintFtueOver()
    {
        IsHintFtue = false;
        Prefs.SetHintFtue();
        Canvas.Help.Refresh();
    }

    /// <summary>Ends the level, whoever says so how often.</summary>
    public void OnComplete()
    {
        if (IsGameComplete)
            return;
        IsGameComplete = true;
        Prefs.DropUnfinishedLevel();
        this.Schedule(SecondsToWin, () =>
        {
            DialogController.Instance.ShowDialog(DialogType.Win, DialogShow.REPLACE_CURRENT);
            Sound.Play(Sound.Others.Win);
        });
    }

    /// <summary>Goes on with the level that the player has reached. The landscape stays, what stands on it changes.</summary>
    public void LoadNextLevel() => ScreenFader.Load(GameScene.Current, Canvas.BgImage.Painting);

    protected override void OnCreated()
    {
        base.OnCreated();
        WordRegion.OnComplete.Add(OnComplete, this);
        Canvas = CanvasObjectsManager.Build(Node, GameLook.Current, OnBackToHome);
        home = HomePage.Build(Node, OnPlayFromHomeScreen);
        home.Hide();
        homeFade = home.Add(new FadeGroup { Alpha = 0 });
        BackKey.Add(this, () =>
        {
            if (IsOnHomeScreen)
                return false;
            OnBackToHome();
            return true;
        });
    }

    protected override void OnStart()
    {
        Level = GameState.CurrentLevel;
        Prefs.UnlockedLevel = Level;
        Canvas.LevelNameText.Text = $"Level {Level + 1}";
        Canvas.ShowBackground(QVPrefs.GetInt("BGIndex", 1));
        GameLevel = ChooseLevel();
        SetupLevelLoading();
        ShowHome(false);
        ShowGameplayDialogs();
    }

    /// <summary>Puts the level on the table, and notes it so that the player finds it again.</summary>
    void SetupLevelLoading()
    {
        Prefs.Dish = GameLevel.word;
        Prefs.Answers = GameLevel.answers;
        Prefs.Extras = GameLevel.validWords;
        Canvas.Wheel.Load(GameLevel, Level);
        Canvas.Board.Load(GameLevel);
    }

    // One thing at most is said before a level.
    void ShowGameplayDialogs()
    {
        if (Level == 0)
            Canvas.Guide();
        else if (QVGameManager.Instance.CanShowSwitchToNewThemePopUp())
            AskForLook();
        else if (ExperimentHelper.IsUpdate2026Enabled())
            Canvas.Help.IntroduceNew();
        else if (Level == HINT_FTUE_LEVEL && Prefs.GetHintFtue() == 0)
            OfferHint();
    }

    void OfferHint()
    {
        IsHintFtue = true;
        Canvas.Help.Refresh();
        Canvas.Help.Introduce(BoosterType.Spatula);
    }

    // Players of the first years see the new look until they have chosen.
    void AskForLook()
    {
        var game = QVGameManager.Instance;
        game.IsChangeToNewThemePopUpShown = true;
        DialogController.Instance.ShowYesNoDialog(
            "A new look",
            "We have painted everything anew. Do you want to keep it this way?",
            game.SetOldUserSwitchedToNewTheme,
            LoadNextLevel,
            DialogShow.REPLACE_CURRENT);
    }

    GameLevel ChooseLevel()
    {
        if (Prefs.Dish.Length > 0 && Prefs.Answers.Length > 0)
            return new() { levelNumber = Level, word = Prefs.Dish, answers = Prefs.Answers, validWords = Prefs.Extras };
        var count = QVGameManager.Instance.Levels.Count;
        if (Level < count)
            return Utils.Load(Level);

        // Behind the last level the second half of the list comes again and again.
        var half = Math.Max(1, count / 2);
        return Utils.Load(half + Level % half) with { levelNumber = Level };
    }

    // The home screen lies above the game and fades over it.
    void ShowHome(bool isHome)
    {
        IsOnHomeScreen = homeFade.BlocksTouches = isHome;
        Music.Play(isHome ? Music.Type.Home : Music.Type.BG);
        var (next, last) = isHome ? (home, Canvas.Node) : (Canvas.Node, home);
        next.Show();
        homeFade.FadeTo(isHome ? 1 : 0, SecondsToFade).Named("home").Then(last.Hide);
    }
}
