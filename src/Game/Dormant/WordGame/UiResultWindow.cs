namespace Kestrane.Game.Dormant.WordGame;

/// <summary>
/// The end of a scored game, with a side for winning and one for losing. Word levels are never lost. The game uses
/// <c>LevelEndDialog</c>.
/// </summary>
sealed class UiResultWindow(UiWinWindow winCanvas, Node loseCanvas) : Component
{
    public void Show(int currentScore, int bestScore)
    {
        Node.Show();
        loseCanvas.Hide();
        winCanvas.Show(currentScore, bestScore);
    }
}
