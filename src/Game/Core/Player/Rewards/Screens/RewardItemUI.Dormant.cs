using System.Numerics;

namespace Kestrane.Game.Core.Player.Rewards.Screens;

/// <content>Movements and changes that no screen of the game asks for.</content>
public sealed partial class RewardItemUI
{
    public void PlayCelebration() => Node.PunchScale(0.2f * restScale, 0.3, vibrato: 5);

    /// <summary>Flies away and is gone.</summary>
    public void FlyToPosition(Vector2 target, double seconds, Action? onComplete = null)
    {
        Node.ScaleTo(restScale / 2, seconds);
        Node.MoveTo(target, seconds).Ease(Ease.InQuad).Then(() =>
        {
            onComplete?.Invoke();
            Node.Destroy();
        });
    }

    public void Hide(double seconds) => Node.ScaleTo(0, seconds).Ease(Ease.InBack);

    public void SetAmount(string text) => amount.Text = text;
}
