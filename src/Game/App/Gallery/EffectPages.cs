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
        Add("Confetti", 0, () => page.Confetti());
        Add("Glitter", 1, () => gift.Glitter());
        Add("Coins", 2, () => gift.FlyTo(coins, coins.Value + 120));
        Add("Pop in", 3, () => gift.PopIn());
        Add("Pulse", 4, () => gift.Pulse());
        Add("Shake", 5, () => gift.ShakePosition(new(24, 8), 0.5, 20));

        void Add(string name, int place, Action play) =>
            page.Button(Skin.Violet, name, Top(860 + 180 * (place / 2), right: place % 2 * 480 - 240), () =>
            {
                gift.CompleteTweens();
                gift.Scale = Vector2.One;
                play();
            }, 440, 150);
    }

    [GalleryPage("Frames: busy", IsScreen = true)]
    static void Busy(Node page)
    {
        page.Landscape();
        for (var i = 0; i < 60; i++)
        {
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

    /// <summary>Moves its tile in a circle.</summary>
    sealed class Circling : Component
    {
        Vector2 middle;

        protected override void OnCreated() => middle = Node.Position;

        protected override void OnUpdate()
        {
            var (sin, cos) = Math.SinCos(Time.Now * 3 + middle.X);
            Node.Position = middle + new Vector2((float)cos, (float)sin) * 60;
        }
    }
}
