/*
 * Lays out the calendar's page and keeps its cells in grid order, so that an index gives the row
 * by division by seven and the column by the remainder. OnCreated draws the fixed parts, and
 * BuildCells then adds the cells, which stay for all months. Dress recolours the page for a month,
 * and ShowChoice fills the pill at the foot with the chosen day.
 */
using Kestrane.Game.Core.Events.LiveEvents.Screens;

namespace Kestrane.Game.Features.DailyChallenge.Screens.Calendar;

/// <summary>A page of a wall calendar: rings, the weekdays on a band, the days, and the chosen day at its foot.</summary>
sealed class CalendarSheet : Component
{
    public const int Columns = 7;

    /// <summary>A month of 31 days that begins on a Saturday needs so many.</summary>
    public const int CellCount = 37;

    public static readonly (float Width, float Height) Size = (1000, 826);

    const float Across = 136;
    const float Down = 117;
    const float BandHeight = 96;

    static readonly string[] weekdays = ["Sun", "Mon", "Tue", "Wed", "Thu", "Fri", "Sat"];

    static readonly Plate ring = new(0xFFFFF2A8, 0xFFF0941F) { Corner = 0.5f, Rim = 0xFFA85A10, RimWidth = 3, Shadow = 4 };

    Image paper = null!;
    Image band = null!;
    Image choice = null!;
    Label choiceText = null!;
    Node solvedIcon = null!;
    Node unsolvedIcon = null!;

    public List<CellView> Cells { get; } = [];

    /// <summary>
    /// Meant to be called once, since it appends to the list and a second call would lay another
    /// set over the first.
    /// </summary>
    public void BuildCells(Action<int> tapped)
    {
        foreach (var index in Enumerable.Range(0, CellCount))
        {
            // Index 36 is row 5, column 1: 701 from the top and 272 left of the middle.
            var place = Top(BandHeight + 20 + index / Columns * Down, (index % Columns - 3) * Across);
            // Each cell captures its own index, so a tap reports the right one.
            Cells.Add(Node.Part("Day", place, (Across - 12, Down - 10)).Add(new CellView(() => tapped(index))));
        }
    }

    public void Dress(EventTheme theme)
    {
        var paleFoot = theme.Skin.Top.Mix(Palette.White, 0.74f);
        paper.Painting = new FramedPanel(theme.Skin.Top.Mix(Palette.White, 0.88f), paleFoot);
        band.Painting = Plate.Face(theme.Skin) with { Corner = 36, LipHeight = 6, Outline = 0 };
        choice.Painting = Plate.Flat(theme.Ink);
    }

    /// <summary>
    /// Needs the cells built and already shown for the month, since the state of cell 35 decides
    /// the pill's place. Centred, the pill spans 220 to each side and would touch cell 36, which
    /// ends 210 left of the middle; one column to the right it is clear.
    /// </summary>
    public void ShowChoice(string date, bool solved)
    {
        choiceText.Text = date;
        (solvedIcon.ActiveSelf, unsolvedIcon.ActiveSelf) = (solved, !solved);

        // In the middle of the sixth row, unless the month has days there.
        choice.Node.Position = choice.Node.Position with { X = Cells[5 * Columns].Node.ActiveSelf ? Across : 0 };
        choice.Node.PunchScale(0.06f, 0.2, elasticity: 0.5f);
    }

    protected override void OnCreated()
    {
        paper = Node.Add<Image>();
        band = Node.Plate(Plates.Tile, Top(8), (Size.Width - 16, BandHeight - 4));
        foreach (var (column, name) in weekdays.Index())
            band.Node.Text(name, Middle((column - 3) * Across, -2), 42, Palette.White, Across - 10)
                .Outline = new(0x60000000, 0.08f);
        // Six rings stand between the seven columns, from 340 left of the middle to 340 right.
        for (var gap = 0; gap < Columns - 1; gap++)
            Node.Plate(ring, Top(-20, (gap - 2.5f) * Across), (22, 54));

        choice = Node.Plate(Plates.Pill, Bottom(32), (440, 80));
        choiceText = choice.Node.Heading("", at => at.Fill(left: 90, right: 30), 52, Palette.White);
        choiceText.IsVerbatim = true;
        // Both icons are made here on the pill's left end; ShowChoice leaves just one of them
        // visible.
        solvedIcon = choice.Node.Picture("DailyChallenge/Medal", Left(-14, up: -4), 112).Node;
        unsolvedIcon = choice.Node.Sticker("Icons/Calendar", Left(-8, up: 2), 96);
    }
}
