using Kestrane.Desktop;
using Kestrane.Engine.Windowing;
using Kestrane.Game.App;
using Kestrane.PlayTests;

// Plays the real program in its window. It takes the program's options; without --data it begins as a new player.
var newPlayer = Directory.CreateTempSubdirectory("play-tests-").FullName;
try
{
    var options = ProgramOptions.Parse(["--data", newPlayer, .. args]);
    using var game = new WindowStage(options.Game, options.Window, () => GameStart.Open(options.Scene));
    return new TestRun(game, "QVPlayTests")
        .Play(FirstSteps.A_new_player_is_asked_about_their_data_and_shown_how_to_play)
        .Play(FirstSteps.Three_levels_are_won_one_after_the_other)
        .Play(FirstSteps.What_the_player_has_is_there_after_a_restart)
        .Complete();
}
catch (Exception e) when (e is UsageException or WindowException)
{
    Console.Error.WriteLine(e.Message);
    return 2;
}
finally
{
    Directory.Delete(newPlayer, recursive: true);
}
