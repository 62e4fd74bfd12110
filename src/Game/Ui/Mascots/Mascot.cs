namespace Kestrane.Game.Ui.Mascots;

/// <summary>
/// The young kestrel who speaks for the game itself: at the start, in system dialogs and in the rating prompt. He moves while
/// game time stands still, and hops when he is tapped.
/// </summary>
public sealed class Mascot : Component, IClickHandler
{
    const float HopShare = 0.12f;

    Node hopper = null!;
    Image image = null!;

    public Mood Mood
    {
        get;
        // Without a log line: he also appears in the dialog that says that the content is missing.
        private set => image.SetPicture(Resources.Bundle.Picture($"Mascot/{field = value}"));
    }

    public static Mascot Build(Node parent, Mood mood, Place place, float size)
    {
        var node = parent.Part("Mascot", place, (size, size));
        node.Add<Touchable>();
        var hopper = node.Part("Hopper", Bottom(), (size, size));
        return node.Add(new Mascot { hopper = hopper, image = hopper.Icon(null, Bottom(), size), Mood = mood });
    }

    /// <summary>The mascot before a sunset, as the picture of a card. The panel is his node's parent.</summary>
    public static Mascot OnPanel(Node parent, Mood mood, Place place, (float Width, float Height) size)
    {
        var panel = parent.Part("Panel", place, size);
        panel.Decorate(new SunsetPanel());
        return Build(panel, mood, Bottom(size.Height * 0.06f), size.Height * 0.96f);
    }

    /// <summary>Changes the pose with a hop.</summary>
    public void React(Mood mood)
    {
        Mood = mood;
        hopper.CompleteTweens();
        hopper.MoveYTo(Node.Height * HopShare, 0.14).Ease(Ease.OutQuad).Yoyo(2).Unscaled();
    }

    /// <summary>Steps aside on his panel, for a picture of what he speaks about.</summary>
    public void Present(Picture? picture)
    {
        const float shift = 140;
        Node.Position = Node.Position with { X = -shift };
        Node.Parent!.Icon(picture, Middle(right: shift + 20), 220).Node.Rotation = -8;
    }

    public void OnClick(Touch touch)
    {
        Sound.Play("Bubble", pitch: Rng.Effects.Range(1.2f, 1.6f));
        React(Mood);
    }

    protected override void OnCreated() => image.Node.MoveYTo(-5, 0.9).Ease(Ease.InOutSine).Yoyo().Unscaled();
}
