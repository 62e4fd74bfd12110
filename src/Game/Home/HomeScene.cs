/*
 * Builds the home scene in two variants that differ just in the landscape's number; the private
 * Build does the work for both. The counter starts from the stored count and the slider from the
 * game's current volume, and each press or move writes the new value straight back.
 */
using Kestrane.Game.Foundation;
using Kestrane.Game.Localization;
using Kestrane.Game.Startup;

namespace Kestrane.Game.Home;

/// <summary>Where the player arrives. There is one for each of the game's interfaces.</summary>
static class HomeScene
{
    public const string Classic = "Main";
    public const string New = "Main2026";

    /// <summary>
    /// Both variants read and raise the count under this key, so they share it; renaming the key
    /// would leave the stored count behind.
    /// </summary>
    const string CountKey = "HomeCount";

    public static void BuildClassic(Node root) => Build(root, landscape: 8);

    public static void BuildNew(Node root) => Build(root, landscape: 1);

    static void Build(Node root, int landscape)
    {
        var game = QVGameManager.Instance;
        var page = root.Canvas("Home");
        page.Landscape(landscape);
        page = page.Frame();
        page.Logo();
        page.RoundButton("Icons/Globe", TopRight(36, 62), () => new LanguageSelection().Open());
        var count = page.Counter("Icons/Star", Top(560), QVPrefs.GetInt(CountKey), width: 400);
        page.Button(Skin.Gold, "One more", Top(720), () => count.CountTo(QVPrefs.Increment(CountKey)), 640, 210);
        var sound = page.Panel(Bottom(200), (860, 180));
        sound.Picture("Icons/Sound", Left(40), 110);
        sound.Slider("Volume", Right(60), 580, game.SoundVolume, volume => game.SoundVolume = volume);
    }
}
