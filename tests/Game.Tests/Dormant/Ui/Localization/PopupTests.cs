/*
 * Drives the date picker from a leap day and compares the reported changes with the final choice.
 */
using Kestrane.Game.Dormant.Ui.Windows;

namespace Kestrane.Game.Tests.Dormant.Ui.Localization;

public class PopupTests
{
    [Fact]
    public void A_chosen_day_always_exists()
    {
        List<DateTime> changes = [];
        DateTime chosen = default;
        using var stage = Stage.Start(LocalizationManager.Initialize);
        NativeDialog.OpenDatePicker(2024, 2, 29, changes.Add, date => chosen = date);

        stage.Seconds(0.3).ReadsWell().Tap("Year up").Tap("Day up").Tap("OK");

        // 29 February does not exist in 2025, so the day drops to 28; one day up then wraps to 1
        // in the same month.
        Assert.Equal([new(2025, 2, 28), new(2025, 2, 1)], changes);
        Assert.Equal(changes[^1], chosen);
    }
}
