using System.Collections;

namespace Kestrane.Game.WordGame.Wheel;

/// <summary>Shows how a word is traced, until the player touches the screen.</summary>
sealed class GuideHand(Pan pan) : Component
{
    protected override void OnEnabled() => this.Run(Glide());

    protected override void OnUpdate()
    {
        if (Pointer.IsDown && MainController.Instance.IsPlaying)
            Node.Destroy();
    }

    IEnumerator Glide()
    {
        for (var place = 1; ; place = place % (pan.PanWord.Length - 1) + 1)
        {
            Node.Position = pan.PointOf(place - 1);
            yield return Node.MoveTo(pan.PointOf(place), 2).Ease(Ease.InOutSine);
            yield return Wait.Seconds(0.2);
        }
    }
}
