/*
 * Passes episode ids on to StoryManager, from callers of PlayEpisode or, while EnableDebug is on,
 * from a developer's key press.
 */
namespace Kestrane.Game.Features.Story.Playback;

/// <summary>Lets developers play an episode with a key.</summary>
public sealed partial class StoryTrigger : Component
{
    public bool AutoStartOnSceneLoad { get; init; } = true;

    public double AutoStartDelay { get; init; } = 0.5;

    public bool EnableDebug { get; init; }
    public string DebugEpisodeId { get; set; } = "ch1_ep1";
    public Key DebugTriggerKey { get; init; } = Key.S;

    public static void PlayEpisode(string episodeId) => StoryManager.Instance.PlayEpisode(episodeId);

    protected override void OnStart()
    {
        // Only a log line follows the delay; no episode starts from here.
        if (AutoStartOnSceneLoad)
            Node.After(AutoStartDelay, () => Log.Info("[StoryTrigger] AutoStartStory - RoomUI handles initialization, skipping"));
    }

    protected override void OnUpdate()
    {
        // With EnableDebug off the key is not even read; StoryPlayback sets it from the
        // Development option.
        if (!EnableDebug || !Keyboard.WentDown(DebugTriggerKey))
            return;
        Log.Info($"[StoryTrigger] Debug trigger: {DebugEpisodeId}");
        PlayEpisode(DebugEpisodeId);
    }
}
