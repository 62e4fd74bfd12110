namespace Kestrane.Game.Features.Story.Shell;

/// <summary>The switches of the story.</summary>
public static class StoryModeSettingsUI
{
    const string KEY_SOUND = "storymode_sound_on";

    public static bool IsSoundEnabled => QVPrefs.GetInt(KEY_SOUND, 1) == 1;
}
