/*
 * Holds the month on show and drives the cells, arrows, progress bar and buttons from it. Opening,
 * turning a page and the start of a new day all lead to RefreshCalendar. That fills the cells
 * first and then selects one, since the choice depends on which are active and won. A selection
 * goes through OnCellClick to DailyChallengeController, whose event makes the buttons redraw, so
 * the parts must be built before the first refresh.
 */
using Kestrane.Game.Core.Ads;
using Kestrane.Game.Core.Configuration;
using Kestrane.Game.Core.Economy;
using Kestrane.Game.Core.LiveEvents.Screens;

namespace Kestrane.Game.Features.DailyChallenge.Screens;

/// <summary>
/// One month of daily puzzles. It opens on this month, with the last day chosen that can be played and is not won.
/// </summary>
sealed class CalendarScreen : EventWindow
{
    AbstractCalendarView view = null!;
    CalendarProgressBar progress = null!;
    Counter streak = null!;
    /// <summary>
    /// Kept at the first of the month, which the grid offset and the arrow comparisons rely on.
    /// </summary>
    DateTime month;
    DateTime shownToday;

    static DailyChallengeController Controller => DailyChallengeController.Instance;

    protected override void OnCreated()
    {
        Build(EventTheme.SeasonPass with { Ribbon = EventTheme.Crimson }, "", headerHeight: 700, summaryHeight: 250);
        ShowTimer(static () => $"{GameTime.UtcNow.Date.AddDays(1) - GameTime.UtcNow:hh\\:mm\\:ss}");
        streak = TopCounter("Icons/Fire", 36, 190);
        if (ExperimentHelper.IsUpdate2026Enabled())
            TopCounter("Icons/Coin", 256, 270).Set(CurrencyController.GetBalance());

        var board = Board(PaneWidth, 1070);
        var sheet = board.Framed(Theme.LightPanel, Top(6), CalendarLayoutView.SheetSize).Node;
        view = Node.Add(new CalendarLayoutView(Scenery, TitleLabel, sheet, Turn, OnCellClick));
        progress = Summary.Add(new CalendarProgressBar(Theme));
        board.Part("Buttons", Bottom(24), (1000, 150))
            .Add(new CalendarButtonController2026(() => Leave(Controller.OnPlayClicked), () => Leave(Controller.OnCheckClicked)));
        OnClosing.Add(Controller.OnCloseClicked);
        ShowThisMonth();
    }

    // An ad that runs over midnight is still for the day that was chosen.
    protected override void OnUpdate()
    {
        // ShowThisMonth stores the new day, so this acts once for each change of day. It also
        // returns to the current month from whatever page was open.
        if (IsShowing && shownToday != DailyChallengeController.Today && !GameAdManager.Instance.IsFullScreenAdShowing)
            ShowThisMonth();
    }

    Counter TopCounter(string picture, float left, float width)
    {
        WindowRect.Plate(Theme.Pill, TopLeft(left, 45), (width, 74));
        return WindowRect.Counter(picture, TopLeft(left, 30), 0, width: width);
    }

    void Leave(Action then)
    {
        Close();
        then();
    }

    void ShowThisMonth()
    {
        shownToday = DailyChallengeController.Today;
        // The controller may still be on the previous day, so it is brought up to date before its
        // streak is read.
        if (Controller.TodaysDate != shownToday)
            Controller.CheckForTodaysDailyChallenge();
        streak.Set(Controller.GetDailyChallengeWinStreak());
        month = new(shownToday.Year, shownToday.Month, 1);
        RefreshCalendar();
    }

    void Turn(int months)
    {
        Sound.Play("Flip");
        month = month.AddMonths(months);
        RefreshCalendar();
    }

    void RefreshCalendar()
    {
        var start = GameSettings.Instance.StartDate;
        view.ShowMonthYear(month);
        ShowCalendar(start);
        SelectDay();
        // With a start on 10 March, March is the earliest page, as 1 March is not after it. On 15
        // May, April can turn on because 1 May has come, while May cannot.
        view.ShowArrows(isPrev: month > start, isNext: month.AddMonths(1) <= shownToday);
        progress.Configure(month);
    }

    void ShowCalendar(DateTime start)
    {
        foreach (var (index, cell) in view.GetCells().Index())
        {
            // Steps back to the Sunday on or before the first. If the first is a Wednesday, cell 0
            // lies three days earlier and cell 3 is the first.
            var day = month.AddDays(index - (int)month.DayOfWeek);
            if (day.Month != month.Month)
            {
                cell.SetNeighbour(day);
                continue;
            }

            // Today can be played even if it lies before the start date.
            var isActive = day == shownToday || (day >= start && day < shownToday);
            cell.SetDate(day, isActive, isCompleted: CalendarIOManager.GetDayMedal(day) > 0);
            if (day != DailyChallenge.Instance.JustWon)
                continue;

            // Cleared at once, so that the medal does not land again when the month is next drawn.
            DailyChallenge.Instance.JustWon = null;
            cell.AnimateGoldMedal();
        }
    }

    void SelectDay()
    {
        var playable = view.GetCells().Index().Where(each => each.Item.IsActiveCell).ToList();
        // The latest day not yet won, or the latest of all if each is won. With the 12th to 15th
        // active and the last two won, it is the 13th.
        if (playable.Count > 0)
            OnCellClick(playable.LastOrDefault(each => !each.Item.IsCompleted, playable[^1]).Index);
    }

    void OnCellClick(int index)
    {
        if (view.GetCells()[index] is not { IsActiveCell: true } cell)
            return;

        view.ShowHalo(index);
        Controller.OnNewDateSelected(cell.Date);
    }
}
