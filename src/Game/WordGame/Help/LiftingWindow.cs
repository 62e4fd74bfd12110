namespace Kestrane.Game.WordGame.Help;

/// <summary>
/// A window whose parts belong to parts of the screen: they stand above the dimmed back, and stay with them whatever shape the
/// game's own window takes.
/// </summary>
abstract class LiftingWindow : QVWindow
{
    readonly List<Node> lifted = [];

    /// <summary>An empty part above the dimmed back, as large as a part of the screen and right there.</summary>
    protected Node Lift(Node node)
    {
        var part = node.Part("Lifted", Fill());
        part.Add(new LayoutItem { IsIgnored = true });
        part.Add(new Canvas { OverridesSorting = true, SortingOrder = Layers.Windows + 1 });
        part.PopIn(lifted.Count * 0.01);
        lifted.Add(part);
        return part;
    }

    protected override void OnCreated() => OnClosing.Add(() => lifted.ForEach(part => part.Destroy()));
}
