/*
 * Lists either the debug options or the recorded service traffic, narrowed to the typed words.
 * Open picks the page and empties the search, and Show then rebuilds the items; typing leads to
 * Show as well. Keys come here first: those that steer the sheet are used, and the rest go on to
 * the text field. The chosen index only has meaning for the current items, so a rebuild resets it.
 */
using Kestrane.Services;

namespace Kestrane.Game.App.DevTools;

/// <summary>
/// The console's sheet: a list that shrinks to what holds the words being typed. The arrow keys choose one of its items, Enter
/// uses it.
/// </summary>
sealed class DebugSheet : LayoutRule, IKeyHandler
{
    const float Width = 1080;
    const int MostRecords = 50;

    TextField filter = null!;
    ScrollView list = null!;
    Image options = null!;
    Image records = null!;
    Image page = null!;
    SheetItem[] items = [];
    int chosen;
    /// <summary>
    /// Raised when a record is added and cleared by Show, so several records between two updates
    /// cost one rebuild.
    /// </summary>
    bool hasNewRecords;

    public void Toggle()
    {
        Node.ActiveSelf = !Node.ActiveSelf;
        if (!Node.ActiveSelf)
            return;
        // The slide starts one sheet height away from its resting place, so the layout has to
        // settle that height first.
        Layout.Now(Node);
        Node.Position = new(0, -Node.Height);
        Node.MoveTo(default, 0.2).Ease(Ease.OutCubic).Unscaled();
    }

    /// <summary>Shows what passed between the game and one of its services.</summary>
    public void OpenRecords(string service)
    {
        // Open empties the filter, so the service name can only be filled in afterwards. It stays
        // selected, and the next typing replaces it.
        Open(records);
        filter.Text = service;
        filter.Select(0, service.Length);
        Show();
    }

    // A touch brings the keys here, and they are shared with the field.
    public void OnFocusGained() => filter.OnFocusGained();

    public void OnFocusLost() => filter.OnFocusLost();

    public void OnText(string text) => filter.OnText(text);

    public bool OnKey(in InputEvent key)
    {
        switch (key.Key)
        {
            case Key.Up or Key.Down:
                Choose(chosen + (key.Key == Key.Up ? -1 : 1));
                return true;
            case Key.Enter:
                // An empty list has no item at this index; the lookup then gives null and Enter
                // does nothing.
                items.ElementAtOrDefault(chosen)?.Use();
                return true;
            case Key.Tab:
                Open(page == options ? records : options);
                return true;
            case Key.Escape:
                Toggle();
                return true;
            // DebugConsole watches F12 by itself. Toggling here too would undo its toggle at once.
            case Key.F12:
                return false;
            default:
                return filter.OnKey(key);
        }
    }

    protected override void OnCreated()
    {
        Node.Plate(SheetParts.Ground, at => at.Fill(bottom: -60));
        var field = Node.Plate(SheetParts.Hole, TopLeft(30, 24), (580, 100)).Node;
        filter = field.Entry("Search", at => at.Fill(24, 4, 24, 4));
        filter.Hint = "Type to search";
        filter.CatchesTouches = false;
        filter.OnChanged.Add(_ => Show());
        options = PageButton("Options", 234);
        records = PageButton("Records", 30);
        list = Node.List(at => at.Fill(30, 140, 30, 96), spacing: 12);
        var help = Node.Part("Help", Bottom(24), (860, 50));
        const string keys = "F12 opens and closes, Tab turns the page, arrows choose, Enter uses";
        help.Print(keys, Fill(), SheetParts.Faint).Align = Align.Middle;
        ServiceRecords.OnAdded.Add(() => hasNewRecords = true);
        // Comes last because Open needs the field, both page buttons and the list.
        Open(options);
    }

    // What is typed next takes the place of the last search.
    protected override void OnEnabled()
    {
        base.OnEnabled();
        filter.Select(0, filter.Text.Length);
    }

    protected override void OnUpdate()
    {
        KeyFocus.Target ??= this;
        // While someone reads further down, the flag stays set, and the list catches up once they
        // are back at the top.
        if (hasNewRecords && page == records && !IsReading)
            Show();
    }

    // Beside the game where there is room, else below it.
    protected override void Arrange()
    {
        var room = Node.Parent!.Size;
        // A parent of 2400 by 1000 is wider than two sheets and gives a height of 970; one of 1200
        // by 2000 gives 1360.
        Node.Size = new(Width, room.Y * (room.X > 2 * Width ? 0.97f : 0.68f));
    }

    // Further down in the list, which new items would take away.
    bool IsReading => chosen > 0 || list.Scrolled.Y < 0.99f;

    Image PageButton(string name, float right)
    {
        var node = Node.Part(name, TopRight(right, 24), (194, 100));
        var plate = node.Plate(SheetParts.Line, Fill());
        plate.Node.Print(name, Fill()).Align = Align.Middle;
        // The plate returned here also stands for its page: Open and Show compare it with the
        // options and records fields.
        Buttons.Pressable(node, plate.Node, () => Open(plate));
        return plate;
    }

    void Open(Image button)
    {
        page = button;
        filter.Text = "";
        filter.Select(0, 0);
        options.Painting = page == options ? SheetParts.Action : SheetParts.Line;
        records.Painting = page == records ? SheetParts.Action : SheetParts.Line;
        Show();
    }

    void Show()
    {
        hasNewRecords = false;
        list.Content.DestroyChildren();
        var wantedOptions = DebugOptions.Current.Where(option => IsWanted($"{option.Category} {option.Name}"));
        var wantedRecords = ServiceRecords.Recent.Reverse().Where(record => IsWanted($"{record.Service} {record}"));
        // The limit is applied after the search, so it counts matching records, taken from the end
        // of the recent ones.
        items = [.. page == options
            ? OptionPage.Build(list.Content, wantedOptions)
            : RecordPage.Build(list.Content, wantedRecords.Take(MostRecords))];
        if (items.Length == 0)
            list.Content.Part("Nothing", Top(), (0, 100)).Print("Nothing found", Fill(), SheetParts.Faint).Align = Align.Middle;
        list.Scrolled = new(0, 1);
        // Must be reset before Choose, which first unmarks the item at the old index: an index of
        // 7 would be out of range in a new list of 3.
        chosen = 0;
        Choose(0);
    }

    /// <summary>
    /// Each word must occur somewhere, in any order and case. An empty search splits into one empty
    /// word, which every text contains, so everything is listed.
    /// </summary>
    bool IsWanted(string text) =>
        filter.Text.Split(' ').All(word => text.Contains(word, StringComparison.OrdinalIgnoreCase));

    void Choose(int item)
    {
        if (items.Length == 0)
            return;
        items[chosen].IsChosen = false;
        // Stops at both ends instead of wrapping: Up on the first item asks for -1 and gets 0.
        chosen = Math.Clamp(item, 0, items.Length - 1);
        items[chosen].IsChosen = true;
        // A request for item 0 skips the centring, so a list that Show has just rebuilt stays at
        // its top.
        if (item != 0)
            list.Centre(items[chosen].Node);
    }
}
