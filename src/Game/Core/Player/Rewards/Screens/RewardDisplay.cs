using System.Numerics;

namespace Kestrane.Game.Core.Player.Rewards.Screens;

/// <summary>
/// Lays rewards out in centred rows and lets them pop in. What would not fit into its node is made smaller as a whole.
/// </summary>
public sealed class RewardDisplay : LayoutRule
{
    const int LargeGridThreshold = 9;
    const int LargeGridColumns = 4;
    const float LargeGridItemScale = 0.75f;
    const float TabletItemScale = 1.2f;
    const float PitchStep = 0.07f;

    /// <summary>The room of one item.</summary>
    public static readonly Vector2 Cell = new(RewardItemUI.Width + 26, RewardItemUI.Height + 34);

    readonly List<RewardItemUI> items = [];
    Node grid = null!;
    float itemScale = 1;

    public int MaxRewardsPerRow { get; set => Change(ref field, value); } = 3;

    /// <summary>Seconds from one item to the next in <see cref="ShowWithDelay"/>.</summary>
    public double AnimDelay { get; init; }

    /// <summary>Whether more than nine rewards get four columns and smaller items.</summary>
    public bool AdjustGridLayout { get; init; }

    /// <summary>How much larger than usual the items may be where there is room.</summary>
    public float Zoom { get; set => Change(ref field, value); } = 1;

    public bool ShowsLabels { get; init; } = true;

    /// <summary>What the items fly out of, such as a chest.</summary>
    public Node? Origin { get; init; }

    public IReadOnlyList<RewardItemUI> Items => items;

    public int Columns => ColumnsFor(items.Count);

    public int ColumnsFor(int count) => IsLarge(count) ? Math.Max(LargeGridColumns, MaxRewardsPerRow) : MaxRewardsPerRow;

    /// <summary>Replaces what is shown; all items pop in at once.</summary>
    public void Show(IReadOnlyList<RewardItemVis> rewards) => Fill(rewards, 0, 0);

    /// <summary>
    /// Replaces what is shown, one item after the other, and returns the delay that a further item would have.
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

    protected override void OnCreated() => grid ??= Node.Part("Rewards", Middle());

    protected override void Arrange()
    {
        var (rows, cell) = (items.Chunk(Columns).ToArray(), Cell * itemScale);
        foreach (var (y, row) in rows.Index())
        {
            foreach (var (x, item) in row.Index())
                item.Node.Parent!.Position = new Vector2(FromMiddle(x, row.Length), -FromMiddle(y, rows.Length)) * cell;
        }
        var room = Node.Size / Vector2.Max(Vector2.One, cell * new Vector2(Math.Min(Columns, items.Count), rows.Length));
        grid.Scale = new(Math.Min(Zoom, Math.Min(room.X, room.Y)));
    }

    bool IsLarge(int count) => AdjustGridLayout && count > LargeGridThreshold;

    void Fill(IReadOnlyList<RewardItemVis> rewards, double firstDelay, double step)
    {
        grid ??= Node.Part("Rewards", Middle());
        ClearExistingRewards();
        itemScale = DeviceInfo.IsDeviceTablet ? TabletItemScale : IsLarge(rewards.Count) ? LargeGridItemScale : 1;
        foreach (var (index, reward) in rewards.Index())
        {
            Log.Info($"[RewardPopup] Creating item: {reward.Label} = {reward.Amount}");
            var item = grid.Part("Slot", Middle()).Part(reward.Label, Middle(), (RewardItemUI.Width, RewardItemUI.Height)).Add(
                new RewardItemUI { Reward = reward, ShowsLabel = ShowsLabels, Origin = Origin, Pitch = 1 + index * PitchStep });
            item.PlayPopAnimation(firstDelay + index * step, itemScale);
            items.Add(item);
        }
        Arrange();
    }
}
