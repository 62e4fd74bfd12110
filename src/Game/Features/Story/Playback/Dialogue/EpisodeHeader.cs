namespace Kestrane.Game.Features.Story.Playback.Dialogue;

/// <summary>The episode's title, how far it has come, and the button that skips it.</summary>
sealed class EpisodeHeader
{
    readonly Label title;
    readonly ProgressBar bar;
    int totalLines;
    int shownLines;

    public EpisodeHeader(Node parent, Action skip)
    {
        Node = parent.Part("Header", Fill());
        var panel = Node.Plate(Plates.Panel, TopLeft(32, 40), (720, 140)).Node;
        title = panel.Text("", at => at.Fill(left: 34, top: 8, right: 26, bottom: 50), 40, Palette.White);
        (title.Face, title.Align, title.MinSize, title.Wrap) = (Texts.Plain, Align.Left, 30, false);
        bar = panel.ProgressBar(Bottom(20), 664, height: 32);
        bar.Fill.Painting = Plate.Bar(Skin.Gold);
        var button = Node.Button(Skin.Violet, "Skip", TopRight(32, 56), skip, 276, 108);
        button.Label.MinSize = 28;

        // Space and Enter lead on to the next line, and must not select this instead; the back key asks to skip.
        button.HasNavigation = false;
    }

    public Node Node { get; }

    public float Progress => totalLines > 0 ? (float)shownLines / totalLines : 0;

    public void Begin(string text, int lines)
    {
        (title.Text, totalLines, shownLines) = (text, lines, 0);
        bar.StopTweens();
        bar.Value = 0;
        Node.Show();
    }

    public void CountLine()
    {
        shownLines++;
        bar.MoveTo(Progress, 0.3);
    }
}
