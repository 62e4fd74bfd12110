using Kestrane.Game.Core.Online.Notifications;
using Kestrane.Game.Core.Player.Providers;

namespace Kestrane.Game.Features.Story.Shell;

/// <summary>The story's switches; each is on until the player says otherwise.</summary>
public static class StorySettings
{
    public const string KEY_MUSIC = "storymode_music_on";
    public const string KEY_SOUND = "storymode_sound_on";
    public const string KEY_NOTIFICATIONS = "storymode_notifications_on";

    public static bool IsMusicEnabled => IsOn(KEY_MUSIC);

    public static bool IsSoundEnabled => IsOn(KEY_SOUND);

    public static bool IsNotificationsEnabled => IsOn(KEY_NOTIFICATIONS);

    public static bool IsOn(string key) =>
        key == KEY_NOTIFICATIONS ? NotificationsManager.AreNotificationsEnabled() : QVPrefs.GetInt(key, 1) == 1;

    public static void Set(string key, bool isOn)
    {
        QVPrefs.SetInt(key, isOn ? 1 : 0);
        if (key == KEY_MUSIC)
            GameServices.AudioSettings?.SetMusicEnabled(isOn);
        else if (key == KEY_SOUND)
            GameServices.AudioSettings?.SetSoundEnabled(isOn);
        else if (key == KEY_NOTIFICATIONS)
            NotificationsManager.Allow(isOn);
    }

    /// <summary>Lets the stored switches take effect, since another device may have changed them.</summary>
    public static void Apply()
    {
        Set(KEY_MUSIC, IsMusicEnabled);
        Set(KEY_SOUND, IsSoundEnabled);
    }

    /// <summary>Takes over the word game's switches: muting the game also mutes the story.</summary>
    public static void FollowGame()
    {
        Set(KEY_MUSIC, Music.IsEnabled());
        Set(KEY_SOUND, Sound.IsEnabled());
    }
}
