/*
 * Builds one panel with two faces that share a name field and two buttons: the month's trophy with
 * its progress, and a table of records in three columns. OnCreated makes both faces at once, and
 * ShowRankingPanel fills the month face and then shows one of the two. That method and the Init
 * methods write to nodes made in OnCreated, so the component must have been created before they
 * are called.
 */
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Dormant.Features.DailyChallenge.Scores;
using Kestrane.Game.Features.DailyChallenge.Screens.Calendar;

namespace Kestrane.Game.Dormant.Features.DailyChallenge.Screens.Calendar;

/// <summary>The back of the calendar's sheet: the player's name with the month's trophy, or with their best scores.</summary>
sealed class CalendarRankingPanel(Action<string> saveName) : Component
{
    static readonly string[] medals = ["Icons/MedalGold", "Icons/MedalSilver", "Icons/MedalBronze"];

    TextField nameField = null!;
    Node monthObj = null!;
    Image medal = null!;
    Label rank = null!;
    Label progress = null!;
    LbController records = null!;
    Action? back;
    Action? play;

    /// <summary>Gives the panel its two ways out.</summary>
    public void InitTournamentManager(Action onBack, Action onPlay, bool hasMedal) =>
        (back, play, medal.Color) = (onBack, onPlay, Palette.White.Fade(hasMedal ? 1 : 0.35f));

    public void InitTournamentRecord() => records.UpdateDisplay();

    /// <summary>
    /// Month and progress are filled in even when the records are to be shown, so a month is needed
    /// in both cases.
    /// </summary>
    public void ShowRankingPanel(string name, bool isMonthRanking, CollectionData month, string progressText)
    {
        (nameField.Text, rank.Text, progress.Text) = (name, month.MonthText, progressText);
        medal.SetPicture(month.MedalImage);
        (monthObj.ActiveSelf, records.Node.ActiveSelf) = (isMonthRanking, !isMonthRanking);
    }

    protected override void OnCreated()
    {
        // The panel belongs to one date: a change of date destroys its node instead of refilling
        // it.
        CalendarScreen.OnDateChanged.Add(_ => Node.Destroy(), this);
        var card = Node.Card("", CalendarSheet.Size, Top(22), CardLook.Violet);
        monthObj = card.Part("Month", at => at.Fill(top: 180));
        medal = monthObj.Emblem("DailyChallenge/Bronze", Top(40), 360);
        rank = monthObj.Title("", Top(420), 72, Palette.Night);
        progress = monthObj.Text("", Top(520), 56, Palette.White);
        nameField = card.Field("Your name", Top(50), saveName);
        var table = card.Part("Records", at => at.Fill(top: 220));
        records = table.Add(new LbController
        {
            DailyComponents = Column(table, "Today", -1),
            WeeklyComponents = Column(table, "This week", 0),
            AllTimeComponents = Column(table, "All time", 1),
        });
        // The lambda reads the field when pressed, so the button can be built before
        // InitTournamentManager sets it; until then a press does nothing.
        Node.Button(Skin.Violet, "Calendar", BottomLeft(40, 26), () => back?.Invoke(), 480, 150);
        Node.Button(Skin.Gold, "Play", BottomRight(40, 26), () => play?.Invoke(), 480, 150);
    }

    /// <summary>
    /// Columns -1, 0 and 1 sit at offsets -316, 0 and 316, which leaves 20 between plates 296 wide.
    /// </summary>
    static Label[] Column(Node table, string title, int column)
    {
        var plate = table.Framed(EventTheme.Dusk.LightPanel, Top(0, column * 316), (296, 550)).Node;
        plate.Text(title, Top(24), 46);
        // The spread runs the lazy Select at once, so the rows exist on return. Their tops are
        // 110, 250 and 390, and the labels come back in the order of the medals.
        return [.. medals.Select((picture, place) =>
        {
            var row = plate.Part("Place", Top(110 + place * 140), (256, 120));
            row.Picture(picture, Left(), 100);
            return row.Heading("", at => at.Fill(left: 104), 72);
        })];
    }
}
