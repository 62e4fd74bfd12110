/*
 * Puts the node tree of the game screen together and returns its main parts in a
 * CanvasObjectsManager. BuildAreas has to run before the other steps, since they build into the
 * three area fields that it sets. After that, results are passed along: the wheel's preview goes
 * to the flights, and the flights or their layer go to the header, the board and the booster bar.
 */
using Kestrane.Game.Core.Commerce.Ads.Placement;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.WordGame.Board;
using Kestrane.Game.WordGame.ExtraWords;
using Kestrane.Game.WordGame.Help;
using Kestrane.Game.WordGame.Home;
using Kestrane.Game.WordGame.Menu;
using Kestrane.Game.WordGame.Praise;
using Kestrane.Game.WordGame.Wheel;

namespace Kestrane.Game.WordGame;

/// <summary>Builds the game screen: the header, the board, and the wheel with its buttons around it.</summary>
sealed class GameCanvasBuilder(GameLook look, Action goBack)
{
    const float SideButton = 132;

    static readonly Plate sidePlate = Plate.Raised(Skin.Violet);

    Node boardArea = null!;
    Node wheelArea = null!;
    Node header = null!;

    public CanvasObjectsManager Build(Node root)
    {
        var canvas = root.Canvas("Game", turns: true);
        var ground = canvas.Part("Ground", Fill()).Add<Image>();
        // Starts out invisible and lets touches through, as it covers the whole canvas.
        // BuildPraise hands it to the Compliment.
        var glow = canvas.Part("Glow", Fill())
            .Add(new Image { Painting = new EdgeGlow(), Color = Palette.White.Fade(0), CatchesTouches = false });
        var safe = BuildAreas(canvas);
        var wheel = BuildWheel();
        var flights = BuildFlights(safe, wheel.TextPreview);
        var (back, title) = BuildHeader(flights);
        var board = BuildBoard(flights.FlyLayer);
        var help = BuildHelp(board, flights.FlyLayer);
        BuildPraise(glow);
        return canvas.Add(new CanvasObjectsManager
        {
            Look = look,
            BgImage = ground,
            BackButton = back,
            LevelNameText = title,
            DictionaryIcon = BuildDictionaryButton(),
            FreeCoinsButtonGO = BuildOfferButton(),
            Board = board,
            Wheel = wheel,
            Help = help,
            ShakeableObjects = [boardArea, wheelArea],
        });
    }

    Node BuildAreas(Node canvas)
    {
        var safe = canvas.Part("Safe", Fill());
        safe.Add<BannerRoomFrame>();
        boardArea = safe.Part("Upper", Fill());
        wheelArea = safe.Part("Lower", Fill());
        header = safe.Part("Header", Fill());
        // In a tall window 1700 high, (1700 - 920) / 1000 = 0.78 is raised to 0.88. The wheel then
        // takes 880 and leaves the board 820, where a least scale of 1 would leave 700.
        safe.Add(new GameFrame(boardArea, wheelArea) { LeastWheel = 0.88f }); // Above a banner, a long board needs the room.
        return safe;
    }

    Pan BuildWheel()
    {
        var frame = wheelArea.Part("Wheel", Top(100), (680, 680));
        var preview = wheelArea.Part("Preview", Top(-22), (0, 112)).Add<TextPreview>();
        var wheel = frame.Add(new Pan { Look = look, TextPreview = preview });
        wheelArea.Add(new LineDrawer { Pan = wheel, TextPreview = preview });
        return wheel;
    }

    MonoUtils BuildFlights(Node safe, TextPreview preview)
    {
        // Made after the areas, so that flying things are drawn over board, wheel and header.
        var layer = safe.Part("Flying", Fill()).Add(new FlyLayer { Preview = preview });
        // ExtraWord takes the size of its button from this node's width: 132 here makes the jar's
        // picture about 108.
        var jar = wheelArea.Part("Gift", TopRight(36, 120), (SideButton, SideButton));
        var flights = safe.Add(new MonoUtils { FlyLayer = layer, EndPoint = jar.Part("Mouth", Middle()) });
        jar.Add<ExtraWord>();
        return flights;
    }

    (Node Back, Label Title) BuildHeader(MonoUtils flights)
    {
        var sign = MainController.Is2026 ? Sign.Back : Sign.Close;
        var back = header.RoundButton(sign, "Back", TopLeft(36, 60), goBack, plate: sidePlate);
        var title = header.Part("Title", AcrossTop, (-680, 124)).Title("", at => at.Fill(-40, 18, 40, -18), 64);
        (title.Wrap, title.MinSize) = (false, 36);
        BuildCoins(flights);
        BuildStreak(flights);
        // The button has to start in the wheel area, because GameHeader remembers its first parent
        // as the home for tall windows and moves it into the header in wide ones. GameHeader also
        // replaces the place given here.
        var pause = wheelArea.RoundButton(Sign.Pause, "Pause", Middle(), ButtonPause.Pause, plate: sidePlate);
        header.Add(new GameHeader(pause.Node));
        return (back.Node, title);
    }

    // Only the classic interface pays a coin for each answer.
    void BuildCoins(MonoUtils flights)
    {
        var coins = header.CoinCounter(
            TopRight(36, 62), static () => ButtonOpenDialog.Open(ExperimentHelper.ShopDialog, DialogShow.REPLACE_CURRENT));
        if (!MainController.Is2026)
        {
            // IsDue is a function, so it is worked out when asked and not while the screen is
            // built. It turns false once the level is won.
            coins.Node.Add(new AnswerToken(coins, () => flights.RubyFly(creditCoins: true, "win_words_extra"))
            {
                IsDue = static () => !MainController.Instance.Played.IsWon,
            });
        }
    }

    void BuildStreak(MonoUtils flights)
    {
        var streak = header.Counter("Icons/Fire", TopLeft(162, 60), StreakController.GetBalance(), width: 180);
        streak.Node.Add(new StreakBalance(streak));
        streak.Node.Add(new AnswerToken(streak, flights.StreakFly));
        var tooltip = header.Part("Tooltip", TopLeft(110, 170), (620, 130)).Add<StreakTooltip>();
        Buttons.Pressable(streak.Node, streak.Node, tooltip.ShowMessage);
    }

    WordRegion BuildBoard(FlyLayer flights)
    {
        // The second place is for wide windows, where the pause button stands in the header too.
        var toast = header.Part("Message", AcrossTop, (-180, 140)).Turns(AcrossTop, BesidePause).Add<ErrorMessageToast>();
        return boardArea.Part("Board", at => at.Fill(18, 184, 18, 44))
            .Add(new WordRegion { Look = look, FlyLayer = flights, ErrorMessageToast = toast });
    }

    BoosterBar BuildHelp(WordRegion board, FlyLayer flights)
    {
        var bar = wheelArea.Part("Help", Bottom(20), (900, 170)).Add(new BoosterBar(board, flights));
        if (!MainController.Is2026)
            wheelArea.Part("Entries", Bottom(30), (900, 170)).Add<ClassicEntries>();
        return bar;
    }

    /// <summary>
    /// Built last, but sent behind the wheel area's other children so that it does not cover the
    /// wheel or its buttons.
    /// </summary>
    void BuildPraise(Image glow) => wheelArea.Part("Praise", Top(-30), (560, 136)).Add(new Compliment(glow)).Node.SendToBack();

    Node BuildDictionaryButton()
    {
        var button = wheelArea.RoundButton(
            "Icons/Book", TopLeft(36, 120), static () => MainController.Instance.ShowDictionary(), SideButton, sidePlate).Node;
        // The path ends in the name of the picture "Icons/Book" and has to change with it.
        button.ChildAt("Plate/Book")!.Position = new(0, 9); // The book lies low in its picture.
        return button;
    }

    Node BuildOfferButton()
    {
        var offer = wheelArea.RoundButton(
            "Icons/MoneyBag", TopRight(44, 650), static () => MainController.Instance.OnSaleButtonClick(), 116, sidePlate).Node;
        // Decided once, while the screen is built. The node is returned even when hidden, so
        // FreeCoinsButtonGO is set in either case.
        offer.ActiveSelf = ExperimentHelper.HasStarterPack();
        return offer;
    }

    // Covers the title and the counters, but not the back button.
    static void AcrossTop(Node node)
    {
        // The anchors below span the parent's width, so a negative width is what stays free at the
        // sides. With the shift of 60, a width of -180 leaves 90 + 60 = 150 at the left and 90 -
        // 60 = 30 at the right.
        node.At(0.5f, 1, 60, -30);
        (node.AnchorMin, node.AnchorMax) = (new(0, 1), new(1, 1));
    }

    static void BesidePause(Node node)
    {
        // Keeps the anchors of AcrossTop and replaces its position and size. The toast then begins
        // 526 / 2 + 227 = 490 from the left, beyond the pause button's place at 366, and ends 263
        // - 227 = 36 from the right.
        AcrossTop(node);
        (node.Position, node.SizeDelta) = (new(227, -46), new(-526, 132));
    }
}
