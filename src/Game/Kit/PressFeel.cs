namespace Kestrane.Game.Kit;

/// <summary>Lets a button's face give way under the finger and spring back. Without a depth to sink into, it shrinks.</summary>
public sealed class PressFeel(Button button, Node face, float depth = 0) : Component
{
    float rest;

    protected override void OnCreated()
    {
        rest = face.Position.Y;
        button.OnStateChanged.Add(Answer, this);
        button.OnClick.Add(static () => Sounds.Play("Button"), this);
    }

    void Answer(ControlState state)
    {
        face.StopTweens();
        if (state == ControlState.Pressed)
        {
            face.Position = face.Position with { Y = rest - depth };
            face.Scale = new(depth > 0 ? 1 : 0.9f);
        }
        else
        {
            face.MoveYTo(rest, 0.2).Ease(Ease.OutBack);
            face.ScaleTo(1, 0.25).Ease(Ease.OutBack);
        }
    }
}
