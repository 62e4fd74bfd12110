namespace Kestrane.Game.WordGame.Template;

/// <summary>The end of a scored game, with a side for winning and one for losing. Word levels are never lost.</summary>
sealed class UiResultWindow(UiWinWindow winCanvas, Node loseCanvas) : Component
{
    public void Show(int currentScore, int bestScore)
    {
        Node.Show();
        loseCanvas.Hide();
        winCanvas.Show(currentScore, bestScore);
    }
}
