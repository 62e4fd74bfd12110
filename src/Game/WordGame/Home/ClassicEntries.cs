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
            if (MainController.Instance.IsDailyChallenge)
                entry.Node.Hide();
            else
                entry.Refresh();
        }

        // Right and left in turn, from the hint outward.
        foreach (var (place, entry) in entries.Where(entry => entry.Node.ActiveSelf).Index())
        {
            entry.Node.At(0.5f, 0.5f, (place % 2 == 0 ? 1 : -1) * (230 + place / 2 * 190));
            entry.Node.Scale = new(Scale);
        }
    }
}
