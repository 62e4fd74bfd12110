/*
 * Carries out what CalendarScreen asks of the calendar's look, mostly by passing a call on to the
 * sheet's cell with that index. OnCreated builds the scene and the arrows into the header, and the
 * sheet and buttons into this node. InitView has to follow before a cell is addressed, because the
 * sheet starts without any. Taps on days, arrows, Play and Check go back to the screen, which then
 * calls this view again to show the result.
 */
using SkiaSharp;

namespace Kestrane.Game.Features.DailyChallenge.Screens.Calendar;

/// <summary>
/// The calendar's look: the month's scene and name in the window's header, and a sheet of days above the buttons. The window
/// arranges the two, so one layout serves tall and wide.
/// </summary>
sealed class CalendarLayoutView(CalendarScreen screen, Node scenery, Label caption) : AbstractCalendarView
{
    public const float Height = 1050;

    CalendarSheet sheet = null!;
    Node calendarObj = null!;
    Node arrowPrev = null!;
    Node arrowNext = null!;
    PushButton playButton = null!;
    PushButton checkButton = null!;

    /// <summary>
    /// Null until OnCreated has run, as is the panel below; the screen reads both only after it has
    /// added this view to a node.
    /// </summary>
    public MonthScene Scene { get; private set; } = null!;

    /// <summary>Holds Play and Check; other buttons can take its place.</summary>
    public Node TraditionalPanel { get; private set; } = null!;

    /// <summary>
    /// Sheet and buttons hang under one node, so they come and go together. That includes the paid
    /// buttons, which CalendarButtonController2026 places under the same parent.
    /// </summary>
    public override void ShowMainPanel(bool isCalendar) => calendarObj.ActiveSelf = isCalendar;

    public override void InitView() => sheet.BuildCells(screen.OnCellCick);

    public override void HideAllCells() => sheet.Cells.ForEach(cell => cell.Node.Hide());

    public override void CellObjSetActive(int index, bool isActive) => sheet.Cells[index].Node.ActiveSelf = isActive;

    public override void CellViewHideComponents(int index) => sheet.Cells[index].HideComponents();

    public override void CellViewSetDate(int index, int day, Painting? bgImage) => sheet.Cells[index].SetDate(day, bgImage);

    public override void CellViewSetActiveCell(int index, bool isActive) => sheet.Cells[index].SetActiveCell(isActive);

    public override void CellViewUpdateSprite(int index, Painting sprite) => sheet.Cells[index].UpdateSprite(sprite);

    public override void CellViewMarkCompleted(int index) => sheet.Cells[index].MarkCompleted();

    public override void CellViewMarkIncompleted(int index) => sheet.Cells[index].MarkIncomplete();

    public override void CellViewAnimateGoldMedal(int index) => sheet.Cells[index].AnimateGoldMedal();

    public override void CellViewShowHalo(int index, bool visible) => sheet.Cells[index].ShowHalo(visible);

    public override bool CellViewIsActiveCell(int index) => sheet.Cells[index].IsActiveCell;

    /// <summary>
    /// The day's number within its month, not a full date; the screen adds the month itself.
    /// </summary>
    public override int CellViewGetDate(int index) => sheet.Cells[index].Date;

    public override IReadOnlyList<CellView> GetCells() => sheet.Cells;

    public override void ShowMonthYear(DateTime month)
    {
        // Months count from 1 and the name table from 0, so March, month 3, is entry 2.
        var (name, theme) = (CalendarIOManager.MonthName[month.Month - 1], MonthThemes.Of(month));
        // A name without a translation is shown as it stands in the table. The year is added after
        // the lookup, so the tables need only the twelve names.
        caption.Text = $"{LocalizationManager.Find(name) ?? name} {month.Year}";
        caption.Outline = new(theme.Ribbon.Lip.Mix(Palette.DeepNight, 0.45f), 0.1f);
        // The caption has to sit on a node that carries an Image, whose painting is replaced here;
        // without one this line would fail.
        caption.Node.Parent!.Get<Image>()!.Painting = new Ribbon(theme.Ribbon);
        Scene.Show(month);
        sheet.Dress(theme);
    }

    public override void ShowArrows(bool isPrev, bool isNext) => (arrowPrev.ActiveSelf, arrowNext.ActiveSelf) = (isPrev, isNext);

    public override void ShowDateSolved(string date, bool solved) => sheet.ShowChoice(date, solved);

    public override void UpdateCellColors(SKColor active, SKColor inactive) =>
        sheet.Cells.ForEach(cell => cell.UpdateColors(active, inactive));

    /// <summary>
    /// Play and Check lie on the same spot, so a caller has to switch them in opposite directions,
    /// as CalendarScreen.OnCellCick does with the solved state.
    /// </summary>
    public override void SetPlayButtonActive(bool isActive) => playButton.Node.ActiveSelf = isActive;

    public override void SetCheckButtonActive(bool isActive) => checkButton.Node.ActiveSelf = isActive;

    public override void UpdatePlayButtonText(string text) => playButton.Label.Text = text;

    protected override void OnCreated()
    {
        // The caption belongs to the window and is only borrowed here; ShowMonthYear gives it a
        // text that is already translated.
        caption.IsVerbatim = true;
        Scene = scenery.Part("Scene", Bottom(6), (MonthScene.Width, MonthScene.Height)).Add<MonthScene>();
        arrowPrev = scenery.SignButton(Skin.Gold, Sign.Back, "Previous month", BottomLeft(22, 60), screen.OnPrevMonthClick)
            .ForQuickTaps().Node;
        arrowNext = scenery.SignButton(Skin.Gold, Sign.Next, "Next month", BottomRight(22, 60), screen.OnNextMonthClick)
            .ForQuickTaps().Node;

        calendarObj = Node.Part("Days", Fill());
        sheet = calendarObj.Part("Sheet", Top(22), CalendarSheet.Size).Add<CalendarSheet>();
        // The name, place and size of this panel's row are matched by the paid buttons, so a
        // change of size here has to be made there too.
        TraditionalPanel = calendarObj.Part("Buttons", Bottom(26), (1000, 150));
        playButton = TraditionalPanel.Button(Skin.Gold, "Play", Middle(), screen.OnPlay, 640, 150);
        playButton.Sheen();
        checkButton = TraditionalPanel.Button(Skin.Violet, "Check", Middle(), screen.OnCheck, 640, 150);
    }
}
