namespace Kestrane.Game.Kit;

/// <summary>Lets a button shrink under the finger, a small one more than a large one, and spring back.</summary>
public sealed class PressFeel(Button button, Node look) : Component
{
    protected override void OnCreated()
    {
        button.OnStateChanged.Add(Answer, this);
        button.OnClick.Add(static () => Sounds.Play("Button"), this);
    }

    void Answer(ControlState state)
    {
        var size = Math.Clamp((Math.Max(Node.Width, Node.Height) - 50) / 100, 0, 1);
        look.ScaleTo(state == ControlState.Pressed ? float.Lerp(0.8f, 0.95f, size) : 1, 0.1)
            .Ease(Ease.OutBack)
            .Unscaled()
            .Named("press");
    }
}
