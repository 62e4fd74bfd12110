using Kestrane.Engine.Testing;

namespace Kestrane.PlayTests;

static class FirstSteps
{
    public static void A_new_player_is_asked_about_their_data_and_can_play(PlayedGame game) =>
        game.UntilSeen("Nothing").Tap("Nothing").UntilSeen("Level 1");

    public static void What_the_player_changed_is_there_after_a_restart(PlayedGame game)
    {
        game.Tap("Back").Drag("Volume", "Sound");
        game.Restart().UntilSeen("Level 1").Until(() => Mixer.Current.Volume == 0);
    }
}
