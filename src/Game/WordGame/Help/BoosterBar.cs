using Kestrane.Game.Progression;
using Kestrane.Game.WordGame.Board;

namespace Kestrane.Game.WordGame.Help;

/// <summary>The helpers in a row. The first one draws the eye when the player has not come on for a while.</summary>
public sealed class BoosterBar(WordRegion board) : Component
{
    const double Patience = 10;
    const double SecondsToNextWave = 2.5;

    readonly BoardHelp help = new(board);
    BoosterButton[] buttons = [];
    double nextWave;

    /// <summary>Begins a level that is on the table: what help has shown in it is there again, and a new helper is introduced.</summary>
    public void Begin()
    {
        help.Restore();
        if (Array.Find(buttons, button => BoosterManager.WantsIntroduction(button.Type)) is { } button)
            new GuideWindow(button).OpenInTurn(this);
    }

    protected override void OnCreated()
    {
        Node.Add(help);
        Node.Add(new StackLayout { Spacing = 30, Align = Align.Middle });
        buttons = [.. Enum.GetValues<BoosterType>().Select(type => BoosterButton.Build(Node, type, Middle(), () => help.Use(type)))];
        BoosterManager.OnBoosterUsed.Add(_ => Rest(), this);
        WordRegion.OnAnswerFound.Add(_ => Rest(), this);
    }

    protected override void OnEnabled() => Rest();

    protected override void OnUpdate()
    {
        if (Time.Now < nextWave || !MainController.Instance.IsPlaying)
            return;
        nextWave = Time.Now + SecondsToNextWave;
        buttons[0].Looks.Picture.Node.ShakeRotation(9, 0.7, vibrato: 12, randomness: 0);
    }

    void Rest() => nextWave = Time.Now + Patience;
}
