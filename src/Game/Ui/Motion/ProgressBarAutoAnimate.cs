using System.Numerics;

namespace Kestrane.Game.Ui.Motion;

/// <summary>Fills a bar from empty, with a punch, whenever it is switched on or given a value.</summary>
public sealed class ProgressBarAutoAnimate(ProgressBar bar) : Component
{
    float target;

    /// <summary>What the bar's base looks like in each state; a state without an entry leaves it as it is.</summary>
    public Dictionary<FillState, Painting> BaseStates { get; init; } = [];

    public double FillDuration { get; init; } = 0.8;

    public double FillDelay { get; init; } = 0.1;

    public float PopScale { get; init; } = 1.15f;

    public double PopDuration { get; init; } = 0.3;

    public FillState CurrentState { get; private set; }

    public static FillState GetFillState(float fillAmount) =>
        fillAmount <= 0 ? FillState.Inactive : fillAmount >= 1 ? FillState.Complete : FillState.Normal;

    public void AnimateToValue(float fillAmount)
    {
        Aim(fillAmount);
        bar.Node.StopTweens();
        (bar.Node.Scale, bar.Value) = (Vector2.One, 0);
        bar.MoveTo(target, FillDuration).Delay(FillDelay);
        bar.Node.PunchScale(PopScale - 1, PopDuration, vibrato: 5, elasticity: 0.5f);
    }

    public void SetFillAmountDirect(float fillAmount)
    {
        Aim(fillAmount);
        bar.StopTweens();
        bar.Value = target;
    }

    protected override void OnEnabled() => AnimateToValue(bar.Value);

    // It must come back with the whole fill, not with where the motion stood.
    protected override void OnDisabled() => SetFillAmountDirect(target);

    void Aim(float fillAmount)
    {
        target = Math.Clamp(fillAmount, 0, 1);
        if (GetFillState(target) == CurrentState)
            return;
        CurrentState = GetFillState(target);
        if (BaseStates.TryGetValue(CurrentState, out var look))
            bar.Node.Get<Image>()?.Painting = look;
    }
}
