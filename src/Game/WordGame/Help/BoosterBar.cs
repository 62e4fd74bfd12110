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

    /// <summary>Shows again what help has shown in the level on the table.</summary>
    public void Restore() => help.Restore();

    /// <summary>Shows the player a helper that they do not know yet, one at a time.</summary>
    public void IntroduceNew()
    {
        if (Array.Find(buttons, button => BoosterManager.WantsIntroduction(button.Type)) is { } button)
            Introduce(button.Type);
    }

    /// <summary>Shows the player what a helper does, unless it is not there.</summary>
    public bool Introduce(BoosterType type)
    {
        var button = buttons[(int)type];
        if (button.IsRunning)
            new GuideWindow(button).OpenInTurn(this);
        return button.IsRunning;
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
        if (Time.Now < nextWave || !buttons[0].IsRunning || !MainController.Instance.IsPlaying)
            return;
        nextWave = Time.Now + SecondsToNextWave;
        buttons[0].Looks.Picture.Node.ShakeRotation(9, 0.7, vibrato: 12, randomness: 0);
    }

    void Rest() => nextWave = Time.Now + Patience;
}
