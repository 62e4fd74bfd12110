namespace Kestrane.Game.WordGame.LevelMap;

/// <summary>
/// Pages through the worlds. A very quick swipe coasts for a moment, then snaps to the next page in its direction.
/// </summary>
sealed class SnapScrollRect : PageSnapper
{
    const double FastSwipeSeconds = 0.15;
    const double CoastSeconds = 0.1;

    /// <summary>How near a page, as a share of the step between two, the view counts as resting on it.</summary>
    const float Threshold = 0.2f;

    /// <summary>Makes the current page stand out by its size; null for pages of one size.</summary>
    public ScaleItem? ScaleItem { get; init; }

    protected override float GlideRate => 10;

    /// <summary>The page that a quick swipe ends on.</summary>
    /// <param name="index">The page that it began on.</param>
    /// <param name="position">Where the view stands now, in pages.</param>
    /// <param name="direction">1 towards the later pages, else -1.</param>
    /// <param name="count">How many pages there are.</param>
    public static int PageAfterSwipe(int index, float position, int direction, int count)
    {
        for (var page = index; page >= 0 && page < count; page += direction)
        {
            var restsThere = Math.Abs(page - index) <= 1 && Math.Abs(page - position) < Threshold;
            if (restsThere || (page - position) * direction > 0)
                return page;
        }
        return direction > 0 ? count - 1 : 0;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        OnPageChanged.Add(current => ScaleItem?.Apply(Pages, current), this);
    }

    protected override void OnGrabbed() => this.StopRoutines();

    protected override void OnReleased(float distance, double seconds)
    {
        var direction = distance < 0 ? -1 : 1;
        if (seconds > FastSwipeSeconds)
            LerpToPage(GetNearestPage());
        else
            this.Schedule(CoastSeconds, () => LerpToPage(PageAfterSwipe(CurrentPage, Offset / Pitch, direction, PageCount)));
    }
}
