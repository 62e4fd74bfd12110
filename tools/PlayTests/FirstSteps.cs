using Kestrane.Engine.Testing;

namespace Kestrane.PlayTests;

static class FirstSteps
{
    public static void A_new_player_is_asked_about_their_data_and_comes_home(PlayedGame game) =>
        game.UntilSeen("Nothing").Tap("Nothing").UntilSeen("One more");

    public static void What_the_player_changed_is_there_after_a_restart(PlayedGame game)
    {
        game.Tap("One more").Tap("One more").UntilSeen("2");
        game.Restart().UntilSeen("One more").UntilSeen("2");
    }
}
