namespace Kestrane.Game.WordGame.LevelMap;

/// <summary>How large a pager shows its current page, and how large the others.</summary>
sealed record ScaleItem(float ScaleNormal = 1, float ScaleTo = 1.2f, double Time = 0.3)
{
    public void Apply(IReadOnlyList<Node> pages, int current)
    {
        foreach (var (index, page) in pages.Index())
            page.ScaleTo(index == current ? ScaleTo : ScaleNormal, Time).Named("current");
    }
}
