namespace Kestrane.Game.WordGame.Help;

/// <summary>
/// A window that attaches parts to nodes of the screen below. They are drawn above the backdrop and follow those nodes when
/// the layout changes.
/// </summary>
abstract class LiftingWindow : QVWindow
{
    readonly List<FadeGroup> lifted = [];

    /// <summary>An empty node above the backdrop that matches a screen node's position and size.</summary>
    protected Node Lift(Node node)
    {
        var part = node.Part("Lifted", Fill());
        part.Add(new LayoutItem { IsIgnored = true });
        part.Add(new Canvas { OverridesSorting = true, SortingOrder = Layers.Windows + 1 });
        part.PopIn(lifted.Count * 0.01);
        lifted.Add(part.Add<FadeGroup>());
        return part;
    }

    protected override void OnCreated() => OnClosing.Add(() => lifted.ForEach(FadeOut));

    void FadeOut(FadeGroup part)
    {
        part.BlocksTouches = false;
        part.FadeTo(0, WinSeqCloseLength).Unscaled().Then(part.Node.Destroy);
    }
}
