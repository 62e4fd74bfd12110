/*
 * Shows one speaker's portrait and name, and animates their coming and going. Place sets the
 * stand, while the figure inside it slides and fades, so a resize does not disturb a running
 * entrance. Show updates the name box and passes a new portrait to Swap, which chooses between a
 * hop, a fade-out followed by Enter, and Enter at once. Whether the figure is active tells Swap if
 * somebody is there.
 */
namespace Kestrane.Game.Features.Story.Playback.Dialogue;

/// <summary>One side of the dialogue box: a portrait in its frame behind the panel, and a name box on the panel's edge.</summary>
sealed class SpeakerView
{
    const double SwapSeconds = 0.1, LeaveSeconds = 0.2, EnterSeconds = 0.3;
    const float EnterDistance = 110;

    readonly int side;
    readonly Node stand, figure;
    readonly FadeGroup fade;
    readonly Image portraitBorder, nameBox;
    readonly LivePortrait portrait;
    readonly Label name;

    /// <param name="portraits">The layer behind the panel.</param>
    /// <param name="panel">Takes the name box.</param>
    /// <param name="side">-1 for the left, 1 for the right.</param>
    public SpeakerView(Node portraits, Node panel, int side)
    {
        this.side = side;
        stand = portraits.Part(side < 0 ? "Left portrait" : "Right portrait", Bottom());
        figure = stand.Part("Figure", Fill());
        fade = figure.Add(new FadeGroup { BlocksTouches = false });
        portraitBorder = figure.Part("Frame", Bottom()).Add(new Image { CatchesTouches = false });
        portrait = figure.Part("Portrait", Fill()).Add<LivePortrait>();
        // Mirrors the right portrait and leaves the left one as painted.
        portrait.Node.Scale = new(-side, 1);
        nameBox = panel.Plate(Plates.Pill, side < 0 ? TopLeft(48, -56) : TopRight(48, -56), (310, 104));
        name = nameBox.Node.Heading("", at => at.Fill(left: 20, right: 20, bottom: 10), 56, Palette.White);
        name.IsVerbatim = true;
        Clear();
    }

    public bool IsTalking { set => portrait.IsTalking = value; }

    /// <summary>Puts the portrait somewhere beside the middle.</summary>
    public void Place(float distance, float bottom, float height)
    {
        stand.SizeDelta = new(height * LivePortrait.Aspect, height);
        stand.Position = new(side * distance, bottom);
        // At a height of 720 the portrait is about 526 wide and the frame 432 by 576, so the head
        // can rise above the arch.
        portraitBorder.Node.SizeDelta = new(height * 0.6f, height * 0.8f);
    }

    public void Show(Speaker speaker, SpeakerNameBoxStyle style)
    {
        var (plate, shownName) = (style.GetSpeakerNameBoxSprite(isRight: side > 0), speaker.FormatSpeakerName());
        // Must compare before the text is replaced; a speaker who goes on talking gets no new pop.
        if (!nameBox.Node.ActiveSelf || name.Text != shownName)
            nameBox.Node.PopIn();
        (nameBox.Painting, name.Outline, name.Text) = (plate, new(plate.Lip, 0.08f), shownName);
        // Stays after the pop, so that a blank name ends with the box hidden.
        nameBox.Node.ActiveSelf = shownName.Length > 0;
        if (speaker.Portrait is { } picture)
            Swap(picture, new(speaker.Color));
    }

    /// <summary>The other side speaks.</summary>
    public void Leave()
    {
        nameBox.Node.Hide();
        // The figure stays active until the fade ends, so Swap still finds it there if the speaker
        // returns in that time.
        fade.FadeTo(0, LeaveSeconds).Named("fade").Then(figure.Hide);
    }

    public void Clear()
    {
        nameBox.Node.Hide();
        // Stops a fade under way, which would otherwise go on changing the alpha set below.
        fade.StopTweens();
        fade.Alpha = 0;
        figure.Hide();
    }

    // A change of mood is a small hop; another person fades in from the side.
    void Swap(Picture picture, PortraitFrame frame)
    {
        // Frames are records and compare by value, so the same colour counts as the same person,
        // and two speakers who share a colour get the hop.
        var isSamePerson = figure.ActiveSelf && frame.Equals(portraitBorder.Painting);
        if (isSamePerson)
        {
            if (portrait.Picture != picture)
                portrait.Node.PunchPosition(new(0, -18), EnterSeconds, vibrato: 3, elasticity: 0);
            portrait.Picture = picture;
            // Brings back a figure that Leave had begun to fade out.
            fade.FadeTo(1, SwapSeconds).Named("fade");
        }
        else if (figure.ActiveSelf)
        {
            // The old picture has to be gone before Enter replaces it and moves the figure aside.
            fade.FadeTo(0, SwapSeconds).Named("fade").Then(() => Enter(picture, frame));
        }
        else
        {
            Enter(picture, frame);
        }
    }

    void Enter(Picture picture, PortraitFrame frame)
    {
        figure.Show();
        (portrait.Picture, portraitBorder.Painting) = (picture, frame);
        // Starts on the outer side: -110 for the left, 110 for the right.
        figure.Position = new(side * EnterDistance, 0);
        figure.MoveXTo(0, EnterSeconds).Ease(Ease.OutBack).Named("enter");
        fade.FadeTo(1, SwapSeconds).Named("fade");
    }
}
