namespace Kestrane.Game.WordGame.Home;

/// <summary>The two screens of the 2026 interface.</summary>
public enum ScreenState
{
    Home,
    Gameplay,
}
