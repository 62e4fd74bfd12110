/*
 * Plays the kit's effects and motions on demand, and draws two full screens for comparing frames
 * with and without movement. The first two pages hand their named actions to AddChoices, which
 * lays them out as buttons. Celebrations plays on one lasting gift, while SmallMotions makes a new
 * gift for each press. Busy combines particles with tiles moved by Circling; Still has only a
 * title over its landscape.
 */
using System.Numerics;

namespace Kestrane.Game.App.Gallery;

/// <summary>What moves and celebrates, and two pages to measure frames with.</summary>
static class EffectPages
{
    [GalleryPage("Effects")]
    static void Celebrations(Node page)
    {
        var coins = page.Counter("Icons/Coin", Top(0), 480);
        page.Shine(Top(480));
        var gift = page.Picture("Icons/Gift", Top(300), 360).Node;
        AddChoices(
            page,
            ("Confetti", page.Confetti),
            ("Glitter", gift.Glitter),
            ("Sparks", () => gift.Sparks(24, 420)),
            ("Burst", () => gift.Burst(Skin.Gold.Top, 900)),
            ("Ripple", () => gift.Ripple(600, Skin.Gold.Top)),
            ("Fountain", () => gift.Fountain(coins.Picture.Picture!)),
            ("Splinters", () => gift.Splinters(Skin.Red.Top, Skin.Gold.Top)),
            ("Dust", () => gift.Dust(Palette.White)),
            ("Coins", () => gift.FlyTo(coins, coins.Value + 120)));
    }

    [GalleryPage("Motions")]
    static void SmallMotions(Node page)
    {
        var stand = page.Part("Stand", Top(200), (360, 360));
        AddChoices(
            page,
            ("Pop in", () => NewGift().PopIn()),
            ("Grow in", () => NewGift().GrowIn()),
            ("Bump", () => NewGift().Bump()),
            ("Pulse", () => NewGift().Pulse()),
            ("Hover", () => NewGift().Hover()),
            ("Sway", () => NewGift().Sway(6, 0.9)),
            ("Wiggle", () => NewGift().Wiggle()),
            ("Shake", () => NewGift().ShakePosition(new(24, 8), 0.5, 20)));
        NewGift();

        Node NewGift()
        {
            // Each motion gets a fresh node, so a scale, an angle or a running motion left by the
            // last choice cannot carry over.
            stand.DestroyChildren();
            return stand.Picture("Icons/Gift", Middle(), 360).Node;
        }
    }

    [GalleryPage("Frames: busy", IsScreen = true)]
    static void Busy(Node page)
    {
        page.Landscape();
        for (var i = 0; i < 60; i++)
        {
            // Six tiles to a row: tile 8 is in row 1 and column 2, so its top is 235 + 140 = 375
            // and its right is 320 - 400 = -80.
            var tile = page.Plate(Plates.Tile, Top(235 + i / 6 * 140, right: i % 6 * 160 - 400), (130, 130)).Node;
            if (i < 12)
                tile.Add<Circling>();
        }
        page.Part("Rain", at => at.Fill(top: -60, bottom: 1980)).Add(new Particles(Effects.ConfettiRain));
    }

    [GalleryPage("Frames: still", IsScreen = true)]
    static void Still(Node page)
    {
        page.Landscape(2);
        page.Title("Nothing moves", Middle());
    }

    static void AddChoices(Node page, params (string Name, Action Play)[] choices)
    {
        // Three buttons to a row, 180 apart: choice 4 is in row 1, so its top is 1040, and in
        // column 1.
        foreach (var (place, (name, play)) in choices.Index())
            page.Button(Skin.Violet, name, Top(860 + 180 * (place / 3), FromMiddle(place % 3, 3) * 340), play, 320, 150);
    }

    /// <summary>Moves its tile in a circle.</summary>
    sealed class Circling : Component
    {
        Vector2 middle;

        protected override void OnCreated() => middle = Node.Position;

        protected override void OnUpdate()
        {
            // The resting X serves as phase, so columns circle out of step. Positions are computed
            // from the stored middle, not from the last frame, so errors cannot add up.
            var (sin, cos) = Math.SinCos(Time.Now * 3 + middle.X);
            Node.Position = middle + new Vector2((float)cos, (float)sin) * 60;
        }
    }
}
