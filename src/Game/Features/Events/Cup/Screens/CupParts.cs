using Kestrane.Game.Core.Ads.Placement;
using Kestrane.Game.Core.Bundles;
using Kestrane.Game.Core.LiveEvents.Screens;
using Kestrane.Game.Features.Events.Cup.Host;

namespace Kestrane.Game.Features.Events.Cup.Screens;

/// <summary>What the screens of the cup share.</summary>
static class CupParts
{
    public static EventTheme Theme => EventTheme.Cup;

    /// <summary>A picture of the cup's bundle; one that is missing leaves its place empty.</summary>
    public static Image CupPicture(this Node parent, string name, Place place, float size) =>
        parent.Icon(AssetManager.Instance.LoadSprite(KestraneCupMode.SharedAssetBundleName, name), place, size);

    /// <summary>A card of the cup, which keeps the banner ad away.</summary>
    public static Node CupCard(this QVWindow window, string title, (float Width, float Height) size)
    {
        window.Node.Add<HideBannerWhenEnable>();
        window.ReleasesCupPictures();
        return window.EventCard(Theme, title, size);
    }

    public static void ReleasesCupPictures(this QVWindow window) =>
        window.OnClosed.Add(static () =>
        {
            if (!QVModal.ModalOpen && AssetManager.Available)
                AssetManager.Instance.ReleasePictures(KestraneCupMode.SharedAssetBundleName);
        });

    /// <summary>The three steps of a cup, and a button below them.</summary>
    public static void HowTo(this QVWindow window, string button, Action confirm)
    {
        var card = window.CupCard("How to play", (940, 1240));
        Step(0, "htp1_1", "Win levels: every word scores a point!");
        Step(1, "htp2_1", "Climb above your rivals before time runs out!");
        Step(2, "img_htp3_1", "The best places win card packs!");
        card.Button(Skin.Green, button, Bottom(50), confirm, 520, 160);

        void Step(int number, string picture, string text)
        {
            var row = card.Framed(Theme.DarkPanel, Middle(up: 370 - number * 296), (840, 270)).Node;
            var isLeft = number % 2 == 0;
            row.CupPicture(picture, isLeft ? Left(20) : Right(20), 320);
            row.Text(text, at => at.Fill(isLeft ? 360 : 36, 16, isLeft ? 36 : 360, 16), 46, Palette.White, lines: 3).MinSize = 34;
            row.PopIn(0.1 + number * 0.1);
        }
    }
}
