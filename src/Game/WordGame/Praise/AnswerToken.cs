using Kestrane.Game.WordGame.Board;

namespace Kestrane.Game.WordGame.Praise;

/// <summary>Sends something from each answer that is found to its counter. What it is worth counts when it lands.</summary>
sealed class AnswerToken(FlyLayer layer, Counter counter, string picture, Action landed) : Component
{
    const double SecondsToTakeOff = 0.5;

    protected override void OnCreated() =>
        WordRegion.OnAnswerFound.Add(line => layer.Node.After(SecondsToTakeOff, () => Send(line)), this);

    void Send(LineWord line)
    {
        Sound.Play(Sound.Others.LetterSelectG);
        layer.Send(picture, line.Node, counter.Picture.Node, landed);
    }
}
