/*
 * Plays a new player's first minutes as three tests on one running game. They share its state and
 * must run in this order: the first opens level 1, the second wins three levels and stops at level
 * 4, and the third expects that level after a restart.
 */
using Kestrane.Game.Core.Player.Economy;

namespace Kestrane.PlayTests;

static class FirstSteps
{
    public static void A_new_player_is_asked_about_their_data_and_shown_how_to_play(PlayedGame game) =>
        game.UntilSeen("Allow nothing").ClickButtonWithText("Allow nothing")
            .UntilSeen("Level 1").Seconds(1).ClickButtonWithText("Level 1")
            .UntilSeen("Got it!").Seconds(0.5).ClickButtonWithText("Got it!").Seconds(0.5);

    public static void Three_levels_are_won_one_after_the_other(PlayedGame game)
    {
        for (var level = 1; level <= 3; level++)
            game.UntilSeen($"Level {level}").Solve().UntilSeen("Next").Seconds(0.5).ClickButtonWithText("Next");
        game.UntilSeen("Level 4");
    }

    public static void What_the_player_has_is_there_after_a_restart(PlayedGame game)
    {
        // Read before the restart, to compare with the balance shown afterwards.
        var coins = CurrencyController.GetBalance();
        game.UntilSeen("Hint").Seconds(0.5).Press(Key.Escape).Seconds(0.3).Tap("Back").Seconds(0.5)
            .Tap("Gear").Seconds(0.5).Drag("Loudness", "Volume");
        game.Restart().UntilSeen("Level 4").UntilSeen($"{coins}").Until(() => Mixer.Current.Volume == 0);
    }
}
