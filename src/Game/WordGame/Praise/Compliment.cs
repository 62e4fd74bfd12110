using Kestrane.Game.Foundation;
using Kestrane.Game.Startup;
using Kestrane.Game.WordGame.Board;

namespace Kestrane.Game.WordGame.Praise;

/// <summary>Answers every found word with a note. Who finds them in quick succession is praised, and hears the notes climb.</summary>
sealed class Compliment(Node board) : Component
{
    const string NextKey = "keyComplimentIndex";
    const int LongWord = 6;
    const double SecondsToLand = 0.9;

    static readonly TimeSpan quick = TimeSpan.FromSeconds(5);
    static readonly string[] praises = ["Sweet!", "Super!", "Good job!", "Great!", "Well done!", "Excellent!", "Awesome!"];

    DateTime lastAnswer;
    int combos;
    Image glow = null!;
    Label praise = null!;

    protected override void OnCreated()
    {
        glow = Node.Part("Glow", Fill()).Add(new Image { Painting = new EdgeGlow(), CatchesTouches = false });
        glow.Color = Palette.White.Fade(0);
        praise = board.Title("", Bottom(), 150, Skin.Gold.Lip);
        praise.Node.Hide();
        WordRegion.OnAnswerFound.Add(Show, this);
    }

    void Show(LineWord line)
    {
        if (line.CellCount >= LongWord)
            this.Schedule(SecondsToLand, () => Celebrate(line));
        var now = QVGameManager.GetUtcNow();
        var isCombo = now - lastAnswer < quick;
        lastAnswer = now;
        if (!isCombo)
            Sound.Play(Sound.Others.CorrectWordA);
        else if (!praise.Node.ActiveSelf)
            Praise();
    }

    static void Celebrate(LineWord line)
    {
        line.Node.Glitter();
        Sound.Play("Sparkle", 0.7f);
    }

    void Praise()
    {
        combos++;
        Sound.Play((Sound.Others)Math.Min((int)Sound.Others.CorrectWordA + combos, (int)Sound.Others.CorrectWord_I));
        glow.FadeTo(1, 0.3).Named("glow").Then(() => glow.FadeTo(0, 0.8).Delay(quick.TotalSeconds).Named("glow"));

        var next = QVPrefs.GetInt(NextKey);
        QVPrefs.SetInt(NextKey, (next + 1) % praises.Length);
        praise.Text = praises[next % praises.Length];
        praise.Node.Show();
        praise.Node.Glitter();
        praise.Node.Scale = new(0.3f);
        praise.Node.ScaleTo(1, 0.35).Ease(Ease.OutBack)
            .Then(() => praise.Node.ScaleTo(0, 0.25).Delay(0.8).Ease(Ease.InBack).Then(praise.Node.Hide));
    }
}
