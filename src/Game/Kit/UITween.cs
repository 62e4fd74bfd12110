using System.Numerics;

namespace Kestrane.Game.Kit;

/// <summary>How an element comes in.</summary>
public enum AnimType
{
    /// <summary>It rises from below.</summary>
    Up,

    /// <summary>It sinks from above.</summary>
    Down,

    /// <summary>It grows.</summary>
    Scale,

    /// <summary>It slides in from the left.</summary>
    SideL,

    /// <summary>It slides in from the right.</summary>
    SideR,

    /// <summary>It only fades in.</summary>
    Fade,
}

/// <summary>
/// Lets an element come in whenever it is switched on, and go back the same way when it is told to. Where the element is when
/// this is added is where it comes to rest; in a layout that places it, let it grow or fade.
/// </summary>
public sealed class UITween : Component
{
    FadeGroup fade = null!;
    Vector2 place;
    Vector2 scale;
    Tween? motion;
    bool canUndo;

    public AnimType AnimType { get; init; }

    public double Seconds { get; init; } = 0.3;

    /// <summary>How long it stays out of sight before it comes.</summary>
    public double Delay { get; init; }

    /// <summary>How far it slides.</summary>
    public float Distance { get; init; } = 300;

    /// <summary>What it grows from, as a part of its size.</summary>
    public float SmallScale { get; init; } = 0.25f;

    public Ease Ease { get; init; } = Ease.OutQuad;

    /// <summary>Whether it comes by itself when it is switched on.</summary>
    public bool PlayOnEnable { get; init; } = true;

    /// <summary>How long it takes to come, its delay counted.</summary>
    public double Length => Delay + Seconds;

    /// <summary>Comes in, always from the start.</summary>
    public void StartTween()
    {
        motion?.Complete();
        Show(0);
        motion = Node.Drive(0, 1, Seconds, Show).Ease(Ease).Delay(Delay);
        canUndo = true;
    }

    /// <summary>Leaves, if it came in before.</summary>
    public void UndoTween()
    {
        if (!canUndo)
            return;
        canUndo = false;
        motion?.Complete();
        motion = Node.Drive(1, 0, Seconds, Show).Ease(Ease);
    }

    protected override void OnCreated()
    {
        fade = Node.GetOrAdd<FadeGroup>();
        (place, scale) = (Node.Position, Node.Scale);
    }

    protected override void OnEnabled()
    {
        if (PlayOnEnable)
            StartTween();
    }

    // From 0, out of sight, to 1, at rest.
    void Show(float part)
    {
        fade.Alpha = Math.Min(1, part);
        var way = AnimType switch
        {
            AnimType.Up => new Vector2(0, -Distance),
            AnimType.Down => new(0, Distance),
            AnimType.SideL => new(-Distance, 0),
            AnimType.SideR => new(Distance, 0),
            _ => default,
        };
        Node.Position = place + way * (1 - part);
        if (AnimType == AnimType.Scale)
            Node.Scale = scale * float.Lerp(SmallScale, 1, part);
    }
}
