/*
 * Finds the static methods marked with GalleryPage and shows them one at a time on a single
 * canvas. Build puts the scene on a root node, and OnCreated then makes the canvas and opens the
 * list. Buttons, arrow keys and the back key all end in Show(int), which records the page in
 * shown, clears the canvas and builds the new content. Nothing on a page outlives that step, so a
 * page starts afresh at each visit.
 */
using System.Reflection;
using Kestrane.Game.Core.Commerce.Ads;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.App.Gallery;

/// <summary>Shows every control and effect by itself, on pages to leaf through, also by the arrow keys.</summary>
public sealed class GalleryScene : Component, IKeyHandler
{
    public const string Name = "Gallery";

    /// <summary>
    /// The search through the assembly runs once, at first use. CreateDelegate throws for a marked
    /// method that does not take one Node and return void, and a single such method makes the whole
    /// list fail. Sorting by name fixes the order in which the pages are turned.
    /// </summary>
    static readonly Lazy<(GalleryPageAttribute Info, Action<Node> Build)[]> pages = new(() =>
        [.. from type in typeof(GalleryScene).Assembly.GetTypes()
            from method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
            let info = method.GetCustomAttribute<GalleryPageAttribute>()
            where info is not null
            orderby info.Name
            select (info, method.CreateDelegate<Action<Node>>())]);

    Node canvas = null!;
    /// <summary>
    /// Index into pages, or -1 for the list. FindIndex also returns -1 for a name it does not find,
    /// so an empty or unknown name opens the list.
    /// </summary>
    int shown = -1;

    /// <summary>All pages, in order.</summary>
    public static IReadOnlyList<string> Pages => [.. pages.Value.Select(page => page.Info.Name)];

    [DebugOption("Gallery")]
    static void OpenGallery() => Fader.Load(Name);

    public static void Build(Node root) => new Node("Gallery", root).Add<GalleryScene>();

    /// <summary>Shows a page, or the list of all.</summary>
    public void Show(string page = "") => Show(Array.FindIndex(pages.Value, known => known.Info.Name == page));

    public bool OnKey(in InputEvent key)
    {
        // Other keys are reported as not handled, and so are the arrows while something covers the
        // screen, so the page beneath does not turn.
        if (key.Key is not (Key.Left or Key.Right) || BackKey.IsScreenCovered)
            return false;
        Turn(key.Key == Key.Left ? -1 : 1);
        return true;
    }

    protected override void OnCreated()
    {
        canvas = Node.Canvas("Page");
        BackKey.Add(this, GoBack);
        GameAdManager.Instance.HideBanner(true);
        Show();
    }

    /// <summary>
    /// Takes the key focus only while nobody holds it. Checking at each update wins it back once
    /// another holder has let go.
    /// </summary>
    protected override void OnUpdate() => KeyFocus.Target ??= this;

    /// <summary>
    /// Steps back from a page to the list, and from the list to the game if one is available.
    /// Otherwise it returns false, to say that the key was not used.
    /// </summary>
    bool GoBack()
    {
        if (shown >= 0)
            Show();
        else if (QVGameManager.Available)
            Fader.Load(SceneNames.Game);
        else
            return false;
        return true;
    }

    void Turn(int by)
    {
        // From the list, one way leads to the first page and the other to the last.
        var from = by < 0 ? Math.Max(shown, 0) : shown;
        // Adding the length keeps the sum from being negative. With 30 pages, going back from page
        // 0 gives 29 % 30 = 29. From the list, forward gives (-1 + 1 + 30) % 30 = 0, and back
        // starts at 0 instead of -1, so it gives 29 and not 28.
        Show((from + by + pages.Value.Length) % pages.Value.Length);
    }

    void Show(int page)
    {
        shown = page;
        canvas.DestroyChildren();
        if (page < 0)
        {
            ShowList();
            return;
        }
        var (info, build) = pages.Value[page];
        // A screen page gets the whole canvas, with no title or page buttons that would alter its
        // look. A faint menu button leads back, and the arrow keys still turn.
        if (info.IsScreen)
        {
            build(canvas.Part("Body", Fill()));
            canvas.RoundButton(Sign.Menu, "All pages", BottomRight(20, 20), () => Show(), 96)
                .Node.Add(new FadeGroup { Alpha = 0.4f });
            return;
        }
        canvas.Landscape();
        var body = canvas.Part("Body", at => at.Fill(top: 180, bottom: 180));
        // Without a game the page's method is not called at all. The title and the buttons below
        // are still added, so one can leaf on.
        if (info.NeedsGame && !QVGameManager.Available)
            ShowWay(body);
        else
            build(body);
        canvas.Title(info.Name, Top(56), 72);
        canvas.RoundButton(Sign.Menu, "All pages", TopLeft(40, 40), () => Show());
        canvas.RoundButton(Sign.Back, "Page before", BottomLeft(60, 60), () => Turn(-1)).ForQuickTaps();
        canvas.RoundButton(Sign.Next, "Next page", BottomRight(60, 60), () => Turn(1)).ForQuickTaps();
    }

    static void ShowWay(Node page)
    {
        page.Text("This page needs a started game. Open the gallery from its console: F12, Gallery.", Top(60), 48, Palette.White,
            lines: 3);
        page.Button(Skin.Gold, "Start the game", Top(300), () => Fader.Load(SceneNames.Preload), 760);
    }

    void ShowList()
    {
        canvas.Landscape();
        canvas.Title("Gallery", Top(70), 110);
        var list = canvas.Part("List", at => at.Fill(top: 260)).Add<ScrollView>().Content;
        list.Add(new GridLayout
        {
            CellSize = new(470, 120),
            Spacing = new(30),
            Columns = 2,
            Align = Align.Upper,
            Padding = new(0, 0, 0, 60),
        });
        list.Add(new FitContent { Height = true });
        foreach (var name in Pages)
            list.Button(Skin.Violet, name, Middle(), () => Show(name));
    }
}
