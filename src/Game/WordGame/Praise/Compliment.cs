using Kestrane.Game.Core.Classic;
using Kestrane.Game.WordGame.Board;

namespace Kestrane.Game.WordGame.Praise;

/// <summary>Plays a note for each answer. Answers in quick succession (a combo) bring praise and rising notes.</summary>
/// <param name="screenEdgeEffect">The shimmer at the screen's edges during a combo.</param>
public sealed class Compliment(Image screenEdgeEffect) : StrictSingleton<Compliment>
{
    const string KEY_COMPLIMENT_INDEX = "keyComplimentIndex";
    const int LongWord = 6;
    const double SecondsToLand = 0.9;
    const double SecondsToPraise = 0.3; // The traced word fades from the same place first.

    static readonly TimeSpan comboWindow = TimeSpan.FromSeconds(5);

    static readonly (string Text, Skin Skin)[] praises =
    [
        ("Sweet!", Skin.Red), ("Super!", Skin.Blue), ("Good job!", Skin.Green), ("Great!", Skin.Violet),
        ("Well done!", Skin.Blue), ("Excellent!", Skin.Green), ("Awesome!", Skin.Red),
    ];

    DateTime lastAnswer;
    int soundIndex;
    Node? ribbon;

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

    /// <summary>Reacts to an answer that was found just now.</summary>
    public void Show()
    {
        var now = GameTime.UtcNow;
        var isCombo = now - lastAnswer < comboWindow;
        lastAnswer = now;
        if (!isCombo)
            Sound.Play(Sound.Others.CorrectWordA);
        else if (IsAvailable2Show())
            ShowNext();
    }

    /// <summary>Shows one praise, unless another is still showing.</summary>
    public void Show(Type type)
    {
        if (!IsAvailable2Show())
            return;
        var (text, skin) = praises[(int)type];
        ribbon = Node.Ribbon(skin, text, Middle(), Node.Width, Node.Height).Node.Parent!;
        ribbon.Scale = new(0);
        ribbon.Sequence()
            .Pause(SecondsToPraise)
            .Append(ribbon.ScaleTo(1, 0.35).Ease(Ease.OutBack))
            .Join(ribbon.TurnTo(-10, 0.35).Ease(Ease.OutBack).From())
            .Pause(0.5)
            .Append(ribbon.ScaleTo(0, 0.25).Ease(Ease.InBack))
            .Then(ribbon.Destroy);
        Node.After(SecondsToPraise, () =>
        {
            if (ribbon.Get<FadeGroup>() is null)
                Node.Sparks(22, 420);
        });
    }

    public void ShowRandom() => Show(CUtils.GetRandom(Enum.GetValues<Type>()));

    public bool IsAvailable2Show() => !ribbon.IsAlive();

    /// <summary>Makes sure that the first answer of a level is no combo.</summary>
    public void NewLevel() => lastAnswer = default;

    protected override void OnCreated()
    {
        AutoFlagDDOL = false;
        base.OnCreated();
        WordRegion.OnAnswerFound.Add(Answer, this);
    }

    // The next traced word takes the same place, and the praise gives way to it.
    protected override void OnUpdate()
    {
        if (Pointer.WentDown && ribbon.IsAlive())
            ribbon.GetOrAdd<FadeGroup>().FadeTo(0, 0.2);
    }

    void Answer(LineWord line)
    {
        Show();
        if (line.IsHeader || line.CellCount >= LongWord)
            this.Schedule(SecondsToLand, () => Celebrate(line));
    }

    static void Celebrate(LineWord line)
    {
        line.Wave();
        line.Node.Glitter();
        line.Node.Sparks(18, line.Node.Width / 2);
        Sound.Play("Sparkle", 0.7f);
    }

    void ShowNext()
    {
        if (GameLook.Current == GameLook.New)
            screenEdgeEffect.FadeTo(1, 0.4).Named("glow").Then(OnAnimationEnd);
        var index = QVPrefs.GetInt(KEY_COMPLIMENT_INDEX) % praises.Length;
        QVPrefs.SetInt(KEY_COMPLIMENT_INDEX, (index + 1) % praises.Length);
        Show((Type)index);
        soundIndex++;
        Sound.Play((Sound.Others)Math.Min((int)Sound.Others.CorrectWordA + soundIndex, (int)Sound.Others.CorrectWord_I));
    }

    void OnAnimationEnd() => screenEdgeEffect.FadeTo(0, 1.4).Delay(3.2).Named("glow");
}
