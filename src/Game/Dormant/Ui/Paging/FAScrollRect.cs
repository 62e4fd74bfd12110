namespace Kestrane.Game.Dormant.Ui.Paging;

/// <summary>
/// A list inside a page of a carousel. Like every scroll view it hands drags across its axis to the view around it; beyond that
/// it can be switched off, waits for a least distance, and leaves the wheel to the carousel. The game uses <c>ScrollView</c>.
/// </summary>
public sealed class FAScrollRect : ScrollView
{
    static readonly PerGame<bool> shopDisabled = new(() => false);

    public enum ScrollPage
    {
        Undefined,
        Shop,
        Upgrade,
        Main,
        Events,
        Social,
    }

    /// <summary>Switches off every list whose <see cref="PageType"/> is the shop.</summary>
    public static bool ShopDisabled
    {
        get => shopDisabled.Value;
        set => shopDisabled.Value = value;
    }

    public ScrollPage PageType { get; init; }

    /// <summary>How far, in pixels, a drag must go along the list's axis before the list follows.</summary>
    public float MinimumDragDistance { get; init; }

    bool AllowScrolling { get; set; } = true;

    public void SetScrollState(bool allow) => AllowScrolling = allow;

    public bool IsDisabled() => !AllowScrolling || (ShopDisabled && PageType == ScrollPage.Shop);

    public override void OnBeginDrag(Touch touch)
    {
        if (IsDisabled())
            touch.HandDragTo(null);
        else
            base.OnBeginDrag(touch);
    }

    public override void OnDrag(Touch touch)
    {
        HasInertia = Math.Abs((touch.Point - touch.Start)[Vertical ? 1 : 0]) >= MinimumDragDistance;
        if (HasInertia)
            base.OnDrag(touch);
    }

    public override void OnWheel(Touch touch) => Node.Parent?.GetAbove<ScrollView>()?.OnWheel(touch);
}
