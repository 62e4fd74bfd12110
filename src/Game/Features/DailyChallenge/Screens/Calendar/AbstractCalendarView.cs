using SkiaSharp;

namespace Kestrane.Game.Features.DailyChallenge.Screens.Calendar;

/// <summary>All that <see cref="CalendarScreen"/> says to its look. Cells are counted through the grid, row by row.</summary>
abstract class AbstractCalendarView : Component
{
    /// <summary>Shows the days, or leaves their place to another panel.</summary>
    public abstract void ShowMainPanel(bool isCalendar);

    /// <summary>Makes the cells; it comes before every operation on them.</summary>
    public abstract void InitView();

    public abstract void HideAllCells();

    public abstract void CellObjSetActive(int index, bool isActive);

    public abstract void CellViewHideComponents(int index);

    public abstract void CellViewSetDate(int index, int day, Painting? bgImage);

    /// <summary>Says whether the day can be played.</summary>
    public abstract void CellViewSetActiveCell(int index, bool isActive);

    public abstract void CellViewUpdateSprite(int index, Painting sprite);

    public abstract void CellViewMarkCompleted(int index);

    public abstract void CellViewMarkIncompleted(int index);

    public abstract void CellViewAnimateGoldMedal(int index);

    public abstract void CellViewShowHalo(int index, bool visible);

    public abstract bool CellViewIsActiveCell(int index);

    public abstract int CellViewGetDate(int index);

    public abstract IReadOnlyList<CellView> GetCells();

    public abstract void ShowMonthYear(DateTime month);

    public abstract void ShowArrows(bool isPrev, bool isNext);

    /// <summary>Names the chosen day, with a medal when it is solved.</summary>
    public abstract void ShowDateSolved(string date, bool solved);

    public abstract void UpdateCellColors(SKColor active, SKColor inactive);

    public abstract void SetPlayButtonActive(bool isActive);

    public abstract void SetCheckButtonActive(bool isActive);

    public abstract void UpdatePlayButtonText(string text);
}
