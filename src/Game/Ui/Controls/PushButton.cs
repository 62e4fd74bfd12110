/*
 * Adds a sinking face and skin colours to the shrinking and springing back of QVButton. Setting
 * the skin or a change of state leads to Dress, which repaints lip, face and outline; presses and
 * releases lead to Sink, which moves only the face.
 */
namespace Kestrane.Game.Ui.Controls;

/// <summary>A button with a text on a thick face.</summary>
public sealed class PushButton(Image lip, Image face, Label label) : QVButton
{
    public const float LipHeight = 10;

    /// <summary>
    /// Read once at construction, so the face must already be in place. Sink aims at offsets from
    /// it, so interrupted presses do not add up.
    /// </summary>
    readonly float rest = face.Node.Position.Y;

    /// <summary>The face, which sinks when pressed; add further parts to it.</summary>
    public Image Face => face;

    public Label Label => label;

    /// <summary>Its colours, which tell the main action, also to the keyboard.</summary>
    public required Skin Skin
    {
        get;
        set
        {
            field = value;
            Precedence = value == Skin.Gold ? 3 : value == Skin.Green ? 2 : 0;
            Dress();
        }
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Sink(0, 0);
    }

    /// <summary>
    /// Repaints instead of calling the base, so the duration is ignored. During a click delay the
    /// colours stay as they are until QVButton calls this again.
    /// </summary>
    protected override void ShowState(double seconds)
    {
        if (Clickable)
            Dress();
    }

    protected override void DownAnimation()
    {
        base.DownAnimation();
        Sink(LipHeight, 0);
    }

    protected override void UpAnimation()
    {
        base.UpAnimation();
        Sink(0, 0.2);
    }

    void Sink(float depth, double seconds) =>
        face.Node.MoveYTo(rest - depth, seconds).Ease(Ease.OutBack).Unscaled().Named("sink");

    void Dress()
    {
        var skin = State switch
        {
            ControlState.Disabled => Skin.Off,
            ControlState.Hovered => Skin with { Top = Skin.Top.Mix(Palette.White, 0.15f), Foot = Skin.Foot.Mix(Skin.Top, 0.6f) },
            _ => Skin,
        };
        lip.Painting = Plate.Flat(skin.Lip) with { Corner = 1 / 3f, Shadow = 10 };
        face.Painting = Plate.Face(skin);
        label.Outline = new(skin.Lip, 0.08f);
    }
}
