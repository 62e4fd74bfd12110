using System.Collections;
using Kestrane.Game.Core.Ads;
using Kestrane.Game.Core.Configuration;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Pages.UpdateNotes;
using Kestrane.Game.WordGame.Home;

namespace Kestrane.Game.WordGame;

/// <content>The way between the game screen and the home screen, which lies above it and fades over it.</content>
public sealed partial class MainController
{
    const double SecondsToFade = 0.25;

    static readonly PerGame<bool> skipsHome = new(() => false);

    /// <summary>Raised when the home screen is shown, and then once a second, after the features had their turn.</summary>
    public static readonly Signal OnHomeRefreshed = new();

    FadeGroup? home;
    Routine? ticking;

    /// <summary>Whether the next scene begins on the game screen and not at home; it does so once.</summary>
    public static bool SkipHomeScreenOnLoad
    {
        get => skipsHome.Value;
        set => skipsHome.Value = value;
    }

    /// <summary>Only the 2026 interface has a home screen.</summary>
    public static bool HasHome => ExperimentHelper.IsUpdate2026Enabled();

    public bool IsOnHomeScreen { get; private set; }

    /// <summary>The screen that is seen, for what opens above it.</summary>
    public Node ActiveCanvasTransform => IsOnHomeScreen ? home!.Node : Canvas.Node;

    /// <summary>Takes the player from home to their level. It is as they left it.</summary>
    /// <param name="suppressDailyCheckInAutoPopup">Whether a reward for coming today waits for another time.</param>
    public void OnPlayFromHomeScreen(bool suppressDailyCheckInAutoPopup = false)
    {
        if (!IsOnHomeScreen)
        {
            Log.Warning("[MainController] OnPlayFromHomeScreen called but not on home screen");
            return;
        }
        if (!IsLevelAvailable)
        {
            AskForDownload();
            return;
        }
        ShowHome(false);
        if (!levelLoadedOnce || needsLevelReload)
            SetupLevelLoading();
        ShowGameplayDialogs(isFromHome: !suppressDailyCheckInAutoPopup);
    }

    /// <summary>Takes the player home. Who would lose a puzzle that they have paid for is asked first.</summary>
    public void OnBackToHome()
    {
        // Without its puzzle, the win that is on its way would count for the regular level.
        if (IsGameComplete && IsDailyChallenge)
            return;
        if (!HasHome)
        {
            Log.Warning("[MainController] OnBackToHome called but the classic interface has no home screen");
        }
        else if (IsOnHomeScreen)
        {
            Log.Warning("[MainController] OnBackToHome called but already on home screen");
        }
        else if (Puzzle?.LeaveWarning is { } warning)
        {
            DialogController.Instance.ShowOkDialog2026(
                "Paused",
                warning,
                DoBackToHome,
                () => Log.Info("[MainController] User chose to resume paid past puzzle"),
                DialogShow.REPLACE_CURRENT);
        }
        else
        {
            DoBackToHome();
        }
    }

    void DoBackToHome()
    {
        if (IsDailyChallenge)
            Sound.Play(Sound.Others.MenuExit);
        EndDailyChallenge();
        if (!IsTakenBack())
            ShowHome(true);
    }

    static bool IsTakenBack() => Feature.All.Any(feature => feature.TakePlayerBack());

    void ShowHome(bool isHome)
    {
        IsOnHomeScreen = isHome;
        GameAdManager.Instance.HideBanner(isHome);
        if (isHome)
            ScreenManager2026.Instance.ShowHomeScreen();
        else
            ScreenManager2026.Instance.ShowGameplay();
        if (Canvas.Look == GameLook.New)
            Music.Play(isHome ? Music.Type.Home : Music.Type.BG);
        if (isHome)
            home ??= HomeScreen2026.Build(Node).Add(new FadeGroup { Alpha = levelLoadedOnce ? 0 : 1 });
        if (home is null)
            return;
        home.BlocksTouches = isHome;
        var (next, last) = isHome ? (home.Node, Canvas.Node) : (Canvas.Node, home.Node);
        next.Show();
        home.FadeTo(isHome ? 1 : 0, SecondsToFade).Named("home").Then(last.Hide);
        ticking?.Stop();
        ticking = isHome ? this.Run(Tick()) : null;
    }

    static IEnumerator Tick()
    {
        UpdateNotesController.OfferPendingNotes();
        Feature.TellAll(feature => feature.OnHomeShown());
        while (true)
        {
            OnHomeRefreshed.Raise();
            yield return Wait.RealSeconds(1);
            Feature.TellAll(feature => feature.OnHomeTick());
        }
    }
}
