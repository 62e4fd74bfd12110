/*
 * Compares the eases side by side, and plays punches, shakes and flights on a coin. On the first
 * page Track adds a tile that runs to and fro with its ease. On the second, Choice adds a button
 * that starts a tween, and the choices share one coin.
 */
namespace Kestrane.Game.App.Gallery;

/// <summary>The ways in which things move.</summary>
static class MotionPages
{
    [GalleryPage("Eases")]
    static void Eases(Node page)
    {
        // Track reads this and moves it on by 170, so the order of the calls is the order down the
        // page: 40, 210, and so on to 1230 for the eighth.
        var top = 40f;
        Track("Linear", Ease.Linear);
        Track("OutQuad", Ease.OutQuad);
        Track("InOutQuad", Ease.InOutQuad);
        Track("OutCubic", Ease.OutCubic);
        Track("InOutSine", Ease.InOutSine);
        Track("InBack", Ease.InBack);
        Track("OutBack", Ease.OutBack);
        Track("OutElastic", Ease.OutElastic);

        void Track(string name, Ease ease)
        {
            page.Text(name, Top(top + 24, right: -350), 44, Palette.White, width: 260);
            var tile = page.Tile(name[..1], Top(top, right: -90), gold: ease == Ease.OutQuad).Node;
            // The pause is part of the sequence, after the move, so the tile rests at the far end
            // before it turns back.
            tile.Sequence().Append(tile.MoveBy(new(480, 0), 1).Ease(ease)).Pause(0.5).Yoyo();
            top += 170;
        }
    }

    [GalleryPage("Swings and flights")]
    static void Swings(Node page)
    {
        var coin = page.Picture("Icons/Coin", Top(60), 240).Node;
        Choice("Punch scale", 0, () => coin.PunchScale(0.3f, 0.5));
        Choice("Single punch", 1, () => coin.PunchScale(0.3f, 0.3, vibrato: 1, elasticity: 0.5f));
        Choice("Punch position", 2, () => coin.PunchPosition(new(0, 80), 0.6));
        Choice("Punch rotation", 3, () => coin.PunchRotation(30, 0.6));
        Choice("Shake position", 4, () => coin.ShakePosition(new(30), 0.5, vibrato: 20));
        Choice("Shake rotation", 5, () => coin.ShakeRotation(15, 0.5, vibrato: 20));
        Choice("Fly in an arc", 6, Fly);
        // Scaling X through 0 to -1 mirrors the coin, and the second half brings it back to 1.
        Choice("Flip", 7, () => coin.Sequence().Append(coin.ScaleXTo(-1, 0.25)).Append(coin.ScaleXTo(1, 0.25)));

        void Choice(string name, int place, Func<Tween> play) =>
            page.Button(Skin.Violet, name, Top(480 + place / 2 * 200, right: place % 2 * 480 - 240), () => play(), 440);

        Tween Fly()
        {
            // Each press makes its own coin, so flights may overlap. It is destroyed on arrival,
            // and the resting coin then answers with a punch.
            var flying = page.Picture("Icons/Coin", Bottom(60, right: -360), 120).Node;
            return flying.FlyTo(coin, 0.6, -0.2f).Ease(Ease.InOutQuad).Then(() =>
            {
                flying.Destroy();
                coin.PunchScale(0.15f, 0.2).Named("caught");
            });
        }
    }
}
