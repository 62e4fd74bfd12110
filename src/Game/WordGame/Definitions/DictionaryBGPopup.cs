namespace Kestrane.Game.WordGame.Definitions;

/// <summary>
/// The found words side by side, a page each. It is only hidden when it closes, so that its pages keep their texts.
/// </summary>
sealed class DictionaryBGPopup : QVWindow
{
    readonly List<string> words = [];
    ScrollSnapRect pager = null!;
    Label headerWordText = null!;
    Button previous = null!;
    Button next = null!;

    public int PageCount => words.Count;

    protected override bool DestroyOnClose => false;

    public void AddPage(string word)
    {
        words.Add(word);
        pager.View.Content.Part(word, Middle()).Add(new WordPanel(word));
        pager.NewPageAdded();
    }

    protected override void OnCreated()
    {
        var card = Card("Dictionary", (940, 890), (1200, 820));
        var tile = card.Plate(Plates.GoldTile, Top(140), (540, 140)).Node;
        tile.Sticker("Avatars/Owl", Left(-156, up: 4), 150);
        tile.Sticker("Icons/Book", Right(-160), 140).Rotation = -8;
        headerWordText = tile.Heading("", at => at.Fill(20, 0, 20, 8), 96, Palette.Umber);
        headerWordText.IsVerbatim = true;
        Place sheet = at => at.Fill(30, 310, 30, 166);
        pager = card.Pager(new ScrollSnapRect(), sheet);
        pager.OnPageChanged.Add(OnPageChanged);
        card.Part("Swipe area", sheet).Add<Touchable>().Node.Add(new IQVDragController(pager));
        card.Dots(pager, Bottom(70), 560, Plates.Track.Top);
        previous = card.RoundButton(Sign.Back, "Previous", BottomLeft(50, 40), pager.PreviousScreen, plate: Plates.Token);
        next = card.RoundButton(Sign.Next, "Following", BottomRight(50, 40), pager.NextScreen, plate: Plates.Token);
    }

    void OnPageChanged(int page)
    {
        (previous.Node.ActiveSelf, next.Node.ActiveSelf) = (page > 0, page < words.Count - 1);
        if (headerWordText.Text != words[page])
            headerWordText.Node.PopIn();
        headerWordText.Text = words[page];
    }

    [GalleryPage("Dictionary")]
    static void ShowInGallery(Node page)
    {
        var handler = page.Add<DictionaryHandler>();
        Array.ForEach(["TEA", "THINK", "KNIGHT"], handler.AddNewWordPanel);
        page.Button(Skin.Gold, "Dictionary", Top(100), handler.Show);
    }
}
