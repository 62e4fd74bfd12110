using Kestrane.Game.Features.Story.Shell;

namespace Kestrane.Game.Features.Story.Playback;

/// <summary>
/// Lets people be heard when they speak: a hum in a pitch of their own, which tells how they feel. It is there for strong
/// feelings and when somebody else speaks, and now and then otherwise.
/// </summary>
public sealed class CharacterVoiceManager : Singleton<CharacterVoiceManager>
{
    const double GruntCooldown = 3;
    const double SpeakerChangeChance = 0.3;
    const double MildEmotionChangeChance = 0.25;
    const float MinPitchVariation = 0.95f;
    const float MaxPitchVariation = 1.05f;

    static readonly string[] emotions = ["neutral", "happy", "sad", "scared", "angry", "surprised"];
    static readonly string[] strongEmotions = ["surprised", "angry", "scared"];

    readonly Voices voices = Json.Read<Voices>(Resources.Text("Data/CharacterVoices")) ?? new();
    float volume = 0.8f;
    double lastPlay = double.NegativeInfinity;
    string? lastCharacter;
    string? lastEmotion;
    string? lastClip;

    /// <summary>The mood that a portrait shows, by its name.</summary>
    public static string ExtractEmotionFromPortrait(string portraitName) =>
        Array.Find(emotions, emotion => portraitName.Contains(emotion, StringComparison.OrdinalIgnoreCase)) ?? emotions[0];

    /// <summary>Whether the player wants to hear the people of the story.</summary>
    public static bool IsEnabled() =>
        AudioManager.Available ? AudioManager.Instance.IsSoundEnabled : StorySettings.IsSoundEnabled;

    /// <summary>Plays what fits a line.</summary>
    /// <param name="characterId">Who says it.</param>
    /// <param name="portraitName">The picture that is shown of them.</param>
    public void PlayVoiceFromPortrait(string characterId, string portraitName) =>
        PlayVoice(characterId, ExtractEmotionFromPortrait(portraitName));

    public void PlayVoice(string characterId, string emotion)
    {
        if (!IsEnabled())
            return;
        var isSame = IsEqual(characterId, lastCharacter);
        if (isSame && IsEqual(emotion, lastEmotion))
            return;
        (lastCharacter, lastEmotion) = (characterId, emotion);
        var voice = voices.characterVoices.FindLast(voice => IsEqual(voice.characterId, characterId));
        if (!IsHeard(emotion, isSame) || PickClip(voice, emotion) is not { } clip)
            return;
        (lastClip, lastPlay) = (clip, Time.Now);
        var pitch = voice?.basePitch ?? PitchOf(characterId);
        Sound.Play(clip, volume, pitch * Rng.Effects.Range(MinPitchVariation, MaxPitchVariation));
    }

    public void SetVolume(float volume) => this.volume = Math.Clamp(volume, 0, 1);

    /// <summary>Lets the next line be heard as the first one.</summary>
    public void ResetEmotionTracking() => lastCharacter = lastEmotion = lastClip = null;

    static bool IsEqual(string text, string? other) => text.Equals(other, StringComparison.OrdinalIgnoreCase);

    // For people whom the list does not know: from a deep voice to a high one, always the same for a name.
    static float PitchOf(string characterId) => 0.8f + 0.05f * (characterId.Sum(letter => letter) % 12);

    bool IsHeard(string emotion, bool isSame)
    {
        if (strongEmotions.Contains(emotion, StringComparer.OrdinalIgnoreCase))
            return true;
        var isRested = Time.Now - lastPlay >= GruntCooldown;
        return isSame
            ? isRested && Rng.Effects.Unit() < MildEmotionChangeChance
            : isRested || Rng.Effects.Unit() < SpeakerChangeChance;
    }

    string? PickClip(CharacterVoice? voice, string emotion) =>
        PickClip(voice?.emotionClips ?? [], emotion) ?? PickClip(voices.fallbackClips, emotion);

    // Rather another mood than silence, and none twice in a row.
    string? PickClip(List<EmotionClips> moods, string emotion)
    {
        var mood = moods.Find(mood => IsEqual(mood.emotion, emotion))
            ?? moods.Find(mood => IsEqual(mood.emotion, emotions[0]))
            ?? moods.FirstOrDefault();
        var others = mood?.clips.FindAll(clip => clip != lastClip) ?? [];
        return others.Count > 0 ? Rng.Effects.Pick(others) : mood?.clips.FirstOrDefault();
    }

    /// <summary>How somebody sounds; without clips of their own it is everybody's, in their pitch.</summary>
    sealed record CharacterVoice(string characterId, float basePitch = 1, List<EmotionClips>? emotionClips = null);

    sealed record EmotionClips(string emotion, List<string> clips);

    sealed record Voices
    {
        public List<CharacterVoice> characterVoices = [];
        public List<EmotionClips> fallbackClips = [];
    }
}
