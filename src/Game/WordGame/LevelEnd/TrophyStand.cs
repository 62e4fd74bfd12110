using System.Collections;
using System.Numerics;

namespace Kestrane.Game.WordGame.LevelEnd;

/// <summary>What was won, between laurels: a trophy, or else a medal or stars. It is not seen until the intro.</summary>
/// <param name="inscription">What stands on the plaque.</param>
/// <param name="medal">The medal's picture; null for none.</param>
/// <param name="stars">One to three for a level that was rated.</param>
sealed class TrophyStand(string inscription, string? medal = null, int stars = 0) : Component
{
    public const float Height = 500;

    const double TrophyScaleInDuration = 0.28;

    Node trophy = null!;
    Node laurels = null!;
    EarnedStars? earned;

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
        yield return earned?.Play();
    }

    /// <summary>For a player who goes on before it has been seen.</summary>
    public void Complete()
    {
        if (trophy.Scale == Vector2.Zero)
            trophy.Scale = laurels.Scale = Vector2.One;
        earned?.Complete();
    }

    protected override void OnCreated()
    {
        laurels = Node.Picture("LevelEnd/Laurels", Middle(up: -6), 820).Node;
        trophy = Node.Part("Award", Middle(), (Height, Height));
        trophy.Scale = laurels.Scale = Vector2.Zero;
        if (medal is null && stars == 0)
        {
            trophy.Picture("LevelEnd/Trophy", Middle(), Height);
            Inscribe(trophy, Middle(up: -160), 176);
            return;
        }
        if (medal is not null)
            trophy.Picture(medal, Middle(up: 40), 400);
        else
            earned = trophy.Part("Stars", Middle(up: 50), (720, 320)).Add(new EarnedStars(stars));
        Inscribe(trophy.Plate(Plates.GoldTile with { Corner = 30 }, Bottom(14), (360, 92)).Node, Fill(16), 328);
    }

    void Inscribe(Node plate, Place place, float width)
    {
        var plaque = plate.Heading(inscription, place, 62, Palette.Umber, width);
        (plaque.Wrap, plaque.MinSize) = (false, 32);
    }
}
