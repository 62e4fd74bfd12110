namespace Kestrane.Game.Features.Story.Playback.Cast;

/// <summary>The speech bubble above a character in the room: it names the next renovation and its price, and starts it.</summary>
public sealed class TaskBubble(Action renovate) : Component
{
    static readonly Plate ground = Plates.Card with { Corner = 44, Shadow = 12 };

    Node look = null!, tail = null!, star = null!, check = null!;
    Image glow = null!, button = null!;
    Label title = null!, cost = null!;

    /// <summary>Without a task the room can be completed, and the cost is negative.</summary>
    public void Show(string? task, int stars, bool isAffordable)
    {
        var skin = isAffordable ? Skin.Green : Skin.Violet;
        title.Text = task ?? "Complete";
        (cost.Text, cost.Outline) = (stars < 0 ? "" : $"{stars}", new(skin.Lip, 0.07f));
        button.Painting = Plate.Face(skin) with { LipHeight = 7 };
        (star.ActiveSelf, check.ActiveSelf, glow.Node.ActiveSelf) = (stars >= 0, stars < 0, isAffordable);
    }

    /// <summary>Moves the tail towards the speaker, as far as the lower edge is straight.</summary>
    public void PointTo(float x) => tail.Position = tail.Position with { X = Math.Clamp(x, -88, 88) };

    protected override void OnCreated()
    {
        look = Node.Part("Bubble", Fill());
        glow = look.Glow(Middle(), 640, Palette.PaleGold);
        glow.FadeTo(0.35f, 0.9).Ease(Ease.InOutSine).Yoyo();
        look.Plate(ground, Fill());
        tail = look.Part("Tail", Bottom(-26), (56, 30));
        tail.Add(new Image { Painting = new Arrowhead(Palette.Paper) });
        title = look.Text("", Top(12).Sized(290, 88), 42, lines: 2);
        (title.MinSize, title.LineHeight) = (28, 1.05f);
        button = look.Plate(Plates.Pill, Bottom(16), (200, 88));
        star = button.Node.Picture("UI/star_icon", Left(16, up: 4), 64).Node;
        cost = button.Node.Heading("", at => at.Fill(left: 76, right: 14, bottom: 7), 56, Palette.White);
        check = button.Node.Sign(Sign.Check, Middle(up: 4), 76).Node;
        // The space bar that read an episode must not go on to spend stars; keys reach the task through the area's button.
        Buttons.Pressable(Node, look, renovate).Guard(TapGuard.Buying).HasNavigation = false;
    }

    protected override void OnEnabled() => Node.PopIn();

    protected override void OnUpdate() => look.Position = new(0, 5 * (float)Math.Sin(2 * Time.Ambient));
}
