using System.Numerics;

namespace Kestrane.Game.Dormant.Ui.Motion;

/// <summary>
/// Lets the cells of a grid pop in one after the other whenever it is switched on. The game uses <c>Motions</c>.
/// </summary>
public sealed class AutoAnimateGridLayout : Component
{
    const int MostInThreeColumns = 9;

    public double DelayBetweenItems { get; init; } = 0.1;

    public double PopDuration { get; init; } = 0.3;

    public float OvershootScale { get; init; } = 1.15f;

    /// <summary>Whether each cell glitters as it arrives.</summary>
    public bool Glitters { get; init; }

    public void ReplayAnimation()
    {
        SkipAnimation();
        Node.Get<GridLayout>()?.Columns = Node.Children.Count > MostInThreeColumns ? 4 : 3;
        foreach (var (index, cell) in Node.Children.Where(child => child.IsActive).Index())
        {
            cell.Scale = Vector2.Zero;
            var pop = cell.Sequence()
                .Pause(index * DelayBetweenItems)
                .Append(cell.ScaleTo(OvershootScale, PopDuration * 0.6).Ease(Ease.OutQuad))
                .Append(cell.ScaleTo(1, PopDuration * 0.4).Ease(Ease.InOutQuad));
            if (Glitters)
                pop.Insert(index * DelayBetweenItems + PopDuration / 2, cell.After(0, cell.Glitter));
        }
    }

    public void SkipAnimation()
    {
        foreach (var cell in Node.Children)
        {
            cell.StopTweens();
            cell.Scale = Vector2.One;
        }
    }

    protected override void OnEnabled() => ReplayAnimation();

    protected override void OnDisabled() => SkipAnimation();
}
