namespace Kestrane.Game.Features.Story.Playback.Dialogue;

/// <summary>The sounds that episodes name. Every cue is logged; those of the table are heard too.</summary>
static class SoundCues
{
    static readonly Dictionary<string, string> sounds = new()
    {
        ["clatter"] = "Clatter",
        ["crash"] = "Crash",
        ["splash"] = "Spill",
        ["click"] = "Chime",
        ["rain"] = "Rain",
        ["thunder"] = "Thunder",
    };

    public static void Play(string kind, string? cue)
    {
        if (string.IsNullOrEmpty(cue))
            return;
        Log.Info($"[StoryManager] Play {kind}: {cue}");
        if (sounds.TryGetValue(cue, out var sound) && CharacterVoiceManager.IsEnabled())
            Sound.Play(sound);
    }
}
