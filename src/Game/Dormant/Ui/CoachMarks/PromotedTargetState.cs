/*
 * Gives a node its own sorting order and touch behaviour through a Canvas and a FadeGroup, and
 * takes both back in Undo. The constructor applies the change at once and keeps one restoring
 * action per component.
 */
namespace Kestrane.Game.Dormant.Ui.CoachMarks;

/// <summary>A node lifted above a coach mark's dimming, with the state needed to restore it.</summary>
sealed class PromotedTargetState
{
    readonly Action restoreLayer;
    readonly Action restoreGroup;

    public PromotedTargetState(Node target, int order, bool interactive)
    {
        // An existing component gets its old values back, while one that was missing is added now
        // and destroyed by Undo. This must run before Set, or the promoted values would be
        // remembered as the old ones.
        restoreLayer = target.Get<Canvas>() is { } layer ? Remember(layer) : target.Add<Canvas>().Destroy;
        restoreGroup = target.Get<FadeGroup>() is { } group ? Remember(group) : target.Add<FadeGroup>().Destroy;
        Set(target.Get<Canvas>()!, (true, true, order, interactive));
        Set(target.Get<FadeGroup>()!, (true, interactive, interactive));
    }

    public void Undo()
    {
        restoreGroup();
        restoreLayer();
    }

    static Action Remember(Canvas layer)
    {
        var before = (layer.Enabled, layer.OverridesSorting, layer.SortingOrder, layer.CatchesTouches);
        return () => Set(layer, before);
    }

    static Action Remember(FadeGroup group)
    {
        var before = (group.Enabled, group.BlocksTouches, group.Interactable);
        return () => Set(group, before);
    }

    static void Set(Canvas layer, (bool, bool, int, bool) state) =>
        (layer.Enabled, layer.OverridesSorting, layer.SortingOrder, layer.CatchesTouches) = state;

    static void Set(FadeGroup group, (bool, bool, bool) state) =>
        (group.Enabled, group.BlocksTouches, group.Interactable) = state;
}
