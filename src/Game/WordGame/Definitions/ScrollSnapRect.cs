namespace Kestrane.Game.WordGame.Definitions;

/// <summary>Pages through the definitions: a fast swipe goes one page on, any other release glides to the nearest.</summary>
sealed class ScrollSnapRect : PageSnapper
{
    const double FastSwipeThresholdTime = 0.3;
    const float FastSwipeThresholdDistance = 100;

    public WordPanel? CurrentWordPanel => Pages.ElementAtOrDefault(CurrentPage)?.Get<WordPanel>();

    protected override float GlideRate => 10;

    /// <summary>Jumps to the page that was added last.</summary>
    public void NewPageAdded()
    {
        ArrangePages();
        SetPage(PageCount - 1);
    }

    // It may have been hidden in the middle of a drag.
    protected override void OnEnabled() => SetPage(CurrentPage);

    protected override void OnReleased(float distance, double seconds)
    {
        var length = Math.Abs(distance);
        var isFast = seconds < FastSwipeThresholdTime && length > FastSwipeThresholdDistance && length < Pitch;
        LerpToPage(isFast ? CurrentPage + Math.Sign(distance) : GetNearestPage());
    }
}
