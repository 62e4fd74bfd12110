using System.Numerics;

namespace Kestrane.Game.Dormant.Ui.Motion;

/// <summary>
/// Plays an entry animation whenever the node is enabled, and reverses it on request. The node's position when this is added is
/// its resting position; inside a layout, use scaling or fading. The game uses <c>Motions</c>.
/// </summary>
public sealed class UITween : QVTween
{
    Vector2 initialAnchoredPosition;
    Vector2 initialScale;
    float initialCanvasGroupAlpha;
    float initialImageAlpha;
    float randomTimeVariable;
    bool initialized;
    Tween? currentTween;
    Action? undoLastTween;

    public AnimType AnimType { get; init; }

    /// <summary>The base duration in seconds.</summary>
    public float GlobalAnimTime { get; init; } = 0.3f;

    /// <summary>Extra seconds for movement and scaling.</summary>
    public float ExtendAnimationTime { get; init; }

    /// <summary>Extra seconds for fading.</summary>
    public float ExtendFadeTime { get; init; }

    /// <summary>The most random extra seconds, so that equal elements do not move in step.</summary>
    public float RandomizeTimeUpperLimit { get; init; }

    /// <summary>How far it slides.</summary>
    public float TranslateModifier { get; init; } = 300;

    /// <summary>Extra sliding distance for this element.</summary>
    public float TranslationAdjustValue { get; init; }

    /// <summary>The starting scale.</summary>
    public float ScaleModifier { get; init; } = 0.25f;

    public Ease ScaleAnimCurve { get; init; } = Ease.Linear;

    /// <summary>Whether it fades with its children, through its <see cref="FadeGroup"/>.</summary>
    public bool UseCanvasGroup { get; init; }

    /// <summary>Whether its image fades when no group does.</summary>
    public bool UseImage { get; init; } = true;

    public Ease CustomFadeInCurve { get; init; } = Ease.OutQuad;

    public Ease CustomFadeOutCurve { get; init; } = Ease.OutQuad;

    /// <summary>Whether it plays when enabled.</summary>
    public bool PlayOnEnable { get; init; } = true;

    public FadeGroup? MyCanvasGroup { get; set; }

    public Image? MyImage { get; set; }

    bool FadesGroup => UseCanvasGroup && MyCanvasGroup is not null;

    bool FadesImage => !UseCanvasGroup && UseImage && MyImage is not null;

    public static void SetColorAlpha(Image image, float alpha) =>
        image.Color = image.Color.WithAlpha((byte)MathF.Round(255 * Math.Clamp(alpha, 0, 1)));

    public override void StartTween()
    {
        currentTween?.Complete();
        TweenThis();
    }

    public override void UndoTween()
    {
        if (undoLastTween is not { } undo)
            return;
        undoLastTween = null;
        currentTween?.Complete();
        undo();
    }

    public override float GetTweenDuration()
    {
        var extension = FadesGroup || (UseImage && MyImage is not null)
            ? Math.Max(ExtendAnimationTime, ExtendFadeTime)
            : ExtendAnimationTime;
        return DelayTime + randomTimeVariable + GlobalAnimTime + extension + randomTimeVariable;
    }

    /// <summary>Plays from the start; <see cref="StartTween"/> also stops a running animation first.</summary>
    public void TweenThis()
    {
        Initialize();
        (Node.Position, Node.Scale) = (initialAnchoredPosition, initialScale);
        Move(0);
        Fade(0);
        currentTween = Play(0, 1, CustomFadeInCurve).Delay(DelayAnim ? DelayTime + randomTimeVariable : 0);
        undoLastTween = () => currentTween = Play(1, 0, CustomFadeOutCurve);
    }

    /// <summary>Records the resting state, once.</summary>
    public void Initialize()
    {
        if (initialized)
            return;
        initialized = true;
        AssignComponents();
        randomTimeVariable = Rng.Shared.Range(0, RandomizeTimeUpperLimit);
        (initialAnchoredPosition, initialScale) = (Node.Position, Node.Scale);
        initialCanvasGroupAlpha = MyCanvasGroup?.Alpha ?? 0;
        initialImageAlpha = (MyImage?.Color.Alpha ?? 0) / 255f;
        if (initialScale == default)
        {
            Log.Warning("Tween object initial scale is ZERO. Offending Object:");
            Log.Warning(Node.Name);
        }
        else if (ScaleModifier == 0)
        {
            Log.Warning("Tween adjusted scale is ZERO");
        }
    }

    /// <summary>Finds the components to fade, unless they were given.</summary>
    public void AssignComponents()
    {
        MyCanvasGroup ??= Node.Get<FadeGroup>();
        MyImage ??= Node.Get<Image>();
    }

    protected override void OnCreated() => Initialize();

    protected override void OnEnabled()
    {
        if (PlayOnEnable)
            StartTween();
    }

    Tween Play(float from, float to, Ease fadeCurve)
    {
        var (moving, fading) = (GlobalAnimTime + ExtendAnimationTime, GlobalAnimTime + ExtendFadeTime);
        var moveCurve = AnimType == AnimType.CustomScale ? ScaleAnimCurve : Ease.OutQuad;
        return Node.Sequence()
            .Join(Node.Drive(from, to, moving + randomTimeVariable, Move).Ease(moveCurve))
            .Join(Node.Drive(from, to, fading + randomTimeVariable, Fade).Ease(fadeCurve));
    }

    // Applies a progress from 0 to 1, at rest. Properties that it does not animate are left alone.
    void Move(float part)
    {
        var away = (TranslateModifier + TranslationAdjustValue) * (1 - part);
        var (x, y) = (initialAnchoredPosition.X, initialAnchoredPosition.Y);
        switch (AnimType)
        {
            case AnimType.Up:
                Node.Position = Node.Position with { Y = y - away };
                break;
            case AnimType.Down:
                Node.Position = Node.Position with { Y = y + away };
                break;
            case AnimType.Side_L:
                Node.Position = Node.Position with { X = x - away };
                break;
            case AnimType.Side_R:
                Node.Position = Node.Position with { X = x + away };
                break;
            case AnimType.Scale or AnimType.CustomScale:
                Node.Scale = initialScale * float.Lerp(ScaleModifier, 1, part);
                break;
        }
    }

    void Fade(float part)
    {
        if (FadesGroup)
            MyCanvasGroup!.Alpha = initialCanvasGroupAlpha * Math.Clamp(part, 0, 1);
        else if (FadesImage)
            SetColorAlpha(MyImage!, initialImageAlpha * part);
    }
}
