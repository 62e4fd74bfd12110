using System.Collections;
using System.Numerics;

namespace Kestrane.Game.WordGame.LevelEnd;

/// <summary>The trophy between its laurels. It is not seen until <see cref="PlayTrophyIntro"/>.</summary>
/// <param name="inscription">What stands on its plaque.</param>
sealed class TrophyStand(string inscription) : Component
{
    public const float Height = 500;

    const double TrophyScaleInDuration = 0.28;

    Node trophy = null!;
    Node laurels = null!;

    public IEnumerator PlayTrophyIntro()
    {
        Sound.Play("Whoosh", 0.6f);
        laurels.GrowIn(0.12);
        yield return trophy.ScaleTo(1, TrophyScaleInDuration).Ease(Ease.OutCubic);
        Sound.Play("Sparkle", 0.7f);
        trophy.Burst(Skin.Gold.Top, 760);
        trophy.PunchScale(0.1f, 0.4, elasticity: 0.5f);
        trophy.Glitter();
        trophy.Hover(10);
    }

    protected override void OnCreated()
    {
        laurels = Node.Picture("LevelEnd/Laurels", Middle(up: -6), 820).Node;
        trophy = Node.Picture("LevelEnd/Trophy", Middle(), Height).Node;
        var plaque = trophy.Heading(inscription, Middle(up: -160), 62, Palette.Umber, width: 176);
        (plaque.IsVerbatim, plaque.Wrap, plaque.MinSize) = (true, false, 36);
        trophy.Scale = laurels.Scale = Vector2.Zero;
    }
}
