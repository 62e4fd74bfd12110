/*
 * Builds gallery pages on which the kit's controls can be seen and tried. Each method gets a page
 * node and places its controls at fixed distances from the edges. Handlers change a text or a
 * control on the same page, so that a press is seen to arrive. The pages share no state and can be
 * changed one by one.
 */
namespace Kestrane.Game.App.Gallery;

/// <summary>The kit's controls, each with its states.</summary>
static class ControlPages
{
    [GalleryPage("Buttons")]
    static void ButtonStates(Node page)
    {
        var text = page.Text("Press one", Top(20), 48, Palette.White);
        page.Button(Skin.Gold, "Level 12", Top(110), () => Say("Gold"), 640, 210);
        page.Button(Skin.Green, "Next", Top(360), () => Say("Green"));
        page.Button(Skin.Violet, "Everything else", Top(580), () => Say("Violet"));
        // "Never was pressed" would show that a disabled button still lets presses through.
        page.Button(Skin.Gold, "Not now", Top(800), () => Say("Never")).Interactable = false;
        page.Button(Skin.Green, "A text that is much longer than its button", Top(1020), () => Say("Long"));
        page.RoundButton("Icons/Gear", Top(1260, right: -260), () => Say("Gear"));
        page.RoundButton(Sign.Pause, "Pause", Top(1260, right: -90), () => Say("Pause"));
        page.SignButton(Skin.Blue, Sign.Info, "Info", Top(1260, right: 90), () => Say("Info")).Node.Badge(3);
        page.CloseButton(Top(1260, right: 260), () => Say("Close"));

        void Say(string what) => text.Text = what + " was pressed";
    }

    [GalleryPage("Counters and bars")]
    static void Counts(Node page)
    {
        // The coins get an action, though an empty one, and the gems none, so that both kinds of
        // counter can be compared.
        var coins = page.Counter("Icons/Coin", Top(60, right: -250), 480, () => { });
        var gems = page.Counter("Icons/Gem", Top(60, right: 250), 7);
        var badge = page.Panel(Top(240), (160, 160)).Badge(98);
        var dark = page.ProgressBar(Top(480), 700, 0.2f, "1 / 5");
        var light = page.Card("", (860, 200), Top(620)).ProgressBar(Middle(), 700, 0.2f, "1 / 5", onCard: true);
        page.Button(Skin.Green, "More", Bottom(60, right: 230), () => Change(1), 420);
        page.Button(Skin.Violet, "Less", Bottom(60, right: -230), () => Change(-1), 420);

        void Change(int by)
        {
            coins.CountTo(coins.Value + 1250 * by);
            gems.CountTo(gems.Value + by);
            badge.Count += by;
            foreach (var bar in (ProgressBar[])[dark, light])
            {
                // Turns the share back into whole fifths, so rounding errors do not add up: 0.2 is
                // step 1, "More" makes it 2, and the bar moves to 0.4 and reads "2 / 5". The clamp
                // keeps it between 0 and 5.
                var step = Math.Clamp(MathF.Round(bar.Value * 5) + by, 0, 5);
                bar.MoveTo(step / 5);
                bar.Text = $"{step} / 5";
            }
        }
    }

    [GalleryPage("Letter tiles")]
    static void Tiles(Node page)
    {
        var panel = page.Panel(Top(60), (984, 560));
        // Both strings must have at least seven letters of one char each, as every pass cuts out
        // one char. Columns are 112 apart, from 100 to 772. The last gold tile pops in at 0.3,
        // just when the second row begins.
        for (var i = 0; i < 7; i++)
        {
            panel.Tile("KESTREL"[i..(i + 1)], TopLeft(100 + 112 * i, 50), gold: true).Node.PopIn(i * 0.05);
            panel.Tile("ÄÇÑØŁŠŒ"[i..(i + 1)], TopLeft(100 + 112 * i, 190)).Node.PopIn(0.3 + i * 0.05);
            panel.Cell(TopLeft(100 + 112 * i, 330));
        }
        page.Tile("Q", Top(700, right: -200), 260);
        page.Tile("W", Top(700, right: 200), 260, gold: true);
    }

    [GalleryPage("Cards")]
    static void Cards(Node page)
    {
        var card = page.Card("Piggy bank", (860, 800), Top(20));
        card.Picture("Shop/Pig", Top(130), 380);
        // The share is given apart from the text and must be kept in step with it: 2,520 / 3,600 =
        // 0.7.
        card.ProgressBar(Top(540), 640, 0.7f, "2,520 / 3,600", onCard: true);
        card.Text("It fills with every level that you win.", Top(650), 40);
    }

    [GalleryPage("Settings and lists")]
    static void SettingsAndLists(Node page)
    {
        var card = page.Card("Settings", (960, 1380), Top());
        var text = card.Text("", Bottom(30), 36);
        // The bottom margin of 100 keeps the list clear of the text below, into which the controls
        // report.
        var list = card.List(at => at.Fill(left: 40, top: 140, right: 40, bottom: 100));
        // The row's right margin keeps its words clear of the control: a slider 420 wide, 40 from
        // the edge, takes 460 of the 480.
        list.Row("Icons/Sound", "Sounds", right: 480).Slider("Sounds", Right(40), 420, 0.7f, Count);
        list.Row("Icons/Music", "Music", right: 480).Slider("Music", Right(40), 420, 0.4f, Count);
        list.Row("Icons/Bell", "Reminders", "One a day at most", right: 220).Switch("Reminders", Right(40), true, Say);
        list.Row("Icons/Hand", "Vibration", right: 220).Switch("Vibration", Right(40), false, Say);
        foreach (var (animal, name) in ((string, string)[])[("Fox", "Ada"), ("Owl", "Grace"), ("Bear", "Alan"), ("Cat", "Joan")])
        {
            // Each pass has its own name, so every button reports the row it stands in.
            list.Row($"Avatars/{animal}", name, "Level 12", right: 300)
                .Button(Skin.Green, "Visit", Right(30), () => text.Text = name, 230, 110);
        }

        void Say(bool on) => text.Text = on ? "On" : "Off";

        void Count(float value) => text.Text = value.ToString("P0");
    }

    [GalleryPage("Lettering")]
    static void Lettering(Node page)
    {
        page.Title("Well done!", Top(40), 150);
        page.Title("Gold outline", Top(240), 90, Skin.Gold.Lip);
        var card = page.Card("Title of a card", (960, 900), Top(400));
        card.Text("Strong text for numbers: 1,234,567", Top(140));
        card.Text("A longer text breaks into lines and keeps its distance from the edges of its card.", Top(230), lines: 3);
        card.Text("<color=#C2640C>Gold</color>, <b>bold</b> and <size=130%>large</size> words", Top(430), 48);
        // Mixes scripts in one text, to show whether letters beyond the Latin ones are found and
        // joined properly.
        card.Text("नमस्ते दुनिया · Größe · ¿Qué? · Ação", Top(530), 48);
        card.Text("★ → ∞ ✓ 🔒 🔨", Top(630), 60);
        card.Text("Captions are the smallest texts.", Top(740), 32);
    }

    [GalleryPage("Landscapes")]
    static void Landscapes(Node page)
    {
        // The picture goes into the page's parent, not the page itself, so this page needs a
        // parent. The index then sets its place among the other children there.
        var picture = page.Parent!.Landscape();
        picture.Node.SiblingIndex = 1;
        var names = page.Part("Names", Bottom(20), (1000, 300));
        // Four cells of 230 and three gaps of 24 take 992 of the 1000 in width.
        names.Add(new GridLayout { CellSize = new(230, 120), Spacing = new(24), Columns = 4, Align = Align.Upper });
        // Only the painting is exchanged, so one picture serves all names and keeps its place.
        foreach (var name in Background.Names)
            names.Button(Skin.Violet, name, Middle(), () => picture.Painting = Background.Named(name));
    }
}
