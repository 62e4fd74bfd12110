using Kestrane.Game.WordGame.Board;

namespace Kestrane.Game.WordGame.Praise;

/// <summary>Shows the streak, tells what it is when it is touched, and ends it at a wrong word.</summary>
sealed class StreakBalance(Counter counter) : Component
{
    protected override void OnCreated()
    {
        Buttons.Pressable(Node, Node, static () => ToastController.Send("Words that you found without a mistake", 2));
        StreakController.OnStreakChanged.Add(streak => counter.CountTo(streak, 0.2), this);
        WordRegion.OnWrongWord.Add(_ => End(), this);
    }

    static void End()
    {
        if (StreakController.GetBalance() > 0)
            MainController.Instance.Canvas.Shake();
        StreakController.ResetStreak();
    }
}
