using Kestrane.Game.Core.Boosters;
using Kestrane.Game.Core.Configuration;
using Kestrane.Game.Core.Economy;
using Kestrane.Game.WordGame.Board;
using Kestrane.Game.WordGame.ExtraWords;
using Kestrane.Game.WordGame.Help;
using Kestrane.Game.WordGame.Home;
using Kestrane.Game.WordGame.Menu;
using Kestrane.Game.WordGame.Praise;
using Kestrane.Game.WordGame.Tutorial;
using Kestrane.Game.WordGame.Wheel;
using SkiaSharp;

namespace Kestrane.Game.WordGame;

/// <summary>The screen that levels are played on, with the parts of it that others ask for.</summary>
public sealed class CanvasObjectsManager : Component
{
    /// <summary>The tint of boosters that the player can use.</summary>
    public static readonly SKColor UnlockedBoosterColor = 0xFFFFFFFF;

    /// <summary>The tint of those that come with a later level.</summary>
    public static readonly SKColor LockedBoosterColor = 0xFF7E7E7E;

    public required GameLook Look { get; init; }

    /// <summary>What lies behind everything.</summary>
    public required Image BgImage { get; init; }

    /// <summary>The level's name.</summary>
    public required Label LevelNameText { get; init; }

    /// <summary>Opens the meanings of the words that were found; there once there is one.</summary>
    public required Node DictionaryIcon { get; init; }

    /// <summary>Opens the offer that players can take once; there until they have.</summary>
    public required Node FreeCoinsButtonGO { get; init; }

    /// <summary>Leads home. In the classic interface, which has no home screen, it only closes a daily puzzle.</summary>
    public required Node BackButton { get; init; }

    public required WordRegion Board { get; init; }

    public required Pan Wheel { get; init; }

    public required BoosterBar Help { get; init; }

    public required Node[] ShakeableObjects { get; init; }

    /// <summary>Shows a landscape, unless the look has none.</summary>
    public void ShowBackground(int number)
    {
        if (Look.Ground is null)
            BgImage.Painting = Background.Numbered(number);
    }

    /// <summary>Shows a newcomer how to play, here and now.</summary>
    public void Guide() => Node.Part("Guide", Fill()).Add(new FirstLevelGuide(this));

    /// <summary>Shows what each booster costs now, and how many the player has.</summary>
    public void UpdateBoosterPrices() => Help.Refresh();

    /// <summary>Shows those boosters that the player has.</summary>
    public void UpdateBoosterVisibility() => Help.Refresh();

    /// <summary>Shows the player a booster that they do not know yet, one at a time.</summary>
    public void TryShowBoosterFtue() => Help.IntroduceNew();

    /// <summary>Shows the player what a booster does, unless it is not there.</summary>
    public bool ShowBoosterFtue(BoosterType type) => Help.Introduce(type);

    /// <summary>Shows it also to those who have seen it before, for developers.</summary>
    public bool DebugReplayBoosterFtue(BoosterType type)
    {
        if (!Node.IsActive)
        {
            Log.Warning("[BoosterFtue] Cannot replay FTUE because CanvasObjectsManager is not active.");
            return false;
        }
        BoosterPrefs.ResetBoosterFtueSeen(type);
        return ShowBoosterFtue(type);
    }

    /// <summary>Ends the level as it is, for developers.</summary>
    public void LoadNextLevel() => Board.DebugForceCompleteLevel();

    /// <summary>Lets everything but the landscape vanish, for the level-complete screen to stand on.</summary>
    public void FadeToLandscape()
    {
        foreach (var part in Node.Children.Where(part => part != BgImage.Node))
            part.GetOrAdd<FadeGroup>().FadeTo(0, 0.2);
    }

    /// <summary>Shakes board and wheel.</summary>
    public void Shake()
    {
        foreach (var part in ShakeableObjects)
            part.ShakePosition(new(16), 0.2, vibrato: 30);
    }

    public static CanvasObjectsManager Build(Node root, GameLook look, Action goBack)
    {
        var canvas = root.Canvas("Game", turns: true);
        var ground = canvas.Part("Ground", Fill()).Add(new Image { Color = look.Ground ?? Palette.White });
        var glow = canvas.Part("Glow", Fill()).Add(new Image { Painting = new EdgeGlow(), CatchesTouches = false });
        glow.Color = Palette.White.Fade(0);
        var safe = canvas.Part("Safe", Fill());
        safe.Add<SafeFrame>();
        var upper = safe.Part("Upper", Fill());
        var lower = safe.Part("Lower", Fill());
        safe.Add(new GameFrame(upper, lower) { LeastWheel = 0.9f }); // Above a banner the cells of a long board would be tiny.

        var header = safe.Part("Header", Fill());
        var back = header.RoundButton(MainController.HasHome ? Sign.Back : Sign.Close, "Back", TopLeft(36, 60), goBack);
        var name = header.Title("", at => at.Fill(left: 356, top: 78, right: 356), 56);
        (name.Align, name.Wrap) = (Align.Upper, false);

        var wheel = BuildWheel(lower, look);
        var flying = safe.Part("Flying", Fill()).Add(new FlyLayer { Preview = wheel.TextPreview });
        var gift = lower.Part("Gift", TopRight(40, 170), (120, 120));
        var templates = canvas.Add(new MonoUtils { FlyLayer = flying, EndPoint = gift });
        gift.Add<ExtraWord>();
        var streak = BuildCounters(header, templates);
        var board = upper.Part("Board", at => at.Fill(30, 200, 30, 60)).Add(new WordRegion
        {
            Look = look,
            FlyLayer = flying,
            ErrorMessageToast = header.Part("Message", AcrossTop, (-180, 140)).Add<ErrorMessageToast>(),
        });
        var help = lower.Part("Help", Bottom(30), (900, 170)).Add(new BoosterBar(board));
        if (!MainController.HasHome)
            lower.Part("Entries", Bottom(30), (900, 170)).Add<ClassicEntries>();
        var pause = lower.RoundButton(Sign.Pause, "Pause", TopLeft(40, 620), ButtonPause.Pause);
        var praise = lower.Part("Praise", Top(0), (700, 130)).Add(new Compliment(glow));
        praise.Node.SendToBack();
        header.Add(new GameHeader(pause.Node, praise.Node));
        var tooltip = header.Part("Tooltip", TopLeft(110, 170), (620, 130)).Add<StreakTooltip>();
        Buttons.Pressable(streak.Node, streak.Node, tooltip.ShowTooltip);
        var book = lower.RoundButton("Icons/Book", TopLeft(40, 170), () => MainController.Instance.ShowDictionary(), 120);
        var offer = lower.RoundButton("Icons/MoneyBag", TopRight(40, 620), () => MainController.Instance.OnSaleButtonClick());
        offer.Node.ActiveSelf = ExperimentHelper.HasStarterPack();
        return canvas.Add(new CanvasObjectsManager
        {
            BackButton = back.Node,
            Look = look,
            BgImage = ground,
            LevelNameText = name,
            DictionaryIcon = book.Node,
            FreeCoinsButtonGO = offer.Node,
            Board = board,
            Wheel = wheel,
            Help = help,
            ShakeableObjects = [upper, lower],
        });
    }

    // Over the title and all counters, but not over the way back.
    static void AcrossTop(Node node)
    {
        node.At(0.5f, 1, 60, -30);
        (node.AnchorMin, node.AnchorMax) = (new(0, 1), new(1, 1));
    }

    static Pan BuildWheel(Node lower, GameLook look)
    {
        var frame = lower.Part("Wheel", Top(80), (680, 680));
        var preview = lower.Part("Preview", Top(30), (0, 92)).Add<TextPreview>();
        var wheel = frame.Add(new Pan { Look = look, TextPreview = preview });
        lower.Add(new LineDrawer { Pan = wheel, TextPreview = preview });
        return wheel;
    }

    // The streak grows with every answer, the coins only in the old interface.
    static Counter BuildCounters(Node header, MonoUtils templates)
    {
        var coins = header.CoinCounter(TopRight(36, 62), static () => ButtonOpenDialog.Open(DialogType.Shop, DialogShow.REPLACE_CURRENT));
        if (!ExperimentHelper.IsUpdate2026Enabled())
            coins.Node.Add(new AnswerToken(coins, () => templates.RubyFly(creditCoins: true, "win_words_extra")));
        var streak = header.Counter("Icons/Fire", TopLeft(162, 60), StreakController.GetBalance(), width: 180);
        streak.Node.Add(new StreakBalance(streak));
        streak.Node.Add(new AnswerToken(streak, templates.StreakFly));
        return streak;
    }
}
