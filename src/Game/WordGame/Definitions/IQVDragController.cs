namespace Kestrane.Game.WordGame.Definitions;

/// <summary>
/// Hands one finger to both the row of pages and the text of the current page, so that each follows along its axis.
/// </summary>
sealed class IQVDragController(ScrollSnapRect snapper) : Component, IDragHandler, IWheelHandler
{
    List<ScrollView> dragged = [];

    /// <summary>Null when the text fits its page.</summary>
    ScrollView? LongText => snapper.CurrentWordPanel?.ScrollRect is { CanScroll: true } text ? text : null;

    public void OnInitializePotentialDrag(Touch touch) => LongText?.StopMovement();

    public void OnBeginDrag(Touch touch)
    {
        dragged = LongText is { } text ? [snapper.View, text] : [snapper.View];
        dragged.ForEach(view => view.Grab(touch));
    }

    public void OnDrag(Touch touch) => dragged.ForEach(view => view.OnDrag(touch));

    public void OnEndDrag(Touch touch) => dragged.ForEach(view => view.OnEndDrag(touch));

    public void OnWheel(Touch touch) => (LongText ?? snapper.View).OnWheel(touch);
}
