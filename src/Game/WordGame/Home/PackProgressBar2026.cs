/*
 * Writes the set's number, text and fill into a bar and title that its creator made.
 * RefreshDisplay does all three, on enabling and after pack events; SetFillAmount then chooses
 * between moving and jumping.
 */
using Kestrane.Game.Core.Play.Progress.Packs;

namespace Kestrane.Game.WordGame.Home;

/// <summary>Lets a bar and its title follow how far the player is in the current set of levels.</summary>
sealed class PackProgressBar2026(ProgressBar bar, Label title) : Component
{
    const float FillSpeed = 2;
    const double SecondsToShowFull = 0.5;

    public void RefreshDisplay()
    {
        title.Text = $"Set {PackPrefs.GetCurrentPackIndex() + 1}";
        bar.Text = PackManager.GetCurrentPackProgressText();
        SetFillAmount(PackManager.GetCurrentPackProgress());
    }

    public void SetFillAmount(float amount)
    {
        // The time follows the distance, so the speed is constant: from 0.25 to 0.75 takes 0.25.
        // Clamping keeps an amount beyond the bar's range from stretching it.
        if (IsRunning)
            bar.MoveTo(amount, Math.Abs(Math.Clamp(amount, 0, 1) - bar.Value) / FillSpeed).Ease(Ease.Linear);
        else
            SetFillAmountImmediate(amount);
    }

    public void SetFillAmountImmediate(float amount)
    {
        // A tween still running would overwrite the value set here.
        bar.StopTweens();
        bar.Value = amount;
    }

    protected override void OnCreated()
    {
        PackManager.Instance.OnPackUnlocked.Add(_ => RefreshDisplay(), this);
        // The wait leaves the finished set on show for a moment before the bar turns to the
        // current state.
        PackManager.Instance.OnPackCompleted.Add((_, _) => Node.After(SecondsToShowFull, RefreshDisplay), this);
    }

    protected override void OnEnabled() => RefreshDisplay();
}
