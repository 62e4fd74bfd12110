using System.Numerics;

namespace Kestrane.Game.Ui.Motion;

/// <summary>Fills a bar from empty, with a punch, whenever it is switched on or given a value.</summary>
public class ProgressBarAutoAnimate(ProgressBar bar) : Component
{
    float target;

    /// <summary>What the bar's base looks like in each state; a state without an entry leaves it as it is.</summary>
    public Dictionary<FillState, Painting> BaseStates { get; init; } = [];

    public double FillDuration { get; init; } = 0.8;

    public Ease FillEase { get; init; } = Ease.OutCubic;

    public double FillDelay { get; init; } = 0.1;

    public float PopScale { get; init; } = 1.15f;

    public double PopDuration { get; init; } = 0.3;

    public Ease PopEase { get; init; } = Ease.OutBack;

    public FillState CurrentState { get; private set; }

    public static FillState GetFillState(float fillAmount) =>
        fillAmount <= 0 ? FillState.Inactive : fillAmount >= 1 ? FillState.Complete : FillState.Normal;

    public void AnimateToValue(float fillAmount)
    {
        UpdateBaseState(target = Math.Clamp(fillAmount, 0, 1));
        AnimateProgressBar();
    }

    public void AnimateProgressBar()
    {
        bar.Node.StopTweens();
        (bar.Node.Scale, bar.Value) = (Vector2.One, 0);
        bar.MoveTo(target, FillDuration).Ease(FillEase).Delay(FillDelay);
        bar.Node.PunchScale(PopScale - 1, PopDuration, vibrato: 5, elasticity: 0.5f).Ease(PopEase);
    }

    public void SetFillAmountDirect(float fillAmount)
    {
        UpdateBaseState(target = Math.Clamp(fillAmount, 0, 1));
        bar.StopTweens();
        bar.Value = target;
    }

    protected override void OnEnabled() => AnimateToValue(bar.Value);

    // When enabled again it must show the full value, not where the animation stopped.
    protected override void OnDisabled() => SetFillAmountDirect(target);

    void UpdateBaseState(float fillAmount)
    {
        if (GetFillState(fillAmount) == CurrentState)
            return;
        CurrentState = GetFillState(fillAmount);
        if (BaseStates.TryGetValue(CurrentState, out var look))
            bar.Track.Painting = look;
    }
}
