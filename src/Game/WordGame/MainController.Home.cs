using System.Collections;
using Kestrane.Game.Core.Commerce.Ads;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Online.Pages.UpdateNotes;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.WordGame.Home;

namespace Kestrane.Game.WordGame;

/// <content>Switching between the game screen and the home screen, which fades in above it.</content>
public sealed partial class MainController
{
    const double SecondsToFade = 0.12;

    static readonly PerGame<bool> skipsHome = new(() => false);

    /// <summary>Raised when the home screen is shown, and then once a second, after the features had their turn.</summary>
    public static readonly Signal OnHomeRefreshed = new();

    FadeGroup? home;
    Routine? ticking;
    bool isHomeSettled;

    /// <summary>Whether the next scene load, once, opens on the game screen instead of the home screen.</summary>
    public static bool SkipHomeScreenOnLoad
    {
        get => skipsHome.Value;
        set => skipsHome.Value = value;
    }

    /// <summary>Whether the player sees the 2026 interface, which alone has a home screen.</summary>
    public static bool Is2026 => ExperimentHelper.IsUpdate2026Enabled();

    public bool IsOnHomeScreen { get; private set; }

    /// <summary>Switches from the home screen to the current level.</summary>
    /// <param name="forDailyChallenge">Only opens the game screen; the caller puts a puzzle on it.</param>
    /// <param name="suppressDailyCheckInAutoPopup">Keeps the daily check-in from opening by itself.</param>
    public void OnPlayFromHomeScreen(bool forDailyChallenge = false, bool suppressDailyCheckInAutoPopup = false)
    {
        if (!IsOnHomeScreen)
        {
            Log.Warning("[MainController] OnPlayFromHomeScreen called but not on home screen");
            return;
        }
        if (!forDailyChallenge && !IsLevelAvailable)
        {
            AskForDownload();
            return;
        }
        Log.Info(
            $"[MainController] Transitioning from home screen to gameplay (forDailyChallenge={forDailyChallenge}, "
            + $"suppressDailyCheckInAutoPopup={suppressDailyCheckInAutoPopup})");
        ShowHome(false);
        if (forDailyChallenge)
            return;

        if (!Played.IsLoaded)
            SetupLevelLoading();
        ShowGameplayDialogs(isFromHome: !suppressDailyCheckInAutoPopup);
    }

    /// <summary>Takes the player home. A player who would lose a paid puzzle is asked first.</summary>
    public void OnBackToHome()
    {
        // Otherwise the pending win of the puzzle would count for the regular level.
        if (IsGameComplete && !Played.IsProgress)
            return;
        if (!Is2026)
        {
            Log.Warning("[MainController] OnBackToHome called but the classic interface has no home screen");
            return;
        }
        if (IsOnHomeScreen)
        {
            Log.Warning("[MainController] OnBackToHome called but already on home screen");
            return;
        }
        Log.Info("[MainController] Returning to home screen from gameplay");
        if (Played.LeaveWarning is { } warning)
            AskBeforeLeaving(warning);
        else
            DoBackToHome();
    }

    void AskBeforeLeaving(string warning)
    {
        Log.Info("[MainController] Showing paid past puzzle quit warning");
        DialogController.Instance.ShowOkDialog2026(
            "Paused",
            warning,
            DoBackToHome,
            () => Log.Info("[MainController] User chose to resume paid past puzzle"),
            DialogShow.REPLACE_CURRENT,
            isOkCostly: true);
    }

    void DoBackToHome()
    {
        if (!Played.IsProgress)
            Sound.Play(Sound.Others.MenuExit);
        TakeBack();
        if (!IsTakenBack())
            ShowHome(true);
    }

    static bool IsTakenBack() => Feature.All.Any(feature => feature.TakePlayerBack());

    void ShowHome(bool isHome, bool isFirst = false)
    {
        (IsOnHomeScreen, isHomeSettled) = (isHome, !isHome);
        ToastController.Leave();
        GameAdManager.Instance.HideBanner(isHome);
        if (isHome)
            ScreenManager2026.Instance.ShowHomeScreen();
        else
            ScreenManager2026.Instance.ShowGameplay();
        if (Canvas.Look == GameLook.New)
            Music.Play(isHome ? Music.Type.Home : Music.Type.BG);
        if (isHome)
            home ??= HomeScreen2026.Build(Node).Add(new FadeGroup { Alpha = isFirst ? 1 : 0 });
        if (home is null)
            return;
        home.BlocksTouches = isHome;
        var (next, last) = isHome ? (home.Node, Canvas.Node) : (Canvas.Node, home.Node);
        next.Show();
        home.FadeTo(isHome ? 1 : 0, SecondsToFade).Named("home").Then(last.Hide);
        ticking?.Stop();
        ticking = isHome ? this.Run(Tick()) : null;
    }

    IEnumerator Tick()
    {
        UpdateNotesController.OfferPendingNotes();
        Feature.TellAll(feature => feature.OnEntriesShown());
        while (true)
        {
            Feature.TellAll(feature => feature.OnEntriesTick());
            OnHomeRefreshed.Raise();
            yield return Wait.RealSeconds(1);
            isHomeSettled = true;
        }
    }
}
