using System.Numerics;
using SkiaSharp;

namespace Kestrane.Game.Core.Online.Pages;

/// <summary>
/// Lays out a page in the game's own lettering: its title on top, its button at the foot, and the rest in a list that scrolls.
/// </summary>
public sealed class PageView : Component
{
    const float TitleRoom = 130;
    const float ButtonRoom = 190;

    Task<List<PageBlock>>? reading;

    /// <summary>Raised with the message of a button that was pressed.</summary>
    public Listeners<string> OnMessage { get; } = new();

    /// <summary>Raised with the address of a link that was tapped.</summary>
    public Listeners<string> OnLink { get; } = new();

    /// <summary>Takes the page's title where that stands outside the page.</summary>
    public Action<string>? ShowTitle { get; init; }

    /// <summary>In percent; it counts from the next page on.</summary>
    public int TextZoom { get; set; } = 100;

    /// <summary>Reads the page on another thread; until then the one before stays.</summary>
    public void LoadHTML(string html)
    {
        var language = LocalizationManager.CurrentLanguage.LanguageCode;
        reading = Task.Run(() => PageReader.Read(html, language).ToList());
        reading.ThenOnMain(read =>
        {
            if (read == reading && !IsDestroyed)
                Show(read.Result);
        });
    }

    void Show(List<PageBlock> blocks)
    {
        Node.DestroyChildren();
        var title = blocks is [{ Kind: BlockKind.Title } first, ..] ? first : null;
        var button = blocks.FindLast(block => block.Kind == BlockKind.Button);
        if (title is not null)
            (ShowTitle ?? AddTitle)(title.Text);
        if (button is not null)
            Node.Button(Skin.Gold, button.Text, Bottom(), () => OnMessage.Raise(button.Message), 440, 160);
        var (top, bottom) = (title is null || ShowTitle is not null ? 0 : TitleRoom, button is null ? 0 : ButtonRoom);
        var list = Node.List(at => at.Fill(top: top, bottom: bottom), spacing: 26);
        list.Content.Get<StackLayout>()!.Padding = new(0, 14, 0, 14); // Accents reach beyond the first and the last line.
        foreach (var block in blocks.Skip(title is null ? 0 : 1).Where(block => block.Kind != BlockKind.Button))
            Add(list.Content, block);
        AddScrollBar(list, top, bottom);
    }

    void AddTitle(string text) => Node.Heading(text, Top(10), 68).IsQuoted = true;

    void AddScrollBar(ScrollView list, float top, float bottom)
    {
        var track = Node.Part("Scroll bar", at => at.Fill(top: top, bottom: bottom));
        (track.AnchorMin, track.SizeDelta) = (new(1, 0), track.SizeDelta with { X = 12 });
        track.Position += new Vector2(30, 0);
        var handle = track.Plate(Plates.Track, Fill()).Node;
        track.Add(new ScrollBar { View = list, Handle = handle });
        track.Add(new ShownWhenNeeded(list, handle));
    }

    void Add(Node list, PageBlock block)
    {
        if (block.Kind == BlockKind.Rule)
        {
            list.Plate(Plates.Inset, Top(), (0, 8));
            return;
        }
        var isHeading = block.Kind is BlockKind.Title or BlockKind.Heading;
        var row = list.Part($"{block.Kind}", Top());
        var padding = new SKRect(block.Kind == BlockKind.ListItem ? 56 : 0, block.IsSpaced ? 24 : 0, 0, 0);
        row.Add(new StackLayout { IsVertical = true, Widths = Sizing.Fill, Heights = Sizing.Preferred, Padding = padding });
        row.Add(new FitContent { Height = true });
        if (block.Kind == BlockKind.ListItem)
            row.Plate(Plate.Round(Skin.Gold), TopLeft(10, 16), (24, 24)).Node.Add(new LayoutItem { IsIgnored = true });
        var size = (isHeading ? 52 : 44) * TextZoom / 100f;
        var text = row.Part("Text", Top());
        text.Add(new Label
        {
            Text = block.Text,
            IsQuoted = true,
            Face = isHeading ? Texts.Letters : Texts.Plain,
            FontSize = size,
            MinSize = size,
            Color = isHeading ? Skin.Violet.Foot : Palette.Ink,
            Align = Align.UpperLeft,
        });
        text.Add(new TextLinkHandler { Open = OnLink.Raise });
    }

    sealed class ShownWhenNeeded(ScrollView list, Node handle) : Component
    {
        protected override void OnLateUpdate() => handle.ActiveSelf = list.Content.Height > list.Node.Height + 1;
    }
}
