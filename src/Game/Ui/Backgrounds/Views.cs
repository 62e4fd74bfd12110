using SkiaSharp;

namespace Kestrane.Game.Ui.Backgrounds;

/// <summary>
/// The landscapes, each painted from back to front. Land is given by its level in the picture, how far it rises, how long its
/// hills are and where they start; colours go from top to foot.
/// </summary>
static class Views
{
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
        var shore = view.Hills(0.622f, 14, 700, 0.3f, 0xFF7E4C9E, 0xFF6A4296);
        view.Firs(shore, 84, 30, 0xFF6A4296, 0xFF74489A, seed: 5, clearing: 230);
        view.Sea(0.638f, 4, 0xFFFFB890, 0xFFE086A0, 0xFF9C5CA4, 0xFF6A4296);
        view.Headland(0.35f, 0.66f, 0xFF7A4FA8, 0xFF553893, trees: 0xFF4A3190);
        view.Castle(0.35f, 0.66f);
        view.Boat(0.65f, 0.7f);
        var wood = view.Hills(0.78f, 34, 980, 0.2f, 0xFF4A3090, 0xFF2C1C60);
        view.Firs(wood, 230, 60, 0xFF3E2880, 0xFF3E2880, seed: 3, clearing: view.Across(0.3f));
        var near = view.Hills(0.9f, 40, 860, 0.8f, 0xFF2A1A5E, 0xFF1C1040);
        view.Firs(near, 420, 110, 0xFF261656, 0xFF211350, seed: 8, clearing: view.Across(0.4f));
        view.Fireflies(22, highest: 0.77f);
    }

    public static void SeaAtDawn(Scenery view)
    {
        view.Sky(0.56f, 0xFF2E4A8C, 0xFF5E7FC0, 0xFFE9A9B8, 0xFFFFD9B0);
        view.Streaks(9, 0.22f, 0.5f, 0xFFFFE3D6, 0.5f);
        view.Sun(0.4f, 0.53f, radius: 66, disc: 0xFFFFF6DA, glow: 0xFFFFE0A8, reach: 640);
        view.Hills(0.548f, 24, 700, 0.62f, 0xFFA88FC0, 0xFFC8A0BC);
        view.Sea(0.56f, 4, 0xFFF3BFB0, 0xFF9A9AC8, 0xFF4A70A8, 0xFF274878);
        view.Hills(0.9f, 60, 1100, 0.35f, 0xFF2C4A74, 0xFF16284C);
    }

    public static void MountainsAtNight(Scenery view)
    {
        view.Sky(0.6f, 0xFF0E1640, 0xFF1D2C6C, 0xFF3C5AA0, 0xFF7C9CD0);
        view.Stars(170, lowest: 0.5f);
        view.Sun(0.62f, 0.33f, radius: 58, disc: 0xFFF6F4E4, glow: 0xFFC8D8FF, reach: 520, strength: 0.4f);
        view.Mountains(0.64f, 420, 300, 0xFFB8D0F4, 0xFF6480C0, 0xFF7C9CD4, 2);
        view.Mist(0.62f, 160, 0xFF9CB8E8, 0.5f);
        view.Mountains(0.72f, 330, 330, 0xFFDCEAFF, 0xFF4C68B0, 0xFF5474B8, 5);
        view.Mist(0.71f, 150, 0xFF88A8E0, 0.5f);
        var far = view.Hills(0.735f, 40, 800, 0.3f, 0xFF4866A6, 0xFF2C4684);
        view.Firs(far, 90, 26, 0xFF3A5898, 0xFF35528F, seed: 3);
        view.Mist(0.78f, 120, 0xFF6C8CD0, 0.3f);
        var near = view.Hills(0.82f, 50, 900, 0.7f, 0xFF25397A, 0xFF101A48);
        view.Firs(near, 150, 40, 0xFF1C2E68, 0xFF1C2E68, seed: 8);
    }

    public static void DesertNoon(Scenery view)
    {
        view.Sky(0.58f, 0xFF1F7FB8, 0xFF4FB0D0, 0xFFA8DCD8, 0xFFFBE8C0);
        view.Sun(0.6f, 0.34f, radius: 64, disc: 0xFFFFFDF0, glow: 0xFFFFF2C0, reach: 560);
        view.Hills(0.57f, 30, 600, 0.2f, 0xFFE8B48C, 0xFFF0C498);
        view.Dunes(0.60f, 60, 620, 0.3f, 0xFFFAD09C, 0xFFE8A468, 0xFFD08C64);
        view.Dunes(0.68f, 100, 900, 0.75f, 0xFFF6BC7C, 0xFFD48850, 0xFFB86C48);
        view.Dunes(0.81f, 140, 1200, 0.2f, 0xFFE8A060, 0xFF9C5434, 0xFF984C38);
    }

    public static void AutumnForest(Scenery view)
    {
        view.Sky(0.6f, 0xFF6C4A78, 0xFFC07C74, 0xFFF2B878, 0xFFFFE4B0);
        view.Sun(0.3f, 0.42f, radius: 58, disc: 0xFFFFF6DC, glow: 0xFFFFE2A0, reach: 700);
        view.Hills(0.54f, 60, 900, 0.3f, 0xFFD89870, 0xFFE8B07C);
        var far = view.Hills(0.61f, 50, 800, 0.75f, 0xFFC07850, 0xFFD89058);
        view.Trees(far, 56, 22, 0xFF9A5A44, [0xFFE09454, 0xFFD87C4C, 0xFFE8AC5C], 3);
        view.Mist(0.64f, 130, 0xFFFFD8A0, 0.6f);
        var middle = view.Hills(0.71f, 50, 900, 0.15f, 0xFFB86C40, 0xFFB86C40);
        view.Firs(middle, 130, 60, 0xFFA85C40, 0xFF98503C, seed: 6);
        view.Trees(middle, 100, 52, 0xFF7C3C34, [0xFFD87040, 0xFFCC5838, 0xFFE89840], 4);
        view.Mist(0.765f, 140, 0xFFF8B070, 0.55f);
        var near = view.Hills(0.85f, 50, 1000, 0.55f, 0xFF6C3434, 0xFF34182A);
        view.Firs(near, 250, 90, 0xFF7C3C38, 0xFF6C3434, seed: 2);
        view.Trees(near, 170, 110, 0xFF4C2428, [0xFFA84430, 0xFFB85430, 0xFF983830], 8);
    }

    public static void RiceTerraces(Scenery view)
    {
        view.Sky(0.5f, 0xFF2F6F9C, 0xFF74AEC4, 0xFFD6E4C8, 0xFFFFEFC8);
        view.Sun(0.62f, 0.36f, radius: 54, disc: 0xFFFFFBE6, glow: 0xFFFFF0B8, reach: 620);
        view.Hills(0.42f, 90, 800, 0.2f, 0xFF9CC4C0, 0xFFC4DCC8);
        view.Hills(0.48f, 70, 700, 0.6f, 0xFF74A8A0, 0xFFA8CCB0);
        view.Mist(0.52f, 90, 0xFFF4F4D8, 0.6f);
        SKColor[] fields = [0xFFB8E0CC, 0xFF88C878, 0xFFA4D8D4, 0xFF70B46C];
        view.Terraces(0.54f, 1.04f, 12, fields, rim: 0xFFD0EC98, wall: 0xFF58946C, shade: 0xFF123C44);
    }

    public static void NorthernLights(Scenery view)
    {
        Shore(view);
        view.Lake(0.62f, Shore, 0x592C7C74, 0xB20C2C4C, 0xFF07142E);
        var near = view.Hills(0.88f, 50, 900, 0.4f, 0xFF0A2038, 0xFF06122C);
        view.Firs(near, 190, 46, 0xFF0A2038, 0xFF0A2038, seed: 6);

        static void Shore(Scenery view)
        {
            view.Sky(0.6f, 0xFF07142E, 0xFF0C2C4C, 0xFF14505C, 0xFF2C7C74);
            view.Stars(160, lowest: 0.5f, seed: 5);
            view.Aurora(0.34f, 460, 0.2f, 0xFF5CF0A8, 0xFF7C6CF0);
            view.Aurora(0.47f, 320, 0.7f, 0xFF48E0B0, 0xFF4C8CF0);
            view.Mountains(0.63f, 230, 170, 0xFF9CD8D4, 0xFF2C646C, 0xFF34787C, 4);
        }
    }

    public static void SpringMeadow(Scenery view)
    {
        view.Sky(0.58f, 0xFF2C78D0, 0xFF5CA8E8, 0xFFA8D8F4, 0xFFE4F4F0);
        view.Sun(0.36f, 0.32f, radius: 56, disc: 0xFFFFFDF0, glow: 0xFFFFFBE0, reach: 480, strength: 0.5f);
        view.Clouds(3, 0.2f, 0.46f, 230, 0xFFFFFFFF, 0xFFC4DEF4, 3);
        view.Hills(0.56f, 50, 900, 0.2f, 0xFF8CC8B0, 0xFFA4D8A8);
        view.Hills(0.62f, 60, 900, 0.65f, 0xFF78C474, 0xFF9CD880);
        var trees = view.Hills(0.70f, 60, 1000, 0.15f, 0xFF58B060, 0xFF7CC868);
        view.Trees(trees, 90, 190, 0xFF9C6C64, [0xFFFFB0CC, 0xFFFFC4D8, 0xFFF89CC0], 4);
        var near = view.Hills(0.80f, 50, 1100, 0.5f, 0xFF3C9850, 0xFF1C6040);
        view.Flowers(near, 26, [0xFFFFFFFF, 0xFFFFE070, 0xFFFF9CC0, 0xFFC8A8FF], 4);
    }
}
