using System.Numerics;
using SkiaSharp;

namespace Kestrane.Game.Features.Story.Playback.Cast;

/// <summary>
/// Somebody on stage. The object's own position is where the feet are; only the picture below it bobs and turns.
/// </summary>
public abstract class CharacterSpriteInstance : Component
{
    public const string Idle = "idle";
    public const string Talk = "talk";
    public const string Walk = "walk";

    const double FadeSeconds = 0.3;

    Func<double, double>? bob;
    Tween? walk;

    protected CharacterSpriteInstance(Node node, string characterId, Vector2 size, CharacterPosition position)
    {
        (CharacterId, CurrentPosition) = (characterId, position);
        node.At(0.5f, 0).SizeDelta = size;
        node.Position = position.AnchoredPosition;
        Image = node.Part("Sprite", Fill()).Add(new Image { KeepsAspect = true, CatchesTouches = false });
        Image.Color = SKColors.White.WithAlpha(0);
        IsVisible = true;
    }

    public string CharacterId { get; }

    public required CharacterMotion Motion { get; init; }

    /// <summary>The mark that it stands on, or has last left. In the room it may be shown beside it.</summary>
    public CharacterPosition CurrentPosition { get; private set; }

    public string CurrentState { get; protected set; } = Idle;

    public Image Image { get; }

    /// <summary>Somebody whose portrait stands before the stage is not seen there a second time.</summary>
    public bool IsVisible
    {
        get;
        set
        {
            if (field != value)
                Image.FadeTo(value ? 1 : 0, FadeSeconds).Named("fade");
            field = value;
        }
    }

    /// <summary>Whether it is fading away for good.</summary>
    public bool IsLeaving { get; private set; }

    public bool IsWalking => walk is { IsOver: false };

    public bool IsMirrored
    {
        get => Image.Node.Scale.X < 0;
        protected set => Image.Node.Scale = new(value ? -1 : 1, 1);
    }

    /// <summary>Takes "idle" and "talk", and whatever else its kind of character has pictures for.</summary>
    public abstract void SetState(string state);

    public void WalkTo(CharacterPosition target, Action arrived)
    {
        var way = target.AnchoredPosition - Node.Position;
        StartWalking(way);
        walk = Node.MoveTo(target.AnchoredPosition, way.Length() / Motion.WalkSpeed).Ease(Ease.Linear).Named(Walk).Then(() =>
        {
            (walk, CurrentPosition) = (null, target);
            StopWalking();
            arrived();
        });
    }

    public void FadeOut(Action gone)
    {
        IsLeaving = true;
        Node.StopTweens();
        this.StopRoutines();
        StartBob(null);
        Image.StopTweens();
        Image.FadeTo(0, FadeSeconds).Then(gone);
    }

    protected abstract void StartWalking(Vector2 way);

    protected abstract void StopWalking();

    /// <summary>Bobs as a state does, in the same phase as everybody else; any other state stands still.</summary>
    protected void StartBob(string? state)
    {
        bob = state switch
        {
            Idle => time => Motion.IdleBreathAmount * Math.Sin(Motion.IdleBreathSpeed * time),
            Talk => time => Motion.TalkBobAmount * Math.Sin(Motion.TalkBobSpeed * time),
            Walk => time => 10 * Math.Abs(Math.Sin(10 * time)),
            _ => null,
        };
        OnUpdate();
    }

    protected override void OnUpdate() => Image.Node.Position = new(0, (float)(bob?.Invoke(Time.Ambient) ?? 0));
}
