/*
 * Builds the calendar once into nodes owned by the window, and afterwards changes only the title,
 * picture and arrows. The window fills the cells through GetCells. Touches travel back as numbers:
 * an arrow reports -1 or 1, a cell its place in the grid, which the window looks up in the same
 * list.
 */
using Kestrane.Game.Core.LiveEvents.Screens;

namespace Kestrane.Game.Features.DailyChallenge.Screens;

/// <summary>The calendar's look, a picture above a sheet of days. The window turns it, so one serves tall and wide.</summary>
sealed class CalendarLayoutView(
    Node scenery, Label caption, Node sheet, Action<int> turn, Action<int> tapped) : AbstractCalendarView
{
    public static readonly (float Width, float Height) SheetSize = (1000, 870);

    const int Columns = 7;
    /// <summary>
    /// Six weeks, because a month of 31 days that starts on a Saturday needs 6 + 31 = 37 cells and
    /// five rows hold 35.
    /// </summary>
    const int Rows = 6;
    const float Across = 136;
    const float Down = 124;

    static readonly string[] weekdays = ["Sun", "Mon", "Tue", "Wed", "Thu", "Fri", "Sat"];

    static readonly string[] months =
    [
        "January", "February", "March", "April", "May", "June",
        "July", "August", "September", "October", "November", "December",
    ];

    readonly List<CellView> cells = [];
    Image picture = null!;
    Node arrowPrev = null!;
    Node arrowNext = null!;

    public override IReadOnlyList<CellView> GetCells() => cells;

    public override void ShowMonthYear(DateTime month)
    {
        // The English name is both the key for the translation and the text shown when none is
        // found.
        var name = months[month.Month - 1];
        caption.Text = $"{LocalizationManager.Find(name) ?? name} {month.Year}";
        picture.Picture = Resources.Picture($"DailyChallenge/Months/{month.Month}");
        picture.Node.Scale = new(1.08f);
        picture.Node.ScaleTo(1, 0.4).Ease(Ease.OutCubic).Named("turn");
    }

    public override void ShowArrows(bool isPrev, bool isNext) => (arrowPrev.ActiveSelf, arrowNext.ActiveSelf) = (isPrev, isNext);

    protected override void OnCreated()
    {
        caption.IsVerbatim = true;
        var frame = scenery.Framed(new(Palette.White, Palette.Paper) { Corner = 56 }, Bottom(130), (816, 447)).Node;
        var window = frame.Part("Window", Top(12), (792, 414));
        window.Add(new Mask { Radius = 46 });
        picture = window.Icon(null, Middle(), 800);
        picture.Enabled = true;
        arrowPrev = scenery.SignButton(Skin.Gold, Sign.Back, "Previous month", BottomLeft(22, 290), () => turn(-1)).Node;
        arrowNext = scenery.SignButton(Skin.Gold, Sign.Next, "Next month", BottomRight(22, 290), () => turn(1)).Node;

        foreach (var (column, name) in weekdays.Index())
            sheet.Text(
                name, Top(26, (column - 3) * Across), 38, column == 0 ? EventTheme.Crimson.Foot : Palette.Ink, Across - 10);
        for (var i = 0; i < Columns * Rows; i++)
        {
            // A fresh copy for each cell. The lambda would otherwise share the loop's own
            // variable, and every tap would report 42.
            var index = i;
            // Integer division gives the row and the remainder the column, counted from the middle
            // one. Cell 17 is row 2, column 3: 90 + 2 * 124 = 338 down and 0 across.
            var cell = sheet.Part("Day", Top(90 + i / Columns * Down, (i % Columns - 3) * Across), (Across - 12, Down - 10));
            cells.Add(cell.Add(new CellView(() => tapped(index))));
        }
    }
}
