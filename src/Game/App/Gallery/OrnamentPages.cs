/*
 * Lays out the kit's decorations, with one column for each medal skin, and a mascot whose moods
 * can be tried. Both pages derive their places from the position in a list, so another medal or
 * mood gets its place without a change here.
 */
using Kestrane.Game.Ui.Mascots;

namespace Kestrane.Game.App.Gallery;

/// <summary>The kit's decorations, and the mascot.</summary>
static class OrnamentPages
{
    [GalleryPage("Ornaments")]
    static void Decorations(Node page)
    {
        page.Ribbon(Skin.Red, "A ribbon", Top(30));
        page.Emblem("Icons/Trophy", Top(260, right: -330), 220);
        page.Glow(Top(170), 400, Palette.Sunlight).Node.Sticker("Icons/Gift", Middle(), 220);
        page.Hourglass(Top(280, right: 330), 180);
        page.Part("Showcase", Top(570, right: -240), (480, 340)).Showcase("Icons/Crown");
        page.LandscapeView(2, Top(570, right: 260), (440, 340));
        foreach (var (place, medal) in Skin.Medals.Index())
        {
            // The framed panel and the chip below it share this offset, which keeps each medal in
            // one column.
            var right = FromMiddle(place, Skin.Medals.Count) * 330;
            page.Framed(FramedPanel.Of(medal), Top(970, right), (300, 170)).Node.Tick(Middle(), 96);
            page.Plate(Plate.Chip(medal), Top(1190, right), (200, 76)).Node.Outlined($"#{place + 1}", Fill(8), 48, medal.Lip);
        }
        page.Button(Skin.Gold, "With a sheen", Top(1330), () => { }).Sheen();
    }

    [GalleryPage("Mascot")]
    static void Moods(Node page)
    {
        var mascot = Mascot.OnPanel(page, Mood.Hello, Top(40), (960, 480));
        page.Part("Bubble", Top(100, right: 330), (240, 130)).Decorate(new SpeechBubble()).Node.Text("Tap me", Fill(12));
        foreach (var (place, mood) in Enum.GetValues<Mood>().Index())
        {
            // Two moods to a row: the mood at place 3 is in row 1 and column 1, so its top is 800.
            var spot = Top(600 + 200 * (place / 2), FromMiddle(place % 2, 2) * 480);
            page.Button(Skin.Violet, SoundPages.InWords($"{mood}"), spot, () => mascot.React(mood), 440);
        }
    }
}
