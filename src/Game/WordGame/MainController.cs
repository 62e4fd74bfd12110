using System.Collections;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Levels;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Profile;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.WordGame.Board;
using Kestrane.Game.WordGame.Definitions;
using Kestrane.Game.WordGame.LevelEnd;
using Kestrane.Game.WordGame.Wheel;

namespace Kestrane.Game.WordGame;

/// <summary>Runs the word game's screen: chooses the level, puts it on the game screen and ends it.</summary>
public sealed partial class MainController : BaseController<MainController>
{
    const string KEY_BG_INDEX = "BGIndex";
    const double SecondsToWin = 1;

    /// <summary>Raised with the number of the background when it changes.</summary>
    public static readonly Signal<int> OnBackgroundChanged = new();

    /// <summary>The number of the landscape that the player has chosen.</summary>
    public static int Background => QVPrefs.GetInt(KEY_BG_INDEX, 1);

    public CanvasObjectsManager Canvas { get; private set; } = null!;

    /// <summary>The level that the player has reached, counted from 0.</summary>
    public int Level => Prefs.UnlockedLevel;

    /// <summary>What is on the game screen: that level, or one that borrows the screen.</summary>
    public PlayedLevel Played
    {
        get => PlayedLevel.Current!;
        private set => PlayedLevel.Current = value;
    }

    /// <summary>Its letters and words.</summary>
    public GameLevel GameLevel => Played.Level;

    /// <summary>Whether the level is solved.</summary>
    public bool IsGameComplete { get; private set; }

    /// <summary>Whether words can be traced: the level is open and nothing covers it.</summary>
    public bool IsPlaying => !IsGameComplete && !IsOnHomeScreen && !IsCalendarOpen && !BackKey.IsScreenCovered;

    protected override bool PlaysMusic => false;

    /// <summary>Ends the level; further calls are ignored.</summary>
    public void OnComplete()
    {
        if (IsGameComplete)
            return;
        IsGameComplete = true;
        Played.OnSolved();
        SaveTransaction.Flush(); // A player who quits before the celebration finds the board solved.
        this.Run(Celebrate());
    }

    /// <summary>Reloads the scene with the level that the player has reached, behind a fade to the background.</summary>
    public void LoadNextLevel()
    {
        if (IsTakenBack())
            return;
        SkipHomeScreenOnLoad = true;
        Reload();
    }

    /// <summary>Changes the background, and stores the choice.</summary>
    public void OnBGUpdate(int index)
    {
        QVPrefs.SetInt(KEY_BG_INDEX, index);
        Canvas.ShowBackground(index);
        OnBackgroundChanged.Raise(index);
    }

    /// <summary>Shakes board and wheel.</summary>
    public void Shake() => Canvas.Shake();

    protected override void OnCreated()
    {
        base.OnCreated();
        Played = RegularLevel.Waiting(Level);
        WordRegion.OnComplete.Add(OnComplete, this);
        WordRegion.OnAnswerFound.Add(line => AddWordToDictionary(line.Answer), this);
        dictionary = Node.Add<DictionaryHandler>();
        LevelDownloadManager.OnDownloadDeclined.Add(GoBack, this);
        // All that is due at home is known after its first second; then the popups take their turns.
        Attention.HoldWhile(this, () => IsGameComplete || IsCalendarOpen || !isHomeSettled || TextPreview.Instance.IsShowing);
        Canvas = new GameCanvasBuilder(GameLook.Current, GoBack).Build(Node);
        BackKey.Add(this, () =>
        {
            if (IsOnHomeScreen || !(Is2026 || !Played.IsProgress || IsGameComplete))
                return false;
            GoBack();
            return true;
        });
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        PlayedLevel.Current = null;
    }

    protected override void OnStart()
    {
        base.OnStart();
        PlayerNameManager.EnsureInitialized();
        LevelReward.PayWhatIsOwed();
        OnBGUpdate(Background);
        Feature.TellAll(feature => feature.OnGameScreenOpened(Node));
        OpenFirstScreen();
    }

    void OpenFirstScreen()
    {
        var isHome = Is2026 && !(SkipHomeScreenOnLoad && IsLevelAvailable);
        if (isHome && SkipHomeScreenOnLoad)
            AskForDownload();
        SkipHomeScreenOnLoad = false;
        ShowHome(isHome, isFirst: true);
        if (isHome)
        {
            Log.Info("[MainController] Update2026: Starting on home screen");
            return;
        }
        if (Is2026)
            Log.Info("[MainController] Update2026: Skipping home screen (from level win)");
        SetupLevelLoading();
        ShowGameplayDialogs();
    }

    void GoBack()
    {
        if (IsGameComplete || IsOnHomeScreen)
            return;
        if (!Played.IsProgress && !Is2026)
            CloseDailyChallenge();
        else
            OnBackToHome();
    }

    IEnumerator Celebrate()
    {
        // The last letter may have come for an ad, which is still open. A hand that rests on the screen holds up nothing.
        while (Attention.TakenBy.Any(by => by != this && by is not Touch))
            yield return null;
        Canvas.Board.Celebrate();

        // Whatever the player opened in this moment would end up below the celebration.
        var blocker = Node.Add<InputBlocker>();
        yield return Wait.Seconds(SecondsToWin);
        blocker.Destroy();
        DialogController.Instance.ShowDialog(DialogType.Win, DialogShow.REPLACE_CURRENT);
        Sound.Play(Sound.Others.Win);
    }

    void Reload() => Fader.Load(SceneNames.Game, Canvas.BgImage.Painting, seconds: 0.25);
}
