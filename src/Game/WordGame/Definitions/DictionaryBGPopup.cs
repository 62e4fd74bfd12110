/*
 * Shows the found words on swipeable pages under a header that spells the current word in tiles.
 * DictionaryHandler opens the window first and then adds a page for each word beyond PageCount, so
 * reopening builds only the missing ones. The pager reports page changes to OnPageChanged, which
 * updates the arrows and the header.
 */
using Kestrane.Game.Ui.Mascots;

namespace Kestrane.Game.WordGame.Definitions;

/// <summary>
/// The found words side by side, a page each. It is only hidden when it closes, so that its pages keep their texts.
/// </summary>
sealed class DictionaryBGPopup : QVWindow
{
    const float LargestTileStep = 124;

    readonly List<string> words = [];
    ScrollSnapRect pager = null!;
    Node header = null!;
    Button previous = null!;
    Button next = null!;

    public int PageCount => words.Count;

    protected override bool DestroyOnClose => false;

    /// <summary>
    /// Needs the pager that OnCreated builds, so the window must have been opened. The word joins
    /// the list first because OnPageChanged looks it up there by page number.
    /// </summary>
    public void AddPage(string word)
    {
        words.Add(word);
        pager.View.Content.Part(word, Middle()).Add(new WordPanel(word));
        pager.NewPageAdded();
    }

    protected override void OnCreated()
    {
        var card = Card("Dictionary", (980, 1000), (1300, 880), CardLook.Violet);
        var shelf = card.Framed(FramedPanel.Violet, Top(130), (892, 170)).Node;
        Mascot.Build(shelf, Mood.Curious, BottomLeft(6, 8), 190);
        header = shelf.Part("Word", at => at.Fill(left: 190, right: 24));

        Place sheet = at => at.Fill(30, 334, 30, 166);
        pager = card.Pager(new ScrollSnapRect(), sheet);
        pager.OnPageChanged.Add(OnPageChanged);
        card.Part("Swipe area", sheet).Add<Touchable>().Node.Add(new IQVDragController(pager));
        card.Dots(pager, Bottom(70), 560, Plates.Track.Top);
        (previous, next) = card.Arrows(pager, BottomLeft(50, 40), BottomRight(50, 40));
    }

    /// <summary>
    /// The arrows stop at both ends: of three pages, page 0 hides the previous arrow and page 2 the
    /// next one.
    /// </summary>
    void OnPageChanged(int page)
    {
        (previous.Node.ActiveSelf, next.Node.ActiveSelf) = (page > 0, page < words.Count - 1);
        // The header node's name records which word it spells, so a repeated report for the same
        // word neither rebuilds the tiles nor replays their animation.
        if (header.Name != words[page])
            ShowWord(words[page]);
    }

    void ShowWord(string word)
    {
        header.Name = word;
        header.DestroyChildren();
        // Long words shrink to fit: at a width of 678, KNIGHT gets a step of 113, while TEA would
        // get 226 and is held to 124.
        var step = Math.Min(LargestTileStep, header.Width / word.Length);
        foreach (var (place, letter) in word.Index())
        {
            var right = FromMiddle(place, word.Length) * step;
            header.Tile($"{letter}", Middle(right), step * 0.94f, gold: true).Node.PopIn(place * 0.03);
        }
    }

    [GalleryPage("Dictionary")]
    static void ShowInGallery(Node page)
    {
        var handler = page.Add<DictionaryHandler>();
        Array.ForEach(["TEA", "THINK", "KNIGHT"], handler.AddNewWordPanel);
        page.Button(Skin.Gold, "Dictionary", Top(100), handler.Show);
    }
}
