namespace Kestrane.Game.Dormant.Ui.Paging;

/// <summary>
/// Skips drawing a list row while it lies more than its own height outside the view. The game uses <c>RecycledRows</c>.
/// </summary>
public sealed class ScrollRectElementCull : Component
{
    ScrollView? view;

    public bool InScrollRect => view is not null;

    public bool IsShown => Node.GetOrAdd<FadeGroup>().Alpha > 0;

    public void CheckScrollPosition()
    {
        if (view is null)
            return;
        var bottom = view.Node.ToLocal(Node.ToWorld(Node.Min)).Y - view.Node.Min.Y;
        var isNear = bottom <= view.Node.Height + Node.Height && bottom + Node.Height >= -Node.Height;
        Node.GetOrAdd<FadeGroup>().Alpha = isNear ? 1 : 0;
    }

    protected override void OnStart()
    {
        view = Node.GetAbove<ScrollView>();
        view?.OnScrolled.Add(_ => CheckScrollPosition(), this);
        Screen.OnResized.Add(() => Node.After(0, CheckScrollPosition), this);
    }

    protected override void OnEnabled() => CheckScrollPosition();

    protected override void OnResized() => CheckScrollPosition();
}
