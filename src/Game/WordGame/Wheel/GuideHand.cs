using System.Collections;
using System.Numerics;

namespace Kestrane.Game.WordGame.Wheel;

/// <summary>Shows how a word is traced, until the player touches the screen.</summary>
sealed class GuideHand(List<Vector2> letterPositions) : Component
{
    protected override void OnCreated() => LineDrawer.KillFtue.Add(KillFtue, this);

    // Restarts when the player returns from another screen.
    protected override void OnEnabled() => this.Run(FTueHandStart());

    void KillFtue() => Node.Destroy();

    IEnumerator FTueHandStart()
    {
        for (var ftueIndex = 0; ; ftueIndex = (ftueIndex + 1) % (letterPositions.Count - 1))
        {
            if (Time.IsUnattended)
                yield return Wait.Until(() => !Time.IsUnattended);
            Node.Position = letterPositions[ftueIndex];
            yield return Node.MoveTo(letterPositions[ftueIndex + 1], 2).Ease(Ease.InOutSine);
            yield return Wait.Seconds(0.2);
        }
    }
}
