/*
 * Draws a small scene of letter tiles that lead to a star, and hands control to the given callback
 * once the player taps Continue.
 */
using Kestrane.Game.Features.Story.Shell.Screens;

namespace Kestrane.Game.Features.Story.Rooms.Popups;

/// <summary>Tells where stars come from, and offers the next level.</summary>
sealed class NotEnoughStarsPopup(Action onContinue) : StoryPopup
{
    protected override void OnCreated()
    {
        var card = Sheet("Not Enough Stars!", (900, 960));
        var illustration = card.Framed(Showcase with { RaysAt = new(0.78f, 0.5f) }, Top(130), (780, 330)).Node;
        foreach (var (place, letter) in "ABC".Index())
        {
            // Places 0, 1 and 2 land at x -290, -190 and -90 and at y -25, 25 and -25, tilted by
            // 12, 0 and -12 degrees; the raised middle one is gold.
            var tile = illustration.Tile($"{letter}", Middle(-290 + place * 100, place % 2 * 50 - 25), 112, gold: place == 1);
            tile.Node.Rotation = 12 - place * 12;
            tile.Node.Hover(14, 0.6).Delay(place * 0.2);
        }
        illustration.Sign(Sign.Next, Middle(right: 36), 120);
        illustration.Picture("UI/star_icon", Middle(right: 220), 230).Node.Pulse(1.1f);
        card.Text("Beat levels to earn stars", Top(496), 54);
        card.Text("They come from the levels that you start here, in the inn.", Top(572), 44, Palette.Ink.Fade(0.8f), 760, lines: 2);
        card.Button(Skin.Green, "Continue", Bottom(60), () =>
        {
            Log.Info("[NotEnoughStarsPopup] Continue clicked - loading level");
            // The popup closes itself before the callback starts the next step.
            CloseWindow();
            onContinue();
        });
    }
}
