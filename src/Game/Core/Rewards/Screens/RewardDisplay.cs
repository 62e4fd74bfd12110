using System.Numerics;

namespace Kestrane.Game.Core.Rewards.Screens;

/// <summary>
/// Lays rewards out in centred rows and lets them pop in. What would not fit into its node is made smaller as a whole.
/// </summary>
public sealed class RewardDisplay : LayoutRule
{
    const int LargeGridThreshold = 9;
    const int LargeGridColumns = 4;
    const float LargeGridItemScale = 0.75f;
    const float Spacing = 10;

    readonly List<RewardItemUI> items = [];
    Node grid = null!;
    Vector2 extent = Vector2.One;

    public int MaxRewardsPerRow { get; set; } = 3;

    /// <summary>Seconds from one item to the next in <see cref="ShowWithDelay"/>.</summary>
    public double AnimDelay { get; init; }

    /// <summary>Whether more than nine rewards get four columns and smaller items.</summary>
    public bool AdjustGridLayout { get; init; }

    /// <summary>How much larger than usual the items may be where there is room.</summary>
    public float Zoom { get; init; } = 1;

    public bool ShowsLabels { get; init; } = true;

    public IReadOnlyList<RewardItemUI> Items => items;

    public int Columns { get; private set; }

    /// <summary>Replaces what is shown; all items pop in at once.</summary>
    public void Show(IReadOnlyList<RewardItemVis> rewards) => Fill(rewards, 0, 0);

    /// <summary>
    /// Replaces what is shown, one item after the other, and answers with the delay that a further item would have.
    /// </summary>
    public double ShowWithDelay(IReadOnlyList<RewardItemVis> rewards, double firstDelay = 0)
    {
        Fill(rewards, firstDelay, AnimDelay);
        return firstDelay + rewards.Count * AnimDelay;
    }

    public void ClearExistingRewards()
    {
        grid.DestroyChildren();
        items.Clear();
    }

    protected override void OnCreated() => grid = Node.Part("Rewards", Middle());

    protected override void Arrange() => grid.Scale = new(Math.Min(Zoom, Math.Min(Node.Width / extent.X, Node.Height / extent.Y)));

    void Fill(IReadOnlyList<RewardItemVis> rewards, double firstDelay, double step)
    {
        grid ??= Node.Part("Rewards", Middle());
        ClearExistingRewards();
        var isLarge = AdjustGridLayout && rewards.Count > LargeGridThreshold;
        var scale = isLarge ? LargeGridItemScale : 1;
        var cell = new Vector2(RewardItemUI.Width + Spacing, RewardItemUI.Height + Spacing) * scale;
        Columns = isLarge ? Math.Max(LargeGridColumns, MaxRewardsPerRow) : MaxRewardsPerRow;
        var rows = rewards.Chunk(Columns).ToArray();
        extent = Vector2.Max(Vector2.One, cell * new Vector2(Math.Min(Columns, rewards.Count), rows.Length));
        foreach (var (y, row) in rows.Index())
        {
            foreach (var (x, reward) in row.Index())
            {
                var place = Middle((x - (row.Length - 1) / 2f) * cell.X, ((rows.Length - 1) / 2f - y) * cell.Y);
                var item = grid.Part(reward.Label, place, (RewardItemUI.Width, RewardItemUI.Height))
                    .Add(new RewardItemUI { Reward = reward, ShowsLabel = ShowsLabels });
                item.PlayPopAnimation(firstDelay + items.Count * step, scale);
                items.Add(item);
            }
        }

        Arrange();
    }
}
