/*
 * Changes between the story and word game scenes and leaves notes in the device's preferences for
 * the scene that comes next. LoadLevel clears the return flag on the way out; Announce or
 * ReturnToStoryMode sets it again, and CollectStarsEarned clears it once the story has read the
 * stars. Notes are written before the scene is loaded, so that it finds them.
 */
using Kestrane.Game.Core.Player.Providers;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.WordGame;
using static Kestrane.Game.Features.Story.Shell.Levels.SceneDataKeys;

namespace Kestrane.Game.Features.Story.Shell.Levels;

/// <summary>Fades between the story and the word game, and notes what travels along.</summary>
public sealed class StoryModeSceneLoader : ISceneLoaderProvider
{
    const string VIAL_SORT_POINTS_EARNED_KEY = "vialSortPointsEarned";
    const string PICKS_EARNED_KEY = "hiddenPuzzlePicksEarned";

    /// <summary>Opens the player's next word level, without the home screen.</summary>
    public static void LoadLevel(int levelNumber)
    {
        Log.Info($"[StoryModeSceneLoader] Loading level {levelNumber}");
        Set(LEVEL_NUMBER_KEY, levelNumber);
        Set(RETURN_FROM_GAME_KEY, 0);
        MainController.SkipHomeScreenOnLoad = true;
        // The number also travels as a scene parameter, by which StoryLevel.Attach can tell that
        // the game was entered from the story.
        Scenes.Load(SceneNames.Game, LEVEL_NUMBER_KEY, $"{levelNumber}");
    }

    public static void LoadHome()
    {
        MainController.SkipHomeScreenOnLoad = false;
        Scenes.Load(SceneNames.Game);
    }

    /// <summary>Lets the next entry into the story show stars that are the player's already.</summary>
    public static void Announce(int stars)
    {
        // Kept apart from the earned stars, because StoryLevel.Win has already paid these to
        // StarManager.
        Set(STARS_TO_SHOW_KEY, stars);
        Set(RETURN_FROM_GAME_KEY, 1);
    }

    public static void ReturnToStoryMode(int starsEarned)
    {
        Log.Info($"[StoryModeSceneLoader] Returning to StoryMode with {starsEarned} stars");
        Set(STARS_EARNED_KEY, starsEarned);
        Set(RETURN_FROM_GAME_KEY, 1);
        Scenes.Load(StoryScene.Name);
    }

    public static bool IsReturningFromGame() => Get(RETURN_FROM_GAME_KEY) == 1;

    /// <summary>
    /// Reading uses up both notes: a second call gives 0, and IsReturningFromGame is false from
    /// then on.
    /// </summary>
    public static int CollectStarsEarned()
    {
        Set(RETURN_FROM_GAME_KEY, 0);
        return Collect(STARS_EARNED_KEY);
    }

    public static void SetVialSortPointsEarned(int points) => Set(VIAL_SORT_POINTS_EARNED_KEY, points);

    public static void SetPicksEarned(int picks) => Set(PICKS_EARNED_KEY, picks);

    public static int CollectVialSortPointsEarned() => Collect(VIAL_SORT_POINTS_EARNED_KEY);

    public static int CollectPicksEarned() => Collect(PICKS_EARNED_KEY);

    public void LoadGameScene(int levelNumber) => LoadLevel(levelNumber);

    public void LoadStoryScene() => Scenes.Load(StoryScene.Name);

    /// <summary>
    /// Brings no stars along and overwrites any uncollected earned ones with 0; stars to show are
    /// left as they are.
    /// </summary>
    public void ReturnToStoryMode() => ReturnToStoryMode(0);
}
