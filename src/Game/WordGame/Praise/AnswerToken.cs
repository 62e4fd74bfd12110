using Kestrane.Game.WordGame.Board;

namespace Kestrane.Game.WordGame.Praise;

/// <summary>Flies a token from each found answer to its counter; it is credited when it lands.</summary>
sealed class AnswerToken(Counter counter, Func<CounterFly> template) : Component
{
    const double SecondsToTakeOff = 0.5;

    /// <summary>Whether an answer that is found now counts.</summary>
    public Func<bool> IsDue { get; init; } = () => true;

    protected override void OnCreated() =>
        WordRegion.OnAnswerFound.Add(
            line =>
            {
                if (IsDue())
                    line.Node.After(SecondsToTakeOff, () => Send(line));
            },
            this);

    void Send(LineWord line)
    {
        Sound.Play(Sound.Others.LetterSelectG);
        var token = template();
        token.Node.WorldPosition = line.Node.ToWorld(line.Node.Min + line.Node.Size / 2);
        token.Node.Scale = new(0.75f);
        token.Node.ScaleTo(1, 0.3);
        token.Node.FlyTo(counter.Picture.Node, 0.4, -0.25f).Ease(Ease.InQuad).Then(token.OnMoveComplete);
    }
}
