using Kestrane.Game.WordGame.Board;

namespace Kestrane.Game.WordGame.Praise;

/// <summary>Shows the streak. Each answer sends it a flame, which counts when it lands.</summary>
sealed class StreakBalance(Counter counter, FlyLayer layer) : Component
{
    const double SecondsToTakeOff = 0.5;

    protected override void OnCreated()
    {
        StreakController.OnStreakChanged.Add(streak => counter.CountTo(streak, 0.2), this);
        WordRegion.OnAnswerFound.Add(Send, this);
        WordRegion.OnWrongWord.Add(_ => End(), this);
    }

    static void End()
    {
        if (StreakController.GetBalance() > 0)
            MainController.Instance.Canvas.Shake();
        StreakController.ResetStreak();
    }

    void Send(LineWord line) =>
        this.Schedule(SecondsToTakeOff, () =>
        {
            Sounds.Play("Letter7");
            layer.Send("Icons/Fire", line.Node, counter.Picture.Node, () => StreakController.CreditStreak(1));
        });
}
