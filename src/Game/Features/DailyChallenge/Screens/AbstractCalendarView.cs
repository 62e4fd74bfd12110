namespace Kestrane.Game.Features.DailyChallenge.Screens;

/// <summary>All that <see cref="CalendarScreen"/> says to its look. Cells are counted through the grid, row by row.</summary>
abstract class AbstractCalendarView : Component
{
    public abstract IReadOnlyList<CellView> GetCells();

    public abstract void ShowMonthYear(DateTime month);

    public abstract void ShowArrows(bool isPrev, bool isNext);

    public void ShowHalo(int index)
    {
        foreach (var (each, cell) in GetCells().Index())
            cell.ShowHalo(each == index);
    }
}
