/*
 * Draws a button as a face over a lip and sinks the face while it is pressed. Each state change
 * repaints both parts, then moves the face relative to the height it had at creation.
 */
namespace Kestrane.Game.Kit;

/// <summary>A button with a text on a thick face.</summary>
public sealed class PushButton : Component
{
    public const float LipHeight = 10;

    float rest;

    public required Button Button { get; init; }

    public required Image Lip { get; init; }

    /// <summary>What sinks; further parts of the button belong on it.</summary>
    public required Image Face { get; init; }

    public required Label Label { get; init; }

    public required Skin Skin
    {
        get;
        set
        {
            field = value;
            Dress();
        }
    }

    public bool Interactable
    {
        get => Button.Interactable;
        set => Button.Interactable = value;
    }

    protected override void OnCreated()
    {
        rest = Face.Node.Position.Y;
        Button.OnStateChanged.Add(Answer, this);
        Dress();
    }

    void Answer(ControlState state)
    {
        Dress();
        var isPressed = state == ControlState.Pressed;
        // Sinks in 0 seconds but springs back in 0.2; from a rest of 10 the face drops to 0.
        Face.Node.MoveYTo(isPressed ? rest - LipHeight : rest, isPressed ? 0 : 0.2).Ease(Ease.OutBack).Unscaled().Named("sink");
    }

    void Dress()
    {
        // An initializer can set Skin while there is no node yet; OnCreated then does the painting
        // that is skipped here.
        if (Node is null)
            return;
        var skin = Button.IsUsable ? Skin : Skin.Off;
        Lip.Painting = Plate.Flat(skin.Lip) with { Roundness = 1 / 3f, Shadow = 10 };
        Face.Painting = Plate.Face(skin);
        Label.Outline = new(skin.Lip, 0.06f);
    }
}
