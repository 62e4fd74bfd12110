/*
 * Seats the speakers and types their line. Say asks SpeakerSides for a side, sends the other
 * SpeakerView away, shows the chosen one and starts the typewriter tween, whose end stills the
 * mouth and brightens the tap mark. That tween is the state behind IsTyping and FinishTyping, by
 * which DialogUI decides whether a tap completes the line or moves the story on. OnResized lays
 * out card and portraits for wide and tall windows.
 */
namespace Kestrane.Game.Features.Story.Playback.Dialogue;

/// <summary>The foot of the dialogue box: the two speakers and the card on which their line is typed.</summary>
sealed class DialoguePanel : Component
{
    const double SecondsPerCharacter = 0.03;
    const double SlideSeconds = 0.3;
    const float MostCardWidth = 1340;

    static readonly Plate paper = Plates.Card with { Corner = 56, Lip = 0xFFB9A6E6, LipHeight = 10 };

    SpeakerSides sides = new();
    SpeakerView left = null!;
    SpeakerView right = null!;
    Node card = null!;
    Image tapMark = null!;
    Label line = null!;
    Tween? typing;

    /// <summary>What shakes. The panel's own object slides, so that neither motion disturbs the other.</summary>
    public Node Body { get; private set; } = null!;

    /// <summary>
    /// False before the first line too, when there is no tween yet.
    /// </summary>
    public bool IsTyping => typing is { IsOver: false };

    public void SlideIn()
    {
        Node.Position = new(0, -100);
        Node.MoveYTo(0, SlideSeconds).Ease(Ease.OutBack).Named("slide");
    }

    public void SlideOut()
    {
        left.Leave();
        right.Leave();
        // Goes down by the card's gap to the bottom, its height and 80 more: 16 + 244 + 80 = 340
        // in a wide window.
        Node.MoveYTo(-card.Position.Y - card.Height - 80, SlideSeconds).Named("slide");
    }

    public void ResetSpeakerSides()
    {
        // Fresh sides forget who stood where, so the next speaker with an id stands left again.
        sides = new();
        left.Clear();
        right.Clear();
    }

    public void Say(Speaker speaker, SpeakerNameBoxStyle style, string text, bool isVoiceOver)
    {
        // An empty id gets the left view but leaves the remembered sides unchanged.
        var (active, other) = sides.DetermineAndUpdateSpeakerSide(speaker.Id) ? (right, left) : (left, right);
        other.Leave();
        active.Show(speaker, style);
        (line.Text, line.Face) = (text, isVoiceOver ? Texts.Plain : Texts.Strong);
        (active.IsTalking, tapMark.Color) = (!isVoiceOver, Palette.White.Fade(0.3f));
        StartTypewriterEffect(text.Length).Then(() => (active.IsTalking, tapMark.Color) = (false, Palette.White));
    }

    public void FinishTyping() => typing?.Complete();

    protected override void OnCreated()
    {
        Body = Node.Part("Body", Fill());
        var portraits = Body.Part("Portraits", Fill());
        card = Body.Plate(paper, Bottom()).Node;
        line = card.Text("", at => at.Fill(left: 52, top: 54, right: 96, bottom: 26));
        (line.IsVerbatim, line.Align, line.MinSize) = (true, Align.Left, 36);
        tapMark = card.Part("Tap mark", BottomRight(44, 36), (56, 42))
            .Add(new Image { Painting = new Arrowhead(Skin.Gold.Foot) });
        tapMark.Node.Hover(-10, 0.45);
        (left, right) = (new(portraits, card, -1), new(portraits, card, 1));
        // Has to come last, since it places the card, the line and both speakers made above.
        OnResized();
    }

    // In a tall window the speakers rise from behind the card; in a wide one they stand beside it and leave the stage free.
    protected override void OnResized()
    {
        if (Screen.IsLandscape)
        {
            (card.SizeDelta, card.Position, line.FontSize) = (new(1000, 244), new(0, 16), 44);
            PlaceSpeakers(distance: 728, bottom: -50, height: 720);
            return;
        }
        // A node 1080 wide gives a card of 1010 and speakers 1010 / 2 - 246 = 259 from the middle;
        // from 1410 on the card stays at its greatest width.
        var width = Math.Min(Node.Width - 70, MostCardWidth);
        (card.SizeDelta, card.Position, line.FontSize) = (new(width, 340), new(0, 40), 52);
        PlaceSpeakers(distance: width / 2 - 246, bottom: 350, height: 760);
    }

    void PlaceSpeakers(float distance, float bottom, float height)
    {
        left.Place(distance, bottom, height);
        right.Place(distance, bottom, height);
    }

    Tween StartTypewriterEffect(int characters)
    {
        line.VisibleCharacters = 1;
        // The count is cut to a whole number, so each character gets an equal 0.03 seconds. A line
        // of 100 takes 3 seconds and shows its last character at 2.97; running to characters + 1
        // gives that one its time too.
        return typing = line.Node
            .Drive(1, characters + 1, characters * SecondsPerCharacter, count => line.VisibleCharacters = (int)count)
            .Ease(Ease.Linear).Named("typing");
    }
}
