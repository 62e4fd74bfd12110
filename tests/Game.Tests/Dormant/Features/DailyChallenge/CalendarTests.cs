/*
 * Types a name into the month ranking panel, then goes to the calendar. "Robin7" is stored, while
 * the space in "Robin 7" leaves the preference empty, and neither blocks the way to the calendar.
 */
using Kestrane.Game.Dormant.Features.DailyChallenge;

namespace Kestrane.Game.Tests.Dormant.Features.DailyChallenge;

public class CalendarTests
{
    [Theory]
    [InlineData("Robin7", "Robin7")]
    [InlineData("Robin 7", "")]
    public void The_ranking_panel_stores_only_plain_names(string typed, string stored)
    {
        using var stage = WordStage.Start(level: 12);
        RankingOptions.ShowMonthRanking();
        stage.Seconds(0.5).Tap("Your name").Type(typed).Press(Key.Enter).Tap("Calendar").Frames();
        Assert.Equal((stored, true), (QVPrefs.GetString("Name"), stage.Sees("Sun")));
    }
}
