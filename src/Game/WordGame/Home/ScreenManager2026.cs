namespace Kestrane.Game.WordGame.Home;

/// <summary>Holds whether the home screen or the game screen is shown, and announces changes.</summary>
public sealed class ScreenManager2026 : Singleton<ScreenManager2026>
{
    public ScreenState CurrentState { get; private set; }

    public Listeners<ScreenState> OnScreenChanged { get; } = new();

    public bool IsOnHomeScreen => CurrentState == ScreenState.Home;

    public bool IsOnGameplayScreen => CurrentState == ScreenState.Gameplay;

    public void ShowHomeScreen() => Show(ScreenState.Home);

    public void ShowGameplay() => Show(ScreenState.Gameplay);

    /// <summary>Changes only the state; the back key itself goes through <see cref="MainController.OnBackToHome"/>.</summary>
    public bool OnBackButtonPressed()
    {
        var goesHome = IsOnGameplayScreen;
        if (goesHome)
            ShowHomeScreen();
        return goesHome;
    }

    void Show(ScreenState state)
    {
        if (CurrentState == state)
        {
            Log.Info($"[ScreenManager2026] Already on {$"{state}".ToLowerInvariant()} screen, ignoring");
            return;
        }

        CurrentState = state;
        Log.Info($"[ScreenManager2026] Transitioning to {state} screen");
        OnScreenChanged.Raise(state);
    }
}
