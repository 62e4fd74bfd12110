using System.Numerics;

namespace Kestrane.Game.Ui.Paging;

/// <summary>
/// A carousel. A quick swipe goes one page on; after any other drag the pages coast, and then glide to the nearest one. A list
/// inside a page keeps the drags along its own axis and hands the others over by itself.
/// </summary>
public sealed class FAScrollSnapBehaviour : PageSnapper
{
    bool isDecelerating;
    bool isTouched;

    /// <summary>False for a carousel that is filled later; call <see cref="Setup"/> then.</summary>
    public bool SetupOnStart { get; init; } = true;

    public int StartingPage { get; set; }

    public double FastSwipeThresholdTime { get; init; } = 0.3;

    public float FastSwipeThresholdDistance { get; init; } = 50;

    public float DecelerationRate { get; init; } = 5;

    /// <summary>Glides to the nearest page at once, without coasting.</summary>
    public bool SnapToFirst { get; init; }

    public bool SnapAfterDeceleration { get; init; } = true;

    /// <summary>The speed, in units a second, below which coasting has ended.</summary>
    public float DecelarationLimit { get; init; } = 10;

    public bool CenterSelectedItem { get; init; } = true;

    /// <summary>The share of the view that a page takes along the axis; null when the first page's own size counts.</summary>
    public float? ForcedShare { get; init; }

    public float Spacing { get; init; }

    public bool DidInit { get; private set; }

    public IReadOnlyList<FAScrollSnapItem> Items { get; private set; } = [];

    /// <summary>From 0 at the first page to 1 at the last.</summary>
    public float Progress => PageCount < 2 ? 1 : Math.Clamp(Offset / Math.Max(1, GetLerpPosition(PageCount - 1)), 0, 1);

    public Listeners<Vector2> OnScrolled { get; } = new();

    public Listeners<float> OnScrolledPercentage { get; } = new();

    public Listeners<int> OnScrollToPage => OnPageChanged;

    public Listeners OnScrollStarted { get; } = new();

    public Listeners<int> OnScrollEnded { get; } = new();

    public Listeners OnMouseDown { get; } = new();

    public Listeners OnMouseUp { get; } = new();

    public Listeners OnSetupComplete { get; } = new();

    protected override float GlideRate => DecelerationRate;

    protected override float ArrivalDistance => MathF.Sqrt(10);

    protected override float Gap => Spacing;

    protected override float Lead => CenterSelectedItem ? (int)(ViewExtent - PageSize[Axis]) / 2 : 0;

    protected override Vector2 PageSize =>
        ForcedShare is { } share ? Node.Size * (IsHorizontal ? new Vector2(share, 1) : new(1, share)) : Pages[0].Size;

    public void Setup()
    {
        ArrangePages();
        if (PageCount == 0)
            return;
        InitializePages();
        StartingPage = Math.Clamp(StartingPage, 0, PageCount - 1);
        DidInit = true;
        SetPage(StartingPage);
        OnSetupComplete.Raise();
    }

    /// <summary>
    /// Places the content on a page at once. Unlike <see cref="PageSnapper.SetPage"/> it reports no end of scrolling.
    /// </summary>
    public void JumpToPage(int page)
    {
        if (!DidInit || !Choose(page))
            return;

        StopLerp();
        Offset = GetLerpPosition(CurrentPage);
        InvokeScrollEvents();
    }

    /// <summary>Glides to the far end of the content; the current page stays what it is.</summary>
    public void LerpToMaxPosition() => SetLerp(PageCount - 1);

    public void SetScrollState(bool allow) => View.Enabled = allow;

    public void InvokeScrollEvents()
    {
        foreach (var item in Items)
            item.OnScrollHandler(Offset);
        OnScrolled.Raise(View.Content.Position);
        OnScrolledPercentage.Raise(Progress);
    }

    protected override void OnStart()
    {
        View.OnScrolled.Add(_ => InvokeScrollEvents(), this);
        if (SetupOnStart)
            Setup();
    }

    protected override void OnUpdate()
    {
        WatchPointer();
        base.OnUpdate();
        if (!isDecelerating || Math.Abs(View.Velocity[Axis]) >= DecelarationLimit)
            return;
        isDecelerating = false;
        if (SnapAfterDeceleration)
            LerpToPage(GetNearestPage());
        else if (Choose(GetNearestPage()))
            OnScrollEnded.Raise(CurrentPage);
    }

    protected override void OnResized()
    {
        base.OnResized();
        if (!DidInit)
            return;

        InitializePages();
        InvokeScrollEvents();
    }

    protected override void OnGrabbed()
    {
        isDecelerating = false;
        OnScrollStarted.Raise();
    }

    protected override void OnReleased(float distance, double seconds)
    {
        isTouched = false;
        var length = Math.Abs(distance);
        if (seconds < FastSwipeThresholdTime && length > FastSwipeThresholdDistance && length < ViewExtent)
            LerpToPage(CurrentPage + Math.Sign(distance)); // Past the end, too: an earlier swipe may still be under way.
        else if (SnapToFirst)
            LerpToPage(GetNearestPage());
        else
            isDecelerating = true;
    }

    protected override void Step(int pages)
    {
        if (CurrentPage + pages < 0 || CurrentPage + pages >= PageCount)
            return;
        isDecelerating = false;
        OnScrollStarted.Raise();
        base.Step(pages);
    }

    protected override void OnArrived()
    {
        InvokeScrollEvents();
        OnScrollEnded.Raise(CurrentPage);
    }

    void InitializePages()
    {
        Items = [.. Pages.Select(page => page.GetOrAdd<FAScrollSnapItem>())];
        foreach (var (page, item) in Items.Index())
            item.Setup(new(page * Pitch, Pitch, this));
    }

    void WatchPointer()
    {
        if (!(isTouched ? Pointer.WentUp : Pointer.WentDown))
            return;
        isTouched = !isTouched;
        (isTouched ? OnMouseDown : OnMouseUp).Raise();
    }
}
