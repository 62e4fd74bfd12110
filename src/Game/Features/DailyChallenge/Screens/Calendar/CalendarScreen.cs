/*
 * Runs the monthly calendar and passes the player's choice to DailyChallengeController.
 * ShowThisMonth picks the month and RefreshCalendar redraws it; the arrows shift the month and
 * redraw likewise. A redraw lays out the cells, marks medals, chooses a day just as a tap would,
 * raises OnDateChanged, and last animates the newest medal. Cells are grid indices, turned into
 * days by the weekday of the month's first day. When the day changes while the window shows,
 * OnLateUpdate starts over from ShowThisMonth.
 */
using System.Numerics;
using Kestrane.Game.Core.Commerce.Ads;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Start.Configuration;

namespace Kestrane.Game.Features.DailyChallenge.Screens.Calendar;

/// <summary>
/// One month of daily puzzles. It opens on this month, with the last day chosen that can be played and is not won.
/// </summary>
sealed partial class CalendarScreen : EventWindow
{
    /// <summary>Raised with the first day of the month that is shown, after every refresh.</summary>
    public static readonly Signal<DateTime> OnDateChanged = new();

    AbstractCalendarView view = null!;
    Counter streak = null!;
    /// <summary>
    /// Set from the start because Backdrop reads it, and the window is built before ShowThisMonth
    /// runs. It has to stay the first of a month, as the cell arithmetic counts from it.
    /// </summary>
    DateTime month = FirstOf(DailyChallengeController.Today);
    /// <summary>
    /// The day for which the calendar was last drawn. Playable days and the next arrow are measured
    /// against it, and a difference from the controller's today triggers a redraw.
    /// </summary>
    DateTime shownToday;
    int cellClickIndex;

    static DailyChallengeController Controller => DailyChallengeController.Instance;

    /// <summary>The cell of the month's first day; weeks begin on Sunday.</summary>
    int CellBaseShift => (int)month.DayOfWeek;

    /// <summary>
    /// A month of 31 days that begins on a Saturday covers cells 6 to 36.
    /// </summary>
    IEnumerable<int> CellsOfMonth => Enumerable.Range(CellBaseShift, DateTime.DaysInMonth(month.Year, month.Month));

    public void OnPrevMonthClick() => Turn(-1);

    public void OnNextMonthClick() => Turn(1);

    public void OnPlay() => Leave(Controller.OnPlayClicked);

    public void OnCheck() => Leave(Controller.OnCheckClicked);

    public void OnCellCick(int clickCellIndex)
    {
        // Locked days and those of neighbouring months are not active, so a tap on them changes
        // nothing.
        if (!view.CellViewIsActiveCell(clickCellIndex))
            return;
        view.CellViewShowHalo(cellClickIndex, false);
        view.CellViewShowHalo(cellClickIndex = clickCellIndex, true);
        // The cell holds the day's number, so 15 means the first plus 14 days. The controller has
        // to learn of the day before the lines below ask it for the date text and the level.
        Controller.OnNewDateSelected(month.AddDays(view.CellViewGetDate(clickCellIndex) - 1));

        var solved = IsSolved(clickCellIndex);
        view.ShowDateSolved(Controller.GetDailyChallengeDateString(withStreak: false, "", useLocalization: true), solved);
        view.SetPlayButtonActive(!solved);
        view.SetCheckButtonActive(solved);
        view.UpdatePlayButtonText(DailyChallenge.Instance.CurrentDailyChallengeLevel is null ? "Play" : "Continue");
    }

    protected override void OnCreated()
    {
        Build(EventTheme.Dusk, "", headerHeight: 630, summaryHeight: 250);
        ShowTimer(CalendarResetTimer.Text);

        // Days in a row. The flame would be taken for the level's streak of words.
        streak = WindowRect.Counter("Icons/Calendar", TopLeft(36, 30), 0, width: 190).Opaque();
        if (ExperimentHelper.IsUpdate2026Enabled())
            WindowRect.PrizeCounter(TopLeft(256, 30)).Opaque();
        CalendarProgressBar.Build(Summary, Bottom(4), 1000);
        var layout = Board(PaneWidth, CalendarLayoutView.Height).Add(new CalendarLayoutView(this, Scenery, TitleLabel));
        Node.Add(new CalendarButtonController2026(layout.TraditionalPanel, OnPlay));
        WindowRect.Add(new CrestFit(layout.Scene.Stand, Header));
        view = layout;
        view.InitView();
        OnClosing.Add(Controller.OnCloseClicked);
        // Comes last because it chooses a day at once: the cells, the progress bar and the paid
        // buttons have to be in place by then.
        ShowThisMonth();
    }

    // An ad that runs over midnight is still for the day that was chosen, and starts its puzzle earlier in the frame.
    protected override void OnLateUpdate()
    {
        if (IsShowing && Game.IsWatched && shownToday != DailyChallengeController.Today && !GameAdManager.Instance.IsFullScreenAdShowing)
            ShowThisMonth();
    }

    protected override Painting Backdrop(Vector2 sun, float horizon) => new EventBackdrop(MonthThemes.Of(month), sun, horizon);

    static DateTime FirstOf(DateTime day) => new(day.Year, day.Month, 1);

    /// <summary>
    /// Works beyond the month too: if the first falls on a Wednesday, cell 3, then cell 0 is three
    /// days before it.
    /// </summary>
    DateTime DayOf(int cell) => month.AddDays(cell - CellBaseShift);

    bool IsSolved(int cell) => CalendarIOManager.GetDayMedal(DayOf(cell)) > 0;

    void Leave(Action then)
    {
        Close();
        then();
    }

    void ShowThisMonth()
    {
        shownToday = DailyChallengeController.Today;
        if (Controller.TodaysDate != shownToday)
            Controller.CheckForTodaysDailyChallenge();
        streak.Set(Controller.GetDailyChallengeWinStreak());

        // A medal that was won in an earlier month is shown where it belongs.
        var today = DailyChallengeOptions.UseSystemTime ? Time.LocalNow : shownToday;
        // A win dated after today is ignored. One of 30 April, shown on 2 May, opens April.
        month = FirstOf(DailyChallenge.Instance.JustWon is { } won && won <= today ? won : today);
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
        var theme = MonthThemes.Of(month);
        // A month without a record gets one of zeros before its medals are read.
        if (!CalendarIOManager.HasMonthRanking(month.Month, month.Year))
            CalendarIOManager.SaveMonthRanking(month.Month, month.Year, new int[CalendarIOManager.MostDays]);
        RepaintBackdrop();
        view.ShowMainPanel(isCalendar: true);
        view.HideAllCells();
        view.ShowMonthYear(month);
        view.UpdateCellColors(theme.Ink, theme.Ink.Fade(0.4f));
        ShowCalendar(new DayTiles(theme));
        SetCalendar();
        // Compares first days of months: from May the next arrow appears on 1 June, not on 31 May.
        // With a start date of 10 March, April can go back and March cannot.
        view.ShowArrows(isPrev: month > GameSettings.Instance.StartDate, isNext: month.AddMonths(1) <= shownToday);
        // Has to precede AnimateNewMedal, which clears the win that CalendarProgressBar.Configure
        // still reads.
        OnDateChanged.Raise(month);
        AnimateNewMedal();
    }

    // Days of the neighbouring months fill the first five rows; the sixth belongs to the chosen day.
    void ShowCalendar(DayTiles tiles)
    {
        // Cells 0 to 34 are shown in any month; 35 and 36 join only when the month's own days
        // reach them, and otherwise stay hidden.
        foreach (var cell in Enumerable.Range(0, 5 * CalendarSheet.Columns).Union(CellsOfMonth))
        {
            var day = DayOf(cell);
            var isOwn = day.Month == month.Month;
            // Today is playable even if it lies before the start date; earlier days have to be on
            // or after it.
            var isActive = isOwn && (day == shownToday || (day >= GameSettings.Instance.StartDate && day < shownToday));
            var tile = !isActive ? tiles.Locked : day == shownToday ? DayTiles.Today : tiles.Playable;
            view.CellObjSetActive(cell, true);
            view.CellViewHideComponents(cell);
            view.CellViewSetDate(cell, day.Day, isOwn ? tile : null);
            view.CellViewSetActiveCell(cell, isActive);
            // Only neighbouring days get their medal here; the month's own are marked by
            // SetCalendar.
            if (!isOwn && IsSolved(cell))
                view.CellViewMarkCompleted(cell);
        }
    }

    void SetCalendar()
    {
        // The index may stem from the month shown before, so its halo goes before another cell is
        // chosen.
        view.CellViewShowHalo(cellClickIndex, false);
        foreach (var cell in CellsOfMonth)
            ShowMedal(cell);
        var playable = CellsOfMonth.Where(view.CellViewIsActiveCell).ToList();
        // With days 1 to 12 playable and 11 and 12 won, day 10 is chosen; if all are won, day 12.
        // Without a playable day nothing is chosen.
        if (playable.Count > 0)
            OnCellCick(playable.LastOrDefault(cell => !IsSolved(cell), playable[^1]));
    }

    void ShowMedal(int cell)
    {
        if (!IsSolved(cell))
        {
            view.CellViewMarkIncompleted(cell);
            return;
        }

        view.CellViewUpdateSprite(cell, DayTiles.Solved);
        view.CellViewMarkCompleted(cell);
    }

    void AnimateNewMedal()
    {
        // With the first in cell 3, day 10 is in cell 12. The win is cleared below even if it
        // belongs to another month, so the medal is animated once at most.
        if (DailyChallenge.Instance.JustWon is { } won && FirstOf(won) == month)
            view.CellViewAnimateGoldMedal(CellBaseShift + won.Day - 1);
        DailyChallenge.Instance.JustWon = null;
    }
}
