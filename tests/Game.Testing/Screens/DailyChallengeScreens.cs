using Kestrane.Game.Features.DailyChallenge;
using Kestrane.Game.Features.DailyChallenge.Screens;

namespace Kestrane.Game.Testing.Screens;

static class DailyChallengeScreens
{
    static readonly GameScreen calendar = new("Daily: calendar", Start, _ => DailyChallenge.Instance.OnButtonClick());

    static readonly GameScreen pastDay = new("Daily: a past day", () => calendar.Show(), stage => stage.Tap("Previous month"));

    static readonly GameScreen invitation =
        new("Daily: invitation", Start, _ => DialogController.Instance.ShowDialog(DialogType.DailyChallenge));

    static readonly GameScreen milestone =
        new("Daily: milestone", Start, _ => new MilestoneWindow(DailyChallengeMilestoneRewards2026.Of(3, 2026)[1])
            .Open())
        { Seconds = 4 };

    static Stage Start()
    {
        var stage = WordStage.Start(level: 12);
        GameTime.AdvancingDays = 80;
        stage.Frames();
        DailyChallengeOptions.DaysWon = 12;
        return stage;
    }
}
