using Kestrane.Game.Ui.Mascots;

namespace Kestrane.Game.Core.Start.Manager;

/// <summary>The loading screen: progress bar, status text and a tip.</summary>
public sealed class LoadingDisplay : Component
{
    const double SecondsPerText = 0.5;
    const double SecondsToLeave = 0.4;

    int loadTextIndex = -1;
    float target;
    string? textOverride;

    public required Label TipText { get; init; }

    public required Label VersionText { get; init; }

    public required Label LoadingText { get; init; }

    public required ProgressBar ProgressBar { get; init; }

    public required Mascot Mascot { get; init; }

    /// <summary>The status texts, shown in turn; if empty, "Loading" with animated dots.</summary>
    public IReadOnlyList<string> LoadingMessages { get; init; } = ["Loading", "Loading.", "Loading..", "Loading..."];

    /// <summary>Shows the startup progress; the bar never goes back.</summary>
    /// <param name="progress">From 0 to 1.</param>
    /// <param name="textOverride">Replaces the animated status text.</param>
    public void Show(float progress, string? textOverride = null)
    {
        if (this.textOverride != textOverride)
            (this.textOverride, loadTextIndex) = (textOverride, -1);
        if (progress > target)
            ProgressBar.MoveTo(target = Math.Min(progress, 1), 0.4).Unscaled();
    }

    /// <summary>Shows the answer to a riddle, or else another tip.</summary>
    public void NextTip()
    {
        var answer = LoadingTips.AnswerTo(TipText.Text);
        TipText.Text = answer ?? LoadingTips.All.Except([TipText.Text]).RandomElement() ?? "";
        Mascot.React(answer is null ? Mood.Hello : Mood.Happy);
    }

    /// <summary>Fills the bar and fades out over the first screen, which takes input at once.</summary>
    public void Leave()
    {
        var canvas = Node.GetAbove<Canvas>()!.Root;
        canvas.SortingOrder = Layers.Windows - 1; // A question that came up meanwhile stays above.
        canvas.Node.Persist();
        canvas.Node.Add(new FadeGroup { BlocksTouches = false }).FadeTo(0, SecondsToLeave).Then(canvas.Node.Destroy);
        ProgressBar.MoveTo(1, SecondsToLeave / 2);
    }

    protected override void OnCreated() => InitTips();

    protected override void OnUpdate()
    {
        var index = (int)(Time.UnscaledNow / SecondsPerText) % LoadingMessages.Count;
        if (index == loadTextIndex)
            return;
        loadTextIndex = index;
        LoadingText.Text = textOverride ?? GetDefaultLoadText();
    }

    string GetDefaultLoadText() => LoadingMessages[loadTextIndex];

    void InitTips()
    {
        TipText.Text = LoadingTips.All.RandomElement() ?? "";
        VersionText.Text = "v" + Game.Options.Version;
    }
}
