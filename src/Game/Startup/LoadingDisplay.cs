using Kestrane.Game.Foundation;

namespace Kestrane.Game.Startup;

/// <summary>Shows that the game is on its way, how far it is, and something to read meanwhile.</summary>
public sealed class LoadingDisplay : Component
{
    const double SecondsPerText = 0.5;

    int shownText = -1;
    string? text;

    public required Label Tip { get; init; }

    public required Label Version { get; init; }

    public required Label Loading { get; init; }

    public required ProgressBar Bar { get; init; }

    /// <summary>Shows how far the start is, from 0 to 1; the bar never goes back.</summary>
    /// <param name="progress">How far it is.</param>
    /// <param name="textOverride">What is said instead of the moving text.</param>
    public void Show(float progress, string? textOverride = null)
    {
        text = textOverride;
        shownText = -1;
        if (progress > Bar.Value)
            Bar.MoveTo(Math.Min(progress, 1), 0.4);
    }

    protected override void OnCreated()
    {
        var tips = (Resources.Text("Texts/Tips") ?? "").Split('\n', StringSplitOptions.RemoveEmptyEntries);
        Tip.Text = (tips.RandomElement() ?? "").Replace("\\n", "\n");
        Version.Text = "v" + Game.Options.Version;
    }

    protected override void OnUpdate()
    {
        var index = (int)(Time.UnscaledNow / SecondsPerText) % 4;
        if (index == shownText)
            return;
        shownText = index;
        Loading.Text = text ?? "Loading" + new string('.', index);
    }
}
