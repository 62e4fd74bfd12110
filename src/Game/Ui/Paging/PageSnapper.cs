using System.Numerics;

namespace Kestrane.Game.Ui.Paging;

/// <summary>
/// Lays out the children of a <see cref="ScrollView"/>'s content as pages, and snaps to a page after every drag and wheel
/// turn. Subclasses decide which page a release leads to. Add it to the scroll view's node.
/// </summary>
public abstract class PageSnapper : Component
{
    const double WheelPause = 0.25;

    // A touchpad sends one stroke as many small turns, few of them whole notches. They come closer together than strokes.
    const double StrokePause = 0.12;

    double lastWheel = double.NegativeInfinity;
    double lastSmallTurn = double.NegativeInfinity;
    double dragStartTime;
    float dragStartOffset;
    int? lerpTo;

    /// <summary>-1 while there are no pages.</summary>
    public int CurrentPage { get; private set; } = -1;

    /// <summary>Raised with the page whenever one is selected.</summary>
    public Listeners<int> OnPageChanged { get; } = new();

    public ScrollView View => field ??= Node.Get<ScrollView>()!;

    public IReadOnlyList<Node> Pages { get; private set; } = [];

    public int PageCount => Pages.Count;

    public bool IsLerping => lerpTo is not null;

    public bool IsHorizontal => View.Horizontal || !View.Vertical;

    /// <summary>How far the content has moved from the first page towards the later ones.</summary>
    public float Offset
    {
        get => IsHorizontal ? -View.Content.Position.X : View.Content.Position.Y;
        set => View.Content.Position = IsHorizontal ? new(-value, 0) : new(0, value);
    }

    /// <summary>The distance between pages.</summary>
    protected float Pitch { get; private set; } = 1;

    protected float ViewExtent => Node.Size[Axis];

    protected int Axis => IsHorizontal ? 0 : 1;

    /// <summary>The share of the remaining way that a glide covers in a second, at the start of that second.</summary>
    protected abstract float GlideRate { get; }

    /// <summary>How near its page a glide ends.</summary>
    protected virtual float ArrivalDistance => 0.5f;

    protected virtual Vector2 PageSize => Node.Size;

    protected virtual float Gap => 0;

    /// <summary>The padding before the first page and after the last.</summary>
    protected virtual float Lead => 0;

    public void NextScreen() => Step(1);

    public void PreviousScreen() => Step(-1);

    public void LerpToPage(int page)
    {
        if (Choose(page))
            SetLerp(CurrentPage);
    }

    /// <summary>Shows a page at once.</summary>
    public void SetPage(int page)
    {
        if (Choose(page))
            Arrive(CurrentPage);
    }

    /// <summary>Of two that are equally near, the earlier one.</summary>
    public int GetNearestPage() =>
        PageCount == 0 ? CurrentPage : Enumerable.Range(0, PageCount).MinBy(page => Math.Abs(GetLerpPosition(page) - Offset));

    /// <summary>Lays the pages out anew; to be called when some were added or removed.</summary>
    public void ArrangePages()
    {
        Pages = [.. View.Content.Children.Where(page => page.ActiveSelf)];
        CurrentPage = Math.Min(CurrentPage, PageCount - 1);
        if (PageCount == 0)
            return;
        var size = PageSize;
        Pitch = Math.Max(1, size[Axis] + Gap);
        var length = 2 * Lead + PageCount * Pitch - Gap;
        View.Content.SizeDelta = IsHorizontal ? new(length, 0) : new(0, length);
        foreach (var (index, page) in Pages.Index())
        {
            var middle = Lead + index * Pitch + size[Axis] / 2;
            (IsHorizontal ? page.At(0, 0.5f, middle) : page.At(0.5f, 1, 0, -middle)).Pivot = new(0.5f);
            page.SizeDelta = size;
        }
        Offset = GetLerpPosition(Math.Max(0, CurrentPage));
    }

    /// <summary>The content position that shows a page.</summary>
    public float GetLerpPosition(int page) =>
        Math.Min(page * Pitch, Math.Max(0, View.Content.Size[Axis] - ViewExtent));

    /// <summary>Decides what follows a drag.</summary>
    /// <param name="distance">How far it went towards the later pages.</param>
    /// <param name="seconds">How long it took, in real time.</param>
    protected abstract void OnReleased(float distance, double seconds);

    protected virtual void OnGrabbed() { }

    protected virtual void OnArrived() { }

    protected virtual void Step(int pages) => LerpToPage(CurrentPage + pages);

    protected override void OnCreated()
    {
        if (View.Horizontal == View.Vertical)
            Log.Warning("Confusing setting of horizontal/vertical direction. Default set to horizontal.");
        View.OnGrabbed.Add(Grab, this);
        View.OnLetGo.Add(LetGo, this);
        View.WheelOverride = TurnByWheel;
    }

    protected override void OnResized() => ArrangePages();

    protected override void OnUpdate()
    {
        if (lerpTo is not { } page)
            return;
        View.StopMovement();
        Offset = float.Lerp(Offset, GetLerpPosition(page), Math.Min(1, GlideRate * Time.Delta));
        if (Math.Abs(Offset - GetLerpPosition(page)) < ArrivalDistance)
            Arrive(page);
    }

    /// <summary>Makes a page the current one without moving; false while there are none.</summary>
    protected bool Choose(int page)
    {
        if (PageCount == 0)
            return false;
        CurrentPage = Math.Clamp(page, 0, PageCount - 1);
        OnPageChanged.Raise(CurrentPage);
        return true;
    }

    /// <summary>Starts a glide to a page without making it the current one.</summary>
    protected void SetLerp(int page) => lerpTo = PageCount > 0 ? page : null;

    protected void StopLerp() => lerpTo = null;

    void Arrive(int page)
    {
        StopLerp();
        View.StopMovement();
        Offset = GetLerpPosition(page);
        OnArrived();
    }

    void Grab()
    {
        StopLerp();
        (dragStartTime, dragStartOffset) = (Time.UnscaledNow, Offset);
        OnGrabbed();
    }

    void LetGo()
    {
        var page = CurrentPage;
        OnReleased(Offset - dragStartOffset, Time.UnscaledNow - dragStartTime);
        if (CurrentPage != page)
            Sound.Play("Flip", 0.6f);
    }

    void TurnByWheel(Vector2 turn)
    {
        var isSameStroke = Time.UnscaledNow - lastSmallTurn < StrokePause;
        if (turn != Vector2.Round(turn))
            lastSmallTurn = Time.UnscaledNow;
        if (turn == default || isSameStroke || Time.UnscaledNow - lastWheel < WheelPause)
            return;
        lastWheel = Time.UnscaledNow;
        Step(Math.Sign(turn.X - turn.Y));
    }
}
