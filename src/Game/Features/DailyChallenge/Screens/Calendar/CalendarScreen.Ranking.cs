namespace Kestrane.Game.Features.DailyChallenge.Screens.Calendar;

/// <content>The ranking panel, which only the console opens.</content>
sealed partial class CalendarScreen
{
    const string NameKey = "Name";

    /// <summary>Shows the month's trophy, or the best scores, in place of the days.</summary>
    public void OnRanking(bool isMonth)
    {
        var milestones = DailyChallengeMilestoneRewards2026.Of(month.Month, month.Year);
        var won = CalendarIOManager.GetCompletedDays(month.Month, month.Year);
        var best = Array.FindLast(milestones, milestone => won >= milestone.NumDays);
        var (trophy, progress) = (Resources.Picture((best ?? milestones[0]).Trophy), $"{won}/{milestones[^1].NumDays}");
        view.ShowMainPanel(isCalendar: false);
        view.InitTournamentManager(OnChalengeBack, OnPlay, hasMedal: best is not null);
        view.InitTournamentRecord();
        view.ShowRankingPanel(QVPrefs.GetString(NameKey), isMonth, trophy, best?.Headline ?? "", progress);
    }

    /// <summary>Stores the player's name, unless it holds other characters than ASCII letters and digits.</summary>
    public static void OnSave(string name)
    {
        if (name.All(char.IsAsciiLetterOrDigit))
            QVPrefs.SetString(NameKey, name);
    }

    void OnChalengeBack() => view.ShowMainPanel(isCalendar: true);
}
