/*
 * Shows the tool buttons, the praise and the word preview of a level without a level running. Each
 * page keeps its small state in local variables that its button actions capture, such as the count
 * in Tools. No page depends on another.
 */
using Kestrane.Game.WordGame.Praise;
using Kestrane.Game.WordGame.Wheel;

namespace Kestrane.Game.App.Gallery;

/// <summary>What players meet while they play a level.</summary>
static class LevelPages
{
    [GalleryPage("Tools")]
    static void Tools(Node page)
    {
        var count = 2;
        // Use reads this variable and is handed over while the button is still being made, so it
        // needs a value beforehand.
        ToolButton hint = null!;
        hint = page.ToolButton("Icons/Bulb", Top(120, right: -300), Use);
        hint.ShowCount(count);
        page.ToolButton("Icons/Wand", Top(120), () => { }).ShowPrice(720);
        var free = page.ToolButton("Icons/Rocket", Top(120, right: 300), () => { });
        free.ShowPrice(0);
        free.Button.Interactable = false;
        var hand = page.Hand(190);
        hand.Position = new(0, -60);
        hand.MoveTo(new(300, -60), 1).Ease(Ease.InOutSine).Yoyo();

        void Use()
        {
            // Adding 2 modulo 3 counts down and wraps: 2, 1, 0, then 2 again. At 0 the button
            // shows its price instead of a count.
            count = (count + 2) % 3;
            if (count > 0)
                hint.ShowCount(count);
            else
                hint.ShowPrice(480);
        }
    }

    [GalleryPage("Praise")]
    static void Praise(Node page)
    {
        var glow = page.Part("Glow", at => at.Fill(top: -180, bottom: -180))
            .Decorate(new EdgeGlow());
        var praise = page.Part("Praise", Top(60), (1000, 190)).Add(new Compliment(glow));
        foreach (var type in Enum.GetValues<Compliment.Type>())
        {
            var place = (int)type;
            // Two buttons to a row: place 3 is in row 1 and column 1, so its top is 560 and its
            // right 240.
            page.Button(Skin.Violet, SoundPages.InWords($"{type}"), Top(340 + place / 2 * 220, right: place % 2 * 480 - 240),
                () => praise.Show(type), 440);
        }
        // Alpha runs to 255 while FadeTo takes a share of 1, so a full glow fades to 0 and an
        // absent one to 1.
        page.Button(Skin.Gold, "Glow", Top(1000, right: 240), () => glow.FadeTo(1 - glow.Color.Alpha / 255, 0.3), 440);
    }

    [GalleryPage("Spelled words")]
    static void SpelledWords(Node page)
    {
        var preview = page.Part("Preview", Top(120), (900, 100)).Add<TextPreview>();
        Choice(Skin.Gold, "Traced", 0, () => { });
        Choice(Skin.Green, "An answer", 1, preview.SetAnswerColor);
        Choice(Skin.Violet, "Found before", 2, preview.SetExistColor);
        Choice(Skin.Violet, "Wrong", 3, preview.Reject);
        page.Button(Skin.Green, "Let it go", Top(860), preview.FadeOut, 440);
        preview.SetText("KESTREL");

        void Choice(Skin skin, string name, int place, Action show) =>
            page.Button(skin, name, Top(400 + place / 2 * 220, right: place % 2 * 480 - 240), () =>
            {
                // "Let it go" may have faded the preview out, so each choice brings it back before
                // it acts.
                preview.FadeIn();
                show();
            }, 440);
    }
}
