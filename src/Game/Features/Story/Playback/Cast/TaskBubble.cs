namespace Kestrane.Game.Features.Story.Playback.Cast;

/// <summary>The speech bubble above a character in the room: it shows what the next renovation costs, and starts it.</summary>
public sealed class TaskBubble(Action renovate) : Component
{
    static readonly Plate ground = Plates.Card with { Corner = 44, Shadow = 12 };
    static readonly Plate button = Plate.Face(Skin.Green) with { Lip = Skin.Green.Lip, LipHeight = 7 };

    Node look = null!;
    Label title = null!;
    Label cost = null!;
    Node star = null!;
    Node check = null!;

    /// <summary>A negative cost means that all tasks are done and the room can be completed.</summary>
    public void ShowCost(int stars)
    {
        title.Text = stars < 0 ? "Complete" : "Renovate";
        cost.Text = stars < 0 ? "" : $"{stars}";
        (star.ActiveSelf, check.ActiveSelf) = (stars >= 0, stars < 0);
    }

    protected override void OnCreated()
    {
        look = Node.Part("Bubble", Fill());
        look.Plate(ground, Fill());
        look.Part("Tail", Bottom(-26), (56, 30)).Add(new Image { Painting = new Arrowhead(Palette.Paper) });
        title = look.Text("", Top(10), 40);
        title.MinSize = 28;
        var holder = look.Plate(button, Bottom(16), (190, 86)).Node;
        star = holder.Picture("UI/star_icon", Left(16, up: 4), 62).Node;
        cost = holder.Heading("", at => at.Fill(left: 76, right: 14, bottom: 7), 54, Palette.White);
        cost.Outline = new(Skin.Green.Lip, 0.07f);
        check = holder.Sign(Sign.Check, Middle(up: 4), 76).Node;
        Buttons.Pressable(Node, look, renovate);
    }

    protected override void OnEnabled() => Node.PopIn();

    protected override void OnUpdate() => look.Position = new(0, 5 * (float)Math.Sin(2 * Time.Ambient));
}
