namespace Kestrane.Game.Features.Story.Rooms.Screens;

/// <summary>Greets a player who comes back from a won level.</summary>
sealed class ConfettiManager : Component
{
    const double PlayWinDelay = 0.5;

    Node? winEffect;

    public void PlayWinEffect()
    {
        HideWinEffect();
        winEffect = Node.Part("WinEffect", Fill());
        winEffect.After(PlayWinDelay, winEffect.Confetti).Unscaled().Then(static () => Sound.Play("Complete"));
    }

    public void HideWinEffect() => winEffect?.Destroy();
}
