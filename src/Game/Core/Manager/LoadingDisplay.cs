using Kestrane.Game.Ui.Mascots;

namespace Kestrane.Game.Core.Manager;

/// <summary>Shows that the game is on its way, how far it is, and something to read meanwhile.</summary>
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

    /// <summary>What is said in turn while the game loads; without any, "Loading" with a growing number of dots.</summary>
    public IReadOnlyList<string> LoadingMessages { get; init; } = ["Loading", "Loading.", "Loading..", "Loading..."];

    /// <summary>Shows how far the start is, from 0 to 1; the bar never goes back.</summary>
    /// <param name="progress">How far it is.</param>
    /// <param name="textOverride">What is said instead of the moving text.</param>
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

    /// <summary>Fills up and fades over the first screen, which can be used at once.</summary>
    public void Leave()
    {
        var canvas = Node.GetAbove<Canvas>()!.Root;
        canvas.SortingOrder = Layers.Curtain;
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
