/*
 * Passes a reset on to StoryManager, and reads what a game left in the preferences: a return flag
 * and a star count, which are cleared together when the stars are collected.
 */
namespace Kestrane.Game.Features.Story.Playback;

/// <content>What the game does not call.</content>
public sealed partial class StoryTrigger
{
    const string ReturnKey = "returnFromGame";
    const string StarsKey = "starsEarned";

    public static void ResetStoryProgress()
    {
        StoryManager.Instance.ResetProgress();
        Log.Info("[StoryTrigger] Story progress reset");
    }

    public static bool IsReturningFromGame() => QVPrefs.GetInt(ReturnKey, forcePlayerPrefs: true) == 1;

    public static int CollectStarsEarned()
    {
        // Read before the keys are cleared, so a second call gets 0.
        var stars = QVPrefs.GetInt(StarsKey, forcePlayerPrefs: true);
        QVPrefs.SetInt(StarsKey, 0, forcePlayerPrefs: true);
        QVPrefs.SetInt(ReturnKey, 0, forcePlayerPrefs: true);
        return stars;
    }
}
