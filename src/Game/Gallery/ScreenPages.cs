/*
 * Lays out three mock screens from fixed texts and numbers, with no game state behind them. Home,
 * Game and Win carry the gallery's attribute and fill the node they get. Game passes its board to
 * Word, one row of letters at a time, and its disc to Wheel. Controls get the empty Nothing as
 * their action.
 */
using System.Numerics;

namespace Kestrane.Game.Gallery;

/// <summary>Whole screens made of the kit, to see how its parts go together.</summary>
static class ScreenPages
{
    [GalleryPage("Screen: home", IsScreen = true)]
    static void Home(Node page)
    {
        // The landscape goes on the page itself and the rest into the frame, which is at most 1500
        // wide. In a wider window the controls stay together while the landscape is not held to
        // that width.
        page.Landscape();
        page = page.Frame();
        page.Avatar("Avatars/Fox", TopLeft(36, 62), Nothing);
        page.RoundButton("Icons/Gear", TopRight(328, 62), Nothing);
        // An empty action differs from none: the counter draws its plus and can be pressed just
        // when it gets an action.
        page.Counter("Icons/Coin", TopRight(36, 62), 1240, Nothing);
        page.Logo();
        page.Shortcut("Icons/Calendar", "Daily", TopLeft(42, 550), Nothing).Node.Badge(1);
        page.Shortcut("Icons/Trophy", "Cup", TopLeft(42, 760), Nothing);
        page.Shortcut("Icons/Crown", "Pass", TopLeft(42, 970), Nothing);
        page.Shortcut("Icons/Puzzle", "Jigsaw", TopRight(42, 550), Nothing);
        page.Shortcut("Icons/Cards", "Cards", TopRight(42, 760), Nothing);
        page.Shortcut("Shop/Pig", "Bank", TopRight(42, 970), Nothing);
        // Fill and caption are independent, so 0.6 must be kept equal to 3 / 5 by hand.
        page.ProgressBar(Bottom(574), 620, 0.6f, "3 / 5").Node.Picture("Icons/Gift", Right(-50, up: 6), 116);
        page.Button(Skin.Gold, "Level 12", Bottom(290), Nothing, 640, 210);
    }

    [GalleryPage("Screen: game", IsScreen = true)]
    static void Game(Node page)
    {
        page.Landscape();
        page = page.Frame();
        page.RoundButton(Sign.Back, "Back", TopLeft(36, 60), Nothing);
        page.Title("Level 12", Top(70), 60);
        page.Counter("Icons/Coin", TopRight(36, 62), 480, Nothing);
        var board = page.Panel(Top(200), (984, 700));
        // Tiles are 104 wide and the step is 112, which leaves 8 between them. The six run from
        // 156 to 820 on a board 984 wide.
        for (var i = 0; i < 6; i++)
            board.Tile("STREAM"[i..(i + 1)], TopLeft(156 + 112 * i, 32), gold: true);
        Word(board, "TEA", 44, 0);
        Word(board, "SEA", 44, 1);
        Word(board, "    ", 44, 2);
        Word(board, "TEAM", 44, 3);
        Word(board, "MEAT", 512, 0);
        Word(board, "    ", 512, 1);
        Word(board, "    ", 512, 2);
        Word(board, "    ", 512, 3);
        page.RoundButton("Icons/Book", Left(40, up: -192), Nothing);
        page.RoundButton("Icons/Gift", Right(40, up: -192), Nothing);
        Wheel(page.Plate(Plates.Disc, Bottom(268), (624, 624)).Node);
        page.Plate(Plate.Round(Skin.Gold), Bottom(878), (280, 92)).Node.Heading("MAST", Middle(), color: Palette.Umber);
        page.ToolButton("Icons/Bulb", Bottom(72, right: -250), Nothing).ShowCount(3);
        page.ToolButton("Icons/Hand", Bottom(72), Nothing).ShowPrice(480);
        page.ToolButton("Icons/Wand", Bottom(72, right: 250), Nothing).ShowPrice(720);
    }

    [GalleryPage("Screen: win", IsScreen = true)]
    static void Win(Node page)
    {
        page.Landscape();
        page.Dim();
        page.Shine(Top(640));
        page.Title("Well done!", Top(180), 130);
        page.Picture("Icons/Trophy", Top(400), 420);
        var card = page.Card("Set 3", (860, 560), Top(900));
        card.ProgressBar(TopLeft(100, 130), 560, 0.8f, "4 / 5", onCard: true).Node.Picture("Icons/Gift", Right(-124), 120);
        var prize = card.Plate(Plates.Inset, Top(250), (660, 120)).Node;
        prize.Picture("Icons/Coin", Left(140), 96);
        prize.Text("+12", Left(280), 76, Palette.Bronze, width: 200);
        card.Picture("Shop/Pig", Top(405, right: -240), 92);
        card.Text("+240", Top(500, right: -240), 40, width: 200);
        card.Picture("Icons/Crown", Top(405), 92);
        card.Text("+7", Top(500), 40, width: 200);
        card.Picture("Icons/Puzzle", Top(405, right: 240), 92);
        card.Text("+1", Top(500, right: 240), 40, width: 200);
        page.Button(Skin.Green, "Next", Top(1540), Nothing, 580, 190);
    }

    static void Wheel(Node wheel)
    {
        const string letters = "MASTER";
        var line = wheel.Part("Line", Middle()).Add(new Line { Color = Skin.Gold.Foot, Width = 26 });
        var places = new Vector2[letters.Length];
        for (var i = 0; i < letters.Length; i++)
        {
            // Six letters stand 360 / 6 = 60 degrees apart on a radius of 205: index 0 gives (0,
            // 205), index 1 about (-178, 103).
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / letters.Length);
            places[i] = new Vector2(-sin, cos) * 205;
            var letter = wheel.Part("Letter", Middle(places[i].X, places[i].Y), (146, 152));
            // The first four letters, MAST, are the chosen ones. The same 4 decides the plate, the
            // letter's colour and the line's points, and Game writes the word out as text, so
            // these change together.
            if (i < 4)
                letter.Plate(Plates.GoldTile with { Roundness = 0.5f }, Fill());
            letter.Heading(letters[i..(i + 1)], Middle(up: 3), 100, i < 4 ? Palette.White : Palette.Ink);
        }
        line.Points = places.AsSpan(0, 4);
        wheel.RoundButton("Icons/Shuffle", Middle(), Nothing, plate: Plates.Inset);
    }

    /// <summary>
    /// Draws one row; a space stands for a letter not found yet and becomes an empty cell. Four
    /// letters from 512 end at 512 + 336 + 104 = 952, within the board's 984; a fifth would overrun
    /// it.
    /// </summary>
    static void Word(Node board, string letters, float left, int row)
    {
        for (var i = 0; i < letters.Length; i++)
        {
            var place = TopLeft(left + 112 * i, 168 + 124 * row);
            if (letters[i] == ' ')
                board.Cell(place);
            else
                board.Tile(letters[i..(i + 1)], place);
        }
    }

    static void Nothing()
    {
    }
}
