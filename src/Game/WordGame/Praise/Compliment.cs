using Kestrane.Game.Core.Manager;
using Kestrane.Game.Core.Progress;
using Kestrane.Game.WordGame.Board;

namespace Kestrane.Game.WordGame.Praise;

/// <summary>Answers found words with a note. Who finds them in quick succession is praised, and hears the notes climb.</summary>
/// <param name="screenEdgeEffect">The light around a player who is praised.</param>
public sealed class Compliment(Image screenEdgeEffect) : StrictSingleton<Compliment>
{
    const string KEY_COMPLIMENT_INDEX = "keyComplimentIndex";
    const int LongWord = 6;
    const double SecondsToLand = 0.9;

    static readonly TimeSpan quick = TimeSpan.FromSeconds(5);
    static readonly string[] texts = ["Sweet!", "Super!", "Good job!", "Great!", "Well done!", "Excellent!", "Awesome!"];

    DateTime lastAnswer;
    int soundIndex;
    Label praise = null!;

    public enum Type
    {
        Threehit,
        Fourhit,
        GoodJob,
        Great,
        Welldone,
        Excellent,
        Awesome,
    }

    /// <summary>Answers a word that was found now.</summary>
    public void Show()
    {
        var now = QVGameManager.GetUtcNow();
        var isCombo = now - lastAnswer < quick;
        lastAnswer = now;
        if (!isCombo)
            Sound.Play(Sound.Others.CorrectWordA);
        else if (IsAvailable2Show())
            ShowNext();
    }

    /// <summary>Praises with given words, unless that is being done.</summary>
    public void Show(Type type)
    {
        if (!IsAvailable2Show())
            return;
        praise.Text = texts[(int)type];
        praise.Node.Show();
        praise.Node.Glitter();
        praise.Node.Scale = new(0.3f);
        praise.Node.ScaleTo(1, 0.35).Ease(Ease.OutBack)
            .Then(() => praise.Node.ScaleTo(0, 0.25).Delay(0.8).Ease(Ease.InBack).Then(praise.Node.Hide));
    }

    public void ShowRandom() => Show(CUtils.GetRandom(Enum.GetValues<Type>()));

    public bool IsAvailable2Show() => !praise.Node.ActiveSelf;

    /// <summary>Lets the first answer of a level be no quick one.</summary>
    public void NewLevel() => lastAnswer = default;

    protected override void OnCreated()
    {
        AutoFlagDDOL = false;
        base.OnCreated();
        praise = Node.Title("", Fill(), 104, Skin.Gold.Lip);
        praise.Node.Hide();
        WordRegion.OnAnswerFound.Add(Answer, this);
    }

    void Answer(LineWord line)
    {
        Show();
        if (line.CellCount >= LongWord)
            this.Schedule(SecondsToLand, () => Celebrate(line));
    }

    static void Celebrate(LineWord line)
    {
        line.Node.Glitter();
        Sound.Play("Sparkle", 0.7f);
    }

    void ShowNext()
    {
        if (GameLook.Current == GameLook.New)
            screenEdgeEffect.FadeTo(1, 0.4).Named("glow").Then(OnAnimationEnd);
        var index = QVPrefs.GetInt(KEY_COMPLIMENT_INDEX) % texts.Length;
        QVPrefs.SetInt(KEY_COMPLIMENT_INDEX, (index + 1) % texts.Length);
        Show((Type)index);
        soundIndex++;
        Sound.Play((Sound.Others)Math.Min((int)Sound.Others.CorrectWordA + soundIndex, (int)Sound.Others.CorrectWord_I));
    }

    void OnAnimationEnd() => screenEdgeEffect.FadeTo(0, 1.4).Delay(0.6).Named("glow");
}
