/*
 * Puts two more names through Tests.Ui.SoundTests, which holds the steps and the check.
 */
namespace Kestrane.Game.Tests.Dormant.Ui;

public class SoundTests
{
    [Theory]
    [InlineData("Achievements")]
    [InlineData("Booster: confirm")]
    public void A_tap_on_anything_pressable_makes_a_sound(string name) =>
        new Tests.Ui.SoundTests().A_tap_on_anything_pressable_makes_a_sound(name);
}
