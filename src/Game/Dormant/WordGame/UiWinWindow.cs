using Kestrane.Game.Core.Commerce.Ads;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Dormant.WordGame;

/// <summary>
/// Shows a score beside the best one, and then asks for a rating or shows an ad. The game uses <c>LevelEndDialog</c>.
/// </summary>
sealed class UiWinWindow(Action playAgain) : Component
{
    const int ShortestTime = 2;

    Label scoreText = null!;
    Label bestScoreText = null!;
    Node newBestTime = null!;

    /// <summary>Minutes and seconds, "01:01s"; the fallback for a time too short to be real.</summary>
    public static string GetTimeString(int seconds, string fallback) =>
        seconds < ShortestTime ? fallback : $"{seconds / 60:00}:{seconds % 60:00}s";

    public void Show(int currentScore, int bestScore)
    {
        var isBest = currentScore >= bestScore;
        Node.Show();
        (scoreText.Text, bestScoreText.Text, newBestTime.ActiveSelf) = ($"{currentScore}", $"{bestScore}", isBest);
        if (!QVGameManager.Available)
            return;

        if (isBest && QVGameManager.Instance.RateChecker.Check(Prefs.UnlockedLevel))
            QVGameManager.Instance.ShowRatePopup();
        else
            GameAdManager.Instance.ShowLoadedInterstitials();
    }

    public void CloseWindow() => Node.Hide();

    protected override void OnCreated()
    {
        var card = Node.Card("Well Done!", (800, 720));
        scoreText = card.Heading("", Top(130), 140);
        card.Picture("Icons/Trophy", Top(340, right: -130), 90);
        bestScoreText = card.Text("", Top(345, right: 70), 64, width: 260);
        newBestTime = card.Picture("Icons/Crown", TopLeft(70, 150), 130).Node;
        card.Button(Skin.Gold, "Play", Bottom(50), playAgain);
        card.CloseButton(TopRight(-24, -24), CloseWindow);
    }
}
