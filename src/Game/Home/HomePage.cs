using Kestrane.Game.DailyChallenges;
using Kestrane.Game.Kit.Backgrounds;
using Kestrane.Game.Localization;
using Kestrane.Game.Startup;
using Kestrane.Game.WordGame;

namespace Kestrane.Game.Home;

/// <summary>Where the player rests between levels.</summary>
static class HomePage
{
    public static Node Build(Node root, Action play)
    {
        var game = QVGameManager.Instance;
        var canvas = root.Canvas("Home", order: 1, turns: true);
        var ground = canvas.Landscape(MainController.Background);
        MainController.OnBackgroundChanged.Add(number => ground.Painting = Background.Numbered(number), canvas.Get<Canvas>());
        var page = canvas.Frame();
        page.Logo();
        page.RoundButton("Icons/Globe", TopRight(36, 62), () => new LanguageSelection().Open());
        page.Button(Skin.Gold, "Play", Middle(up: -90), play, 640, 210);
        var sound = page.Panel(Bottom(100), (860, 180));
        sound.Picture("Icons/Sound", Left(40), 110);
        sound.Slider("Volume", Right(60), 580, game.SoundVolume, volume => game.SoundVolume = volume);
        var daily = page.Shortcut("Icons/Calendar", "Daily", TopLeft(42, 550), () => MainController.Instance.OnDailyChallengeIconClick());
        daily.Node.Add(new DailyReminder { Badge = daily.Node.Badge() });
        return canvas;
    }
}
