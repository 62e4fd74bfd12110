using SkiaSharp;

namespace Kestrane.Game.Features.Story.Playback.Dialogue;

/// <summary>One side of the dialogue box: a portrait that stands behind the panel, and a name box on its edge.</summary>
sealed class SpeakerView
{
    const double SwapSeconds = 0.1;
    const double LeaveSeconds = 0.2;

    readonly int side;
    readonly Image portrait;
    readonly Image nameBox;
    readonly Label name;

    /// <param name="portraits">The layer behind the panel.</param>
    /// <param name="panel">Takes the name box.</param>
    /// <param name="side">-1 for the left, 1 for the right.</param>
    public SpeakerView(Node portraits, Node panel, int side)
    {
        this.side = side;
        portrait = portraits.Part(side < 0 ? "Left portrait" : "Right portrait", Bottom())
            .Add(new Image { KeepsAspect = true, CatchesTouches = false });
        portrait.Node.Scale = new(-side, 1);
        nameBox = panel.Plate(Plates.Pill, side < 0 ? TopLeft(48, -56) : TopRight(48, -56), (310, 104));
        name = nameBox.Node.Heading("", at => at.Fill(left: 20, right: 20, bottom: 10), 56, Palette.White);
        name.IsVerbatim = true;
        Clear();
    }

    /// <summary>Puts the portrait somewhere beside the middle.</summary>
    public void Place(float distance, float bottom, float height)
    {
        portrait.Node.SizeDelta = new(height * 0.74f, height);
        portrait.Node.Position = new(side * distance, bottom);
    }

    public void Show(Speaker speaker)
    {
        var lip = speaker.Color.Mix(Palette.Night, 0.45f);
        nameBox.Painting =
            Plate.Face(new(speaker.Color.Mix(Palette.White, 0.15f), speaker.Color, lip)) with { Lip = lip, LipHeight = 10 };
        name.Outline = new(lip, 0.08f);
        if (!nameBox.Node.ActiveSelf || name.Text != speaker.ShownName)
            nameBox.Node.PopIn();
        name.Text = speaker.ShownName;
        nameBox.Node.ActiveSelf = name.Text.Length > 0;
        if (speaker.Portrait is { } picture)
            Swap(picture);
    }

    /// <summary>The other side has the word.</summary>
    public void Leave()
    {
        nameBox.Node.Hide();
        portrait.StopTweens();
        portrait.FadeTo(0, LeaveSeconds).Then(portrait.Node.Hide);
    }

    public void Clear()
    {
        nameBox.Node.Hide();
        portrait.StopTweens();
        portrait.Color = SKColors.White.WithAlpha(0);
        portrait.Node.Hide();
    }

    void Swap(Picture picture)
    {
        portrait.StopTweens();
        if (portrait.Node.ActiveSelf && portrait.Picture != picture)
            portrait.FadeTo(0, SwapSeconds).Then(Appear);
        else
            Appear();

        void Appear()
        {
            portrait.Picture = picture;
            portrait.Node.Show();
            portrait.FadeTo(1, SwapSeconds);
        }
    }
}
