namespace Kestrane.Game.Ui.Paging;

/// <summary>
/// Fills a scroll view with any number of equal rows and keeps only the visible ones, so a list of thousands costs as much as
/// a short one. Add it to the scroll view's node.
/// </summary>
/// <param name="count">How many rows there are.</param>
/// <param name="height">How high each is.</param>
/// <param name="build">Fills the empty part of a row that comes into sight.</param>
public sealed class RecycledRows(int count, float height, Action<Node, int> build) : Component
{
    readonly Dictionary<int, Node> rows = [];
    ScrollView view = null!;

    /// <summary>Brings a row near the middle of the view, as far as the ends allow; a whole row is at the top.</summary>
    public void Centre(int row)
    {
        view.StopMovement();
        var offset = MathF.Round(row + 0.5f - Node.Height / 2 / height) * height;
        offset = Math.Clamp(offset, 0, Math.Max(0, count * height - Node.Height));
        view.SetContentAnchoredPosition(new(0, offset));
        Refresh();
    }

    protected override void OnCreated()
    {
        view = Node.Get<ScrollView>()!;
        view.Content.SizeDelta = new(0, count * height);
        view.OnScrolled.Add(_ => Refresh(), this);
    }

    protected override void OnResized() => Refresh();

    void Refresh()
    {
        var offset = view.Content.Position.Y;
        var (first, last) = (Math.Max(0, (int)(offset / height) - 1),
            Math.Min(count - 1, (int)((offset + Node.Height) / height)));
        foreach (var (index, row) in rows.Where(row => row.Key < first || row.Key > last).ToList())
        {
            row.Destroy();
            rows.Remove(index);
        }
        for (var index = first; index <= last; index++)
        {
            if (rows.ContainsKey(index))
                continue;
            var row = rows[index] = view.Content.Part($"Row {index}", Top(index * height), (0, height));
            row.SendToBack();
            build(row, index);
        }
    }
}
