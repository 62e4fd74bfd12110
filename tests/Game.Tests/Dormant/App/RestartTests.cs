/*
 * Passes the "Statistics" case to the restart test of the main suite, which does the checking.
 */
namespace Kestrane.Game.Tests.Dormant.App;

public class RestartTests
{
    [Theory]
    [InlineData("Statistics")]
    public void What_was_reached_is_there_after_a_restart(string name) =>
        new Tests.App.RestartTests().What_was_reached_is_there_after_a_restart(name);
}
