/*
 * Describes the screens of the daily challenge. Most start from a level 12 game moved some days
 * ahead with twelve days won. The puzzle, past day and trophy screens first show the whole
 * calendar, then tap once.
 */
using Kestrane.Game.Features.DailyChallenge;
using Kestrane.Game.Features.DailyChallenge.Screens;

namespace Kestrane.Game.Testing.Screens;

static class DailyChallengeScreens
{
    static readonly GameScreen calendar = new("Daily: calendar", Start, _ => DailyChallenge.Instance.OnButtonClick());

    static readonly GameScreen puzzle = new("Daily: puzzle", () => calendar.Show(), stage => stage.Tap("Play"));

    static readonly GameScreen pastDay = new("Daily: a past day", () => calendar.Show(), stage => stage.Tap("Previous month"));

    static readonly GameScreen trophy = new("Daily: what a trophy takes", () => calendar.Show(), stage => stage.Tap("Gold"));

    static readonly GameScreen invitation =
        new("Daily: invitation", Start, _ => DialogController.Instance.ShowDialog(DialogType.DailyChallenge));

    static readonly GameScreen milestone =
        new("Daily: milestone", Start, _ => new MilestoneWindow(Silver).Open()) { Seconds = 4 };

    /// <summary>
    /// The copy is made while the static fields initialise in text order, so calendar must stay
    /// declared above it.
    /// </summary>
    static readonly GameScreen classic = calendar with
    {
        Name = "Daily: classic calendar",
        Start = () => WordStage.Start(level: 12, configuration: "\"Update2026V1\": 0"),
    };

    /// <summary>
    /// Both offsets count from the stage's own start date, and the names hold only if that lies
    /// between late February and mid-March.
    /// </summary>
    static readonly GameScreen winter = InMonth("Daily: December", daysAhead: 290);
    static readonly GameScreen summer = InMonth("Daily: July", daysAhead: 130);

    static Milestone Silver => DailyChallengeMilestoneRewards2026.Of(3, 2026)[1];

    static GameScreen InMonth(string name, int daysAhead) => calendar with { Name = name, Start = () => Start(daysAhead) };

    /// <summary>
    /// Needed as a method group for Func&lt;Stage&gt;, which an optional parameter would not allow.
    /// </summary>
    internal static Stage Start() => Start(daysAhead: 80);

    static Stage Start(int daysAhead)
    {
        var stage = WordStage.Start(level: 12).ShiftDays(daysAhead).Frames();
        DailyChallengeOptions.DaysWon = 12;
        return stage;
    }
}
