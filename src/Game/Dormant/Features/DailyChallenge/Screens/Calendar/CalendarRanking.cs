using Kestrane.Game.Features.DailyChallenge;
using Kestrane.Game.Features.DailyChallenge.Screens.Calendar;

namespace Kestrane.Game.Dormant.Features.DailyChallenge.Screens.Calendar;

/// <summary>Turns the calendar's sheet over. Only the console does.</summary>
static class CalendarRanking
{
    const string NameKey = "Name";

    /// <summary>Shows the month's trophy, or the best scores, in place of the days.</summary>
    public static void OnRanking(this CalendarScreen screen, bool isMonth)
    {
        var (view, month) = (screen.View, screen.Month);
        var milestones = DailyChallengeMilestoneRewards2026.Of(month.Month, month.Year);
        var won = CalendarIOManager.GetCompletedDays(month.Month, month.Year);
        var best = Array.FindLast(milestones, milestone => won >= milestone.NumDays);
        var (trophy, progress) = (Resources.Picture((best ?? milestones[0]).Trophy), $"{won}/{milestones[^1].NumDays}");
        view.ShowMainPanel(isCalendar: false);
        var panel = view.Node.Part("Ranking", Fill()).Add(new CalendarRankingPanel(OnSave));
        panel.InitTournamentManager(OnChalengeBack, screen.OnPlay, hasMedal: best is not null);
        panel.InitTournamentRecord();
        panel.ShowRankingPanel(QVPrefs.GetString(NameKey), isMonth, new(trophy, best?.Headline ?? ""), progress);

        void OnChalengeBack()
        {
            view.ShowMainPanel(isCalendar: true);
            panel.Node.Destroy();
        }
    }

    /// <summary>Stores the player's name, unless it holds other characters than ASCII letters and digits.</summary>
    static void OnSave(string name)
    {
        if (name.All(char.IsAsciiLetterOrDigit))
            QVPrefs.SetString(NameKey, name);
    }
}
