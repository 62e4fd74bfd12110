using System.Numerics;

namespace Kestrane.Game.Ui.Motion;

/// <summary>
/// Reveals the parts of a panel one after the other whenever it is enabled. The first touch is ignored as a possible slip;
/// the second skips to the end. Its buttons fade the panel out.
/// </summary>
public sealed class AutoAnimateSequence : Component
{
    FadeGroup rootCanvasGroup = null!;
    Sequence? reveal;
    int tapCount;

    public required IReadOnlyList<Node> AnimatedObjects { get; init; }

    /// <summary>Seconds from one part to the next.</summary>
    public double DelayBetweenObjects { get; init; } = 0.3;

    public double FadeInDuration { get; init; } = 0.4;

    /// <summary>How large a part becomes before it settles.</summary>
    public float PopScale { get; init; } = 1.2f;

    public double PopDuration { get; init; } = 0.3;

    /// <summary>Whether it begins by itself.</summary>
    public bool PlayOnStart { get; init; } = true;

    public bool AllowTapToSkip { get; init; } = true;

    public Button? ConfirmButton { get; init; }

    public Button? CloseButton { get; init; }

    public double FadeOutDuration { get; init; } = 0.3;

    public bool IsAnimating => reveal is { IsOver: false };

    public void PlayAnimation()
    {
        ResetAnimation();
        rootCanvasGroup.StopTweens();
        (rootCanvasGroup.Alpha, rootCanvasGroup.BlocksTouches) = (1, true);
        reveal = Node.Sequence();
        for (var i = 0; i < AnimatedObjects.Count; i++)
            Reveal(AnimatedObjects[i], i * DelayBetweenObjects);
    }

    /// <summary>Shows everything at once.</summary>
    public void SkipAnimation() => reveal?.Complete();

    /// <summary>Stops everything where it is.</summary>
    public void ResetAnimation()
    {
        reveal?.Stop();
        tapCount = 0;
    }

    /// <summary>Lets the panel fade away; meanwhile nothing on it can be touched.</summary>
    public void OnDismissClicked()
    {
        ResetAnimation();
        rootCanvasGroup.BlocksTouches = false;
        rootCanvasGroup.FadeTo(0, FadeOutDuration).Named("dismiss").Then(Node.Hide);
    }

    protected override void OnCreated()
    {
        rootCanvasGroup = Node.GetOrAdd<FadeGroup>();
        foreach (var button in DismissButtons())
            button.OnClick.Add(OnDismissClicked, this);
    }

    protected override void OnEnabled()
    {
        if (PlayOnStart)
            PlayAnimation();
    }

    protected override void OnUpdate()
    {
        if (AllowTapToSkip && IsAnimating && Pointer.WentDown && ++tapCount == 2)
            SkipAnimation();
    }

    IEnumerable<Button> DismissButtons() => new[] { ConfirmButton, CloseButton }.OfType<Button>();

    void Reveal(Node part, double start)
    {
        var fade = part.GetOrAdd<FadeGroup>();
        (part.Scale, fade.Alpha) = (Vector2.Zero, 0);
        reveal!.Insert(start, fade.FadeTo(1, FadeInDuration));
        reveal.Insert(start, part.ScaleTo(PopScale, PopDuration * 0.6).Ease(Ease.OutBack));
        reveal.Insert(start + PopDuration * 0.6, part.ScaleTo(1, PopDuration * 0.4).Ease(Ease.InOutQuad));
    }
}
