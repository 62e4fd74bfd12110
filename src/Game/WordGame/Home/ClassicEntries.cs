using Kestrane.Game.Core.Hooks;

namespace Kestrane.Game.WordGame.Home;

/// <summary>The classic interface has no home screen, so its few entries stand on the game screen, beside the hint.</summary>
sealed class ClassicEntries : Component
{
    const float Scale = 0.9f;

    readonly List<EntryButton> entries = [];
    double nextRefresh;

    protected override void OnCreated() =>
        entries.AddRange(
            from feature in Feature.All
            where feature.HomeEntry is { IsOnClassicCanvas: true }
            select EntryButton.Medallion(Node, feature.HomeEntry!));

    protected override void OnUpdate()
    {
        if (Time.UnscaledNow < nextRefresh)
            return;
        nextRefresh = Time.UnscaledNow + 0.25;
        foreach (var entry in entries)
        {
            if (MainController.Instance.Played.IsProgress)
                entry.Refresh();
            else
                entry.Node.Hide();
        }

        // One to the right of the hint, where a wide window ends, and the others to its left.
        foreach (var (place, entry) in entries.Where(entry => entry.Node.ActiveSelf).Index())
        {
            entry.Node.At(0.5f, 0.5f, place == 0 ? 204 : -16 - place * 188);
            entry.Node.Scale = new(Scale);
        }
    }
}
