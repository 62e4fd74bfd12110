/*
 * Builds a gallery page of small movers, with the logo's intro played when the logo is pressed.
 * Gear and magnifier carry components that move their own node, while the scroller sits on the
 * page and shifts the pattern handed to it.
 */
using Kestrane.Game.Dormant.Ui.Motion;
using Kestrane.Game.Ui.Movers;

namespace Kestrane.Game.Dormant.Ui.Movers;

static class MoverPages
{
    [GalleryPage("Small movers")]
    static void Movers(Node page)
    {
        var logo = page.Part("Logo", Top(40), (800, 340));
        var ground = logo.Plate(Plates.Panel, Fill()).Node;
        var name = logo.Title("Kestrane", Middle(), 130).Node;
        var feather = logo.Picture("Icons/Feather", Middle(right: 310, up: 90), 130).Node;
        var intro = logo.Add(new LogoIntroAnimator(ground, name, feather));
        Buttons.Pressable(logo, logo, intro.PlayAnimation);
        var gear = page.Picture("Icons/Gear", Middle(right: -240, up: 180), 220).Node;
        gear.Add(new AutoRotate());
        // The title can start empty, since SpriteText writes its default "1" on start.
        gear.Title("", Middle(), 80).Node.Add<SpriteText>();
        page.Picture("Icons/Magnifier", Middle(right: 240, up: 180), 220).Node.Add(new RotateCircular(radius: 30));
        page.Picture("UI/crown_icon", Middle(up: 180), 160).Node.Add(new PivotScaleAnim { Looping = true });
        var pattern = page.Part("Pattern", Bottom(60), (900, 600))
            .Add(new Pattern { Picture = Resources.Picture("Icons/Star"), Zoom = 0.5f });
        // Ten times the default speed: at zoom 0.5, a picture 200 wide drifts 200 * 0.005 * 0.5 =
        // 0.5 per step.
        page.Add(new ScrollingRawImage(pattern) { ScrollingSpeed = new(0.005f) });
    }
}
