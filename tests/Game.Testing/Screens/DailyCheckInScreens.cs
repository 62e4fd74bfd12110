/*
 * Describes the check-in dialogs and the older daily reward, each from a fresh word game.
 */
using Kestrane.Game.Features.DailyCheckIn;

namespace Kestrane.Game.Testing.Screens;

static class DailyCheckInScreens
{
    static readonly GameScreen firstDay =
        new("Check-in: first day", () => WordStage.Start(level: 2), _ => DailyCheckInManager.OpenDailyCheckInDialog());

    static readonly GameScreen fourthDay = new("Check-in", () => WordStage.Start(level: 12), _ =>
    {
        // The day and the cooldown are set before the dialog opens, so that it opens on day four.
        DailyCheckInManager.CurrentDay = 4;
        DailyCheckInOptions.ResetDailyCheckInCooldown();
        DailyCheckInManager.OpenDailyCheckInDialog();
    });

    static readonly GameScreen classic = new("Daily reward: classic", Classic, stage => stage.Tap("Gifts"));

    static Stage Classic()
    {
        // Waiting for "Gifts" ensures that the entry exists when the opening step taps it.
        var stage = WordStage.Start(level: 12, configuration: "\"Update2026V1\": 0, \"economySettings\": 1").UntilSeen("Gifts");
        DailyCheckInOptions.ResetDailyCheckInCooldown();
        return stage.Seconds(1);
    }
}
