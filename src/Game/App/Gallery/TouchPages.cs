/*
 * Tries scrolling, dragging, sliding, a moving spotlight and system dialogs, each on its own page.
 * The pages are independent, but Piece and Slot work as a pair: a slot that receives a piece
 * changes the piece's Home, and the piece flies to Home when the drag ends. This relies on OnDrop
 * running before OnEndDrag.
 */
using System.Numerics;

namespace Kestrane.Game.App.Gallery;

/// <summary>What is scrolled, dragged and pointed at.</summary>
static class TouchPages
{
    [GalleryPage("Lists")]
    static void Lists(Node page)
    {
        var panel = page.Panel(Fill(40), default);
        var list = panel.List(at => at.Fill(30, 30, 60, 190));
        // Lies within the vertical list, so it scrolls only sideways.
        var strip = list.Content.Part("Strip", Middle(), (0, 200)).Add(new ScrollView { Horizontal = true, Vertical = false });
        strip.Content.Add(new StackLayout { Spacing = 16, Align = Align.Left });
        strip.Content.Add(new FitContent { Width = true });
        // Every fifth letter is gold: A, F, K, P, U and Z.
        for (var i = 0; i < 26; i++)
            strip.Content.Tile($"{(char)('A' + i)}", Middle(), 150, gold: i % 5 == 0);
        for (var i = 1; i <= 40; i++)
            list.Content.Button(Skin.Violet, $"Row {i}", Middle(), () => { }, height: 140);

        // The next line pins the track to the right edge, 20 wide. It repeats the margins of this
        // fill: the height is less by 30 + 190 = 220, and the middle lies (190 - 30) / 2 = 80
        // higher.
        var track = panel.Plate(Plates.Inset, at => at.Fill(top: 30, bottom: 190)).Node;
        (track.AnchorMin, track.SizeDelta, track.Position) = (new(1, 0), new(20, -220), new(-30, 80));
        var handle = track.Plate(Plate.Round(Skin.Gold), Fill()).Node;
        track.Add(new ScrollBar { View = list, Handle = handle });
        // The row is looked up by a name equal to its label, so a change to the labels above has
        // to be made here too.
        panel.Button(Skin.Green, "To row 20", Bottom(30), () => list.Centre(list.Content.Child("Row 20")!), height: 130);
    }

    [GalleryPage("Dragging")]
    static void Dragging(Node page)
    {
        page.Text("Put the letters in their places", Top(60), 48, Palette.White);
        // Six cells 150 apart run from -375 to 375, which centres the row. The pieces below use
        // the same steps.
        for (var i = 0; i < 6; i++)
            page.Cell(Middle(-375 + 150 * i, 200), 140).Node.Add(new Slot());
        for (var i = 0; i < 6; i++)
            page.Tile("TREAMS"[i..(i + 1)], Middle(-375 + 150 * i, -200), 140).Node.Add(new Piece());
    }

    [GalleryPage("Filling")]
    static void Filling(Node page)
    {
        var pictures = new List<Image>();
        foreach (var kind in (FillKind[])[FillKind.Horizontal, FillKind.Vertical, FillKind.Radial])
        {
            // The place comes from the enum's number, so the kind with value 2 is in the middle.
            var picture = page.Picture("Icons/Gift", Top(80, right: 330 * ((int)kind - 2)), 280);
            picture.Fill = kind;
            pictures.Add(picture);
        }
        var pattern = page.Part("Pattern", Top(460), (900, 260)).Add(new Pattern { Picture = pictures[0].Picture, Zoom = 0.3f });
        var line = page.Part("Line", Top(800), (900, 200)).Add(new Line { Width = 26, Color = Palette.Badge });

        var track = page.Plate(Plates.Panel with { Corner = 0.5f }, Top(1140), (800, 100)).Node;
        var way = track.Part("Way", at => at.Fill(left: 50, right: 50));
        var slider = track.Add(new Slider { Handle = way.Plate(Plate.Round(Skin.Gold), Middle(), (96, 96)).Node });
        // Added before the first value is set, so that a change raised by it reaches Show.
        slider.OnChanged.Add(Show);
        slider.Value = 0.7f;

        void Show(float part)
        {
            foreach (var picture in pictures)
                picture.FillAmount = part;
            pattern.Offset = new(300 * part, 0);
            // The line widens with the slider: at 0.7 its points are at -400, -120 and 160, and at
            // 1 it ends at 400.
            line.Points = [new(-400, -80), new(-400 + 400 * part, 80), new(-400 + 800 * part, -80)];
        }
    }

    [GalleryPage("Spotlight")]
    static void Spotlights(Node page)
    {
        var shown = 0;
        var buttons = new List<PushButton>();
        // The gallery leaves 180 free above and below a page's body. The negative margins stretch
        // the dimming over both.
        var light = page.Part("Dim", at => at.Fill(top: -180, bottom: -180)).Add(new Spotlight { Centre = new(0.5f, 1) });
        for (var i = 0; i < 3; i++)
            buttons.Add(page.Button(Skin.Gold, $"Number {i + 1}", Top(200 + 400 * i), Next));
        // Next needs the light, so it is made before the buttons and then raised above them.
        light.Node.BringToFront();
        Next();

        void Next()
        {
            var button = buttons[shown++ % buttons.Count].Node;
            var screen = light.Node.Size;
            // The radius is a share of the light's size, so dividing by it keeps the spot at 380
            // by 190.
            light.Radius = new Vector2(380, 190) / screen;
            // Turns the button's middle into a share of the light's height, counted from below.
            // The 180 is the light's extra part above the body. With Position.Y at -200, a button
            // 160 high and a light 1840 high, it is 1 - (180 + 200 + 80) / 1840 = 0.75.
            var height = 1 - (180 - button.Position.Y + button.Height / 2) / screen.Y;
            light.Change(static light => light.Centre.Y, static (light, y) => light.Centre = new(0.5f, y), height, 0.4);
        }
    }

    [GalleryPage("System dialog")]
    static void Dialogs(Node page)
    {
        var answer = page.Text("", Top(60), 48, Palette.White);
        page.Button(Skin.Gold, "Tell", Top(200), () => Tell(SystemCard.Show("Update", "There is a new version of the game.")));
        page.Button(Skin.Green, "Ask", Top(440), () => Tell(SystemCard.Show(
            "No connection", "The server does not answer. Your progress is safe on this device.", "Try again", "Later",
            canCancel: true)));

        void Tell(SystemDialog dialog) => dialog.OnClosed.Add(given => answer.Text = $"The answer was {given}");
    }

    /// <summary>Follows the finger, and goes home unless a slot takes it.</summary>
    sealed class Piece : Component, IDragHandler
    {
        /// <summary>
        /// Where the piece goes when it is let go: its first place, until a slot puts its own
        /// there.
        /// </summary>
        public Vector2 Home { get; set; }

        public void OnBeginDrag(Touch touch)
        {
            Node.BringToFront();
            // The dragged piece lies under the finger, so it must let touches through for the slot
            // beneath to be found. OnEndDrag relies on the group added here.
            Node.GetOrAdd<FadeGroup>().BlocksTouches = false;
            Node.ScaleTo(1.15f, 0.1);
        }

        public void OnDrag(Touch touch) => Node.WorldPosition += touch.Delta;

        public void OnEndDrag(Touch touch)
        {
            Node.Get<FadeGroup>()!.BlocksTouches = true;
            Node.ScaleTo(1, 0.1);
            Node.MoveTo(Home, 0.2).Ease(Ease.OutBack);
        }

        /// <summary>
        /// Read once at creation, so the node must have its place before the component is added.
        /// </summary>
        protected override void OnCreated() => Home = Node.Position;
    }

    sealed class Slot : Component, IDropHandler
    {
        public void OnDrop(Touch touch)
        {
            // The position can be taken over as it is, because slots and pieces are placed from
            // the middle of the same page. Anything else that is dropped is ignored.
            if (touch.Dragged is Piece piece)
                piece.Home = Node.Position;
        }
    }
}
