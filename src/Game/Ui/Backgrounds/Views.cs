/*
 * Composes landscapes out of calls to Scenery. Later calls paint over earlier ones, so a method
 * runs from the sky to the foreground, and moving a line changes what hides what. Sun has to come
 * before Sunbeams, Birds and Sea, which take the light's place or colour from it. Hills returns a
 * ridge, and Firs, Trees and Flowers need the one of the land they stand on. Constant seeds keep a
 * view the same from one painting to the next, and places given as fractions let it fit pictures
 * of other shapes.
 */
using SkiaSharp;

namespace Kestrane.Game.Ui.Backgrounds;

/// <summary>
/// The landscapes, each painted from back to front. Land is given by its level in the picture, how far it rises, how long its
/// hills are and where they start; colours go from top to foot.
/// </summary>
static class Views
{
    /// <summary>
    /// A castle by the sea at sunset. The sun stands in the middle, and the clearings of the three
    /// belts of firs count from there, so they keep the view to it open.
    /// </summary>
    public static void Dusk(Scenery view)
    {
        view.Sky(0.62f, 0xFF2F2170, 0xFF523798, 0xFF7A4FB0, 0xFFBC6C98, 0xFFF08A7E, 0xFFFFC98A);
        view.Stars(140, lowest: 0.36f);
        view.Twinkles(7, lowest: 0.3f);
        view.Clouds(2, 0.36f, 0.46f, 150, 0xB0F8BCC8, 0x90C882B0, seed: 4);
        view.Sun(0.5f, 0.555f, radius: 112, disc: 0xFFFFF1C8, glow: 0xFFFFD9A4, reach: 760);
        view.Sunbeams(1000, 0x58FFE9B8);
        view.Birds(-90, 0.43f, 0xFF6A3A90);
        view.Valley(0.63f, 330, 0xFFFFE0DC, 0xFF9A5CB4, 0xFFD87C9C);
        // The sea painted next starts at 0.638, a little below this coast, and covers its foot.
        var shore = view.Hills(0.622f, 14, 700, 0.3f, 0xFF7E4C9E, 0xFF6A4296);
        view.Firs(shore, 84, 30, 0xFF6A4296, 0xFF74489A, seed: 5, clearing: 230);
        view.Sea(0.638f, 4, 0xFFFFB890, 0xFFE086A0, 0xFF9C5CA4, 0xFF6A4296);
        // Headland and castle share one point. The castle comes second so that it stands on the
        // land, and both have to move together.
        view.Headland(0.35f, 0.66f, 0xFF7A4FA8, 0xFF553893, trees: 0xFF4A3190);
        view.Castle(0.35f, 0.66f);
        view.Boat(0.65f, 0.7f);
        var wood = view.Hills(0.78f, 34, 980, 0.2f, 0xFF4A3090, 0xFF2C1C60);
        // A clearing given as a part of the width keeps its proportion on wide pictures: 0.3 is
        // 324 units to either side at a width of 1080.
        view.Firs(wood, 230, 60, 0xFF3E2880, 0xFF482E8D, seed: 3, clearing: view.Across(0.3f));
        var near = view.Hills(0.9f, 40, 860, 0.8f, 0xFF2A1A5E, 0xFF1C1040);
        view.Firs(near, 420, 110, 0xFF211350, 0xFF291A5C, seed: 8, clearing: view.Across(0.4f));
        view.Fireflies(22, highest: 0.77f);
    }

    public static void SeaAtDawn(Scenery view)
    {
        view.Sky(0.56f, 0xFF24449C, 0xFF4F7FD8, 0xFFF2A6BC, 0xFFFFD9A0);
        view.Twinkles(4, lowest: 0.2f);
        view.Streaks(7, 0.22f, 0.5f, 0xFFFFE3D6, 0.5f);
        view.Sun(0.42f, 0.525f, radius: 92, disc: 0xFFFFF6DA, glow: 0xFFFFE0A8, reach: 700);
        view.Sunbeams(950, 0x50FFF0C8);
        view.Clouds(3, 0.36f, 0.44f, 150, 0xF0FFE8E0, 0xC0F0A8BC, seed: 6);
        view.Birds(-150, 0.47f, 0xFF50508C);
        view.Hills(0.553f, 24, 700, 0.62f, 0xFF9C84C4, 0xFFC8A0BC);
        view.Sea(0.56f, 4, 0xFFFFC8B0, 0xFF70A8D8, 0xFF2890C0, 0xFF1C68A4);
        view.Lighthouse(0.72f, 0.615f);
        view.Boat(0.53f, 0.72f);
        // Foam at the water's edge: white land that fades to nothing, followed by a beach of
        // nearly the same shape 0.01 of the height lower, so that a thin white rim stays visible
        // above the sand.
        view.Hills(0.865f, 44, 1100, 0.35f, 0xB0FFFFFF, 0x00FFFFFF);
        view.Hills(0.875f, 46, 1100, 0.36f, 0xFFF0C8A8, 0xFF9C6C88);
        view.Hills(0.95f, 30, 900, 0.8f, 0xFF4C4888, 0xFF242C60);
        view.Palm(0, 0.97f, 1.5f, 0xFF2C2C60, 0xFF1C6C78);
        // The negative scale mirrors this palm, so that the two lean into the picture from both
        // edges.
        view.Palm(0.98f, 0.97f, -1.35f, 0xFF2C2C60, 0xFF1C6C78);
    }

    public static void MountainsAtNight(Scenery view)
    {
        view.Sky(0.6f, 0xFF0E1648, 0xFF1D2C7C, 0xFF3C5AB4, 0xFF8CA8E4);
        view.Stars(190, lowest: 0.5f);
        view.Twinkles(9, lowest: 0.36f);
        view.ShootingStar(0.2f, 0.3f);
        // This is the moon: it has a weaker halo in a cold colour, and it becomes the light for
        // what follows.
        view.Sun(0.62f, 0.42f, radius: 104, disc: 0xFFFFFBE8, glow: 0xFFC8D8FF, reach: 620, strength: 0.6f);
        view.Mountains(0.64f, 400, 300, 0xFFC8DCFC, 0xFF6480C8, 0xFF7C9CD4, 2);
        // Painted between the mountains and the valley, the mist veils the first and leaves the
        // second clear.
        view.Mist(0.62f, 160, 0xFF9CB8E8, 0.5f);
        view.Valley(0.71f, 360, 0xFFF0F6FF, 0xFF4C68B8, 0xFF6484C8);
        var far = view.Hills(0.69f, 30, 800, 0.3f, 0xFFB8CCF4, 0xFF6C8CD4);
        view.Firs(far, 100, 26, 0xFF3A58A0, 0xFF5070B8, seed: 3, clearing: 120);
        view.Hills(0.745f, 16, 1300, 0.2f, 0xFFE0ECFF, 0xFF6080CC);
        view.Cabin(0.42f, 0.76f, roof: Palette.White, scale: 1.2f);
        view.Stag(0.7f, 0.775f, 0xFF30448C);
        var near = view.Hills(0.88f, 44, 900, 0.7f, 0xFF5C78C4, 0xFF1C2868);
        view.Firs(near, 440, 100, 0xFF20347C, 0xFF16225C, seed: 8, clearing: view.Across(0.38f));
        // Comes last, so that the snow falls in front of the whole scene; the two opacities make
        // some flakes fainter.
        view.Drift(90, highest: 0.3f, size: 7, 0xC0FFFFFF, 0x70FFFFFF);
    }

    public static void DesertNoon(Scenery view)
    {
        view.Sky(0.58f, 0xFF1268B0, 0xFF38A8D8, 0xFFA8E0DC, 0xFFFFE8B8);
        view.Sun(0.62f, 0.42f, radius: 84, disc: 0xFFFFFDF0, glow: 0xFFFFF2C0, reach: 620);
        view.Sunbeams(950, 0x48FFF8D8);
        view.Streaks(4, 0.2f, 0.45f, Palette.White, 0.4f, seed: 3);
        view.Balloon(0.14f, 0.44f, 0.7f, 0xFFFF7058, 0xFFFFE8B0);
        view.Hills(0.575f, 24, 600, 0.2f, 0xFFE8B48C, 0xFFF0C498);
        view.Pyramid(0.78f, 0.6f, 0.85f);
        view.Pyramid(0.16f, 0.6f, 0.7f);
        // The largest pyramid comes last and stands lowest, so it looks nearest. The dunes painted
        // next start just below and hide the feet.
        view.Pyramid(0.42f, 0.61f, 1.3f);
        view.Dunes(0.615f, 40, 620, 0.3f, 0xFFFFD89C, 0xFFF0A860, 0xFFD88C5C);
        // The caravan walks on the dune painted before it; the next dune covers whatever reaches
        // below its crest.
        view.Caravan(0.64f, 0.665f, 0xFF8C4C34);
        view.Dunes(0.72f, 70, 900, 0.75f, 0xFFFCC078, 0xFFE08C48, 0xFFC06C40);
        view.Palm(0.2f, 0.765f, 0.7f, 0xFF7C4C34, 0xFF38A860);
        // At a width of 1080 the bank lies over the palm's foot, so the tree seems to grow behind
        // the pool.
        view.Pond(0.4f, 0.77f, 0xFF78B858, 0xFF88E8E0, 0xFF20A0C0);
        view.Dunes(0.9f, 100, 1200, 0.2f, 0xFFDC8C50, 0xFF843C34, 0xFF8C4038);
        view.Palm(0.97f, 0.97f, -1.6f, 0xFF58302C, 0xFF207850);
        view.Palm(0.02f, 0.99f, 1.15f, 0xFF58302C, 0xFF207850);
    }

    public static void AutumnForest(Scenery view)
    {
        view.Sky(0.6f, 0xFF5C3480, 0xFFC06880, 0xFFFCB070, 0xFFFFE8B0);
        view.Sun(0.34f, 0.48f, radius: 96, disc: 0xFFFFF6DC, glow: 0xFFFFE2A0, reach: 740);
        view.Sunbeams(1000, 0x58FFF0C0);
        view.Clouds(2, 0.34f, 0.44f, 160, 0xC0FFE0C8, 0x90F0A090, seed: 2);
        view.Birds(260, 0.42f, 0xFF8C4450);
        view.Hills(0.55f, 50, 900, 0.3f, 0xFFC87C88, 0xFFF0B080);
        var far = view.Hills(0.61f, 36, 800, 0.75f, 0xFFC86C50, 0xFFE89C58);
        view.Trees(far, 66, 24, 0xFF9A4A44, [0xFFF09C40, 0xFFE0683C, 0xFFF8C050], 3);
        // Haze over the far hills and their trees sets them back from the field, which is painted
        // afterwards and stays clear.
        view.Mist(0.65f, 110, 0xFFFFD8A0, 0.5f);
        var field = view.Hills(0.68f, 22, 1200, 0.15f, 0xFFF8C058, 0xFFC06C34);
        view.Trees(field, 120, 150, 0xFF7C3C34, [0xFFF07830, 0xFFDC4834, 0xFFFCB038], 4);
        // A view has the area of 1080 x 1920 units whatever its shape, so a square one is 1440
        // wide and this test finds upright pictures. At a width of 1080 the mill stands 605 units
        // from the left, at 1440 it stands 979.
        view.Windmill(view.Across(1) < 1440 ? 0.56f : 0.68f, 0.72f);
        view.Cabin(0.34f, 0.73f, roof: 0xFFC8483C, scale: 0.9f);
        view.Hills(0.79f, 36, 900, 0.9f, 0xFFB85C34, 0xFF702C34);
        view.Hills(0.89f, 40, 1000, 0.55f, 0xFF702C38, 0xFF34182A);
        // The two large trees stand almost on the edges, which cut them, and so frame the view.
        // Their positions also seed their crowns, so moving one can change its shape.
        view.BroadTree(0.03f, 0.92f, 1.35f, 0xFF401C28, 0xFFFC9C38, 0xFFA83030);
        view.BroadTree(0.98f, 0.94f, 1.2f, 0xFF401C28, 0xFFF06C38, 0xFF882434);
        view.Drift(34, highest: 0.4f, size: 17, 0xFFFFB040, 0xFFF06830, 0xFFD84030);
    }

    public static void RiceTerraces(Scenery view)
    {
        view.Sky(0.52f, 0xFF1C6C9C, 0xFF58B0C8, 0xFFD6ECC8, 0xFFFFEFC0);
        view.Sun(0.62f, 0.43f, radius: 88, disc: 0xFFFFFBE6, glow: 0xFFFFF0B8, reach: 660);
        view.Sunbeams(950, 0x48FFF8D0);
        view.Clouds(2, 0.28f, 0.4f, 170, 0xE0FFFFFF, 0xA0D8F0E8, seed: 7);
        view.Birds(-260, 0.42f, 0xFF2C6C7C);
        view.Hills(0.5f, 110, 430, 0.2f, 0xFF78B8B8, 0xFFC4E4CC);
        // The two mists lie over the hills painted before them and under those painted after,
        // which sets the ranges apart in depth.
        view.Mist(0.55f, 90, 0xFFF4F8DC, 0.7f);
        view.Hills(0.565f, 90, 560, 0.6f, 0xFF3C9488, 0xFFA8D8B0);
        view.Mist(0.61f, 80, 0xFFF4F8DC, 0.6f);
        SKColor[] fields = [0xFFB0ECE0, 0xFF88D868, 0xFFD8E870, 0xFF58C060];
        view.Terraces(0.61f, 1.04f, 9, fields, rim: 0xFFE0F8A0, wall: 0xFF389060, shade: 0xFF0C4C50);
        view.Pagoda(0.36f, 0.66f);
        // Stalks grow from below the lower edge to about their level, so the pair at 0.6 can get
        // taller than the one at 0.66.
        view.Bamboo(0.03f, 0.6f, 0xFF14604C);
        view.Bamboo(0.97f, 0.66f, 0xFF14604C);
    }

    public static void NorthernLights(Scenery view)
    {
        Shore(view);
        // Lake paints Shore a second time, upside down and clipped to the water: what stands at
        // 0.5 shows again at 0.74, as far below the shoreline at 0.62 as it was above. The tint
        // goes from 31 percent opaque to solid, so the reflection fades towards the viewer.
        view.Lake(0.62f, Shore, 0x502CA094, 0x900C3C60, 0xFF07142E);
        // What is painted after the lake has no reflection; a thing that should be mirrored
        // belongs in Shore.
        view.Twinkles(8, lowest: 0.3f);
        view.ShootingStar(0.62f, 0.2f);
        view.Hills(0.785f, 20, 1200, 0.4f, 0xFF9CDCDC, 0xFF1C4C70);
        view.Tent(0.38f, 0.81f);
        // The two fractions keep the stag about as far from the tent at 0.38: 562 units at a width
        // of 1080 and 540 at 1440.
        view.Stag(view.Across(1) < 1200 ? 0.9f : 0.755f, 0.805f, 0xFF0C2C48);
        var near = view.Hills(0.91f, 36, 900, 0.4f, 0xFF205074, 0xFF06122C);
        view.Firs(near, 460, 90, 0xFF0C3048, 0xFF0A2038, seed: 6, clearing: view.Across(0.38f));

        // Runs twice for one view, so both runs have to paint the same picture; the constant seeds
        // and numbers see to that.
        static void Shore(Scenery view)
        {
            view.Sky(0.6f, 0xFF0A1440, 0xFF102C60, 0xFF145470, 0xFF2C8C84);
            view.Stars(160, lowest: 0.5f, seed: 5);
            view.Aurora(0.34f, 480, 0.2f, 0xFF5CF0A8, 0xFFC060F8);
            view.Aurora(0.48f, 360, 0.7f, 0xFF48F0B8, 0xFF5C7CFF);
            view.Mountains(0.63f, 260, 190, 0xFFD0F8F0, 0xFF2C6480, 0xFF34808C, 4);
        }
    }

    public static void SpringMeadow(Scenery view)
    {
        view.Sky(0.58f, 0xFF2068D0, 0xFF50A4F0, 0xFFA8DCFC, 0xFFE8F8F0);
        view.Sun(0.3f, 0.34f, radius: 72, disc: 0xFFFFFDF0, glow: 0xFFFFFBE0, reach: 520, strength: 0.6f);
        view.Sunbeams(900, 0x38FFFFFF);
        // The feet of the bow stand at 0.62, where the hills painted later hide them.
        view.Rainbow(0.56f, 0.62f, 430);
        view.Clouds(3, 0.46f, 0.57f, 190, 0xFFFFFFFF, 0xFFC4DEF4, 3);
        view.Balloon(0.84f, 0.42f, 0.95f, 0xFFFF6488, 0xFFFFF0D0);
        view.Balloon(0.12f, 0.46f, 0.55f, 0xFFFFC040, 0xFF8F6BE8);
        view.Hills(0.58f, 40, 900, 0.2f, 0xFF78C8B0, 0xFFA4E0A8);
        var trees = view.Hills(0.635f, 44, 900, 0.65f, 0xFF80D468, 0xFFA8E478);
        view.Trees(trees, 84, 130, 0xFF9C6C64, [0xFFFFB0CC, 0xFF58B860, 0xFFF89CC0], 4);
        view.Hills(0.7f, 22, 1100, 0.15f, 0xFF70CC58, 0xFF48A850);
        view.Cabin(0.62f, 0.72f, roof: 0xFFF0606C);
        view.Pond(0.36f, 0.765f, 0xFF409C50, 0xFFB0ECFC, 0xFF48A8E8);
        var near = view.Hills(0.85f, 40, 1100, 0.5f, 0xFF389C50, 0xFF185C40);
        // Patches spread from this ridge down to the lower edge, so it has to be that of the
        // nearest hill. The large trees and the petals come later and lie over the flowers.
        view.Flowers(near, 30, [0xFFFFFFFF, 0xFFFFE070, 0xFFFF9CC0, 0xFFC8A8FF], 4);
        view.BroadTree(0.02f, 0.9f, 1.3f, 0xFF603C48, 0xFFFFDCE8, 0xFFE870A8);
        view.BroadTree(0.99f, 0.92f, 1.1f, 0xFF603C48, 0xFFFFDCE8, 0xFFE870A8);
        view.Drift(26, highest: 0.45f, size: 12, 0xFFFFD0E0, 0xFFFFFFFF);
    }
}
