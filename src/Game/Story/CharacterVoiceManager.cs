namespace Kestrane.Game.Story;

/// <summary>
/// Lets people be heard when they speak: a hum in a pitch of their own, which tells how they feel. It is there for strong
/// feelings and when somebody else speaks, and now and then otherwise.
/// </summary>
public static class CharacterVoiceManager
{
    const double Pause = 3;
    const double ChanceOfNextSpeaker = 0.3;
    const double ChanceOfNextMood = 0.25;
    const float Volume = 0.8f;

    static readonly string[] emotions = ["Neutral", "Happy", "Sad", "Scared", "Angry", "Surprised"];
    static readonly PerGame<State> state = new(() => new());

    /// <summary>Plays what fits a line.</summary>
    /// <param name="characterId">Who says it.</param>
    /// <param name="portraitName">The picture that is shown of them; its name tells their mood.</param>
    public static void PlayVoiceFromPortrait(string characterId, string portraitName) =>
        PlayVoice(characterId, Array.Find(emotions, emotion => portraitName.Contains(emotion, StringComparison.OrdinalIgnoreCase)) ?? "Neutral");

    static void PlayVoice(string characterId, string emotion)
    {
        var last = state.Value;
        var isSame = characterId == last.Speaker;
        if (isSame && emotion == last.Emotion)
            return;
        (last.Speaker, last.Emotion) = (characterId, emotion);

        var isRested = Time.Now - last.PlayedAt >= Pause;
        var isHeard = emotion is "Scared" or "Angry" or "Surprised"
            || (isSame ? isRested && Rng.Effects.Unit() < ChanceOfNextMood : isRested || Rng.Effects.Unit() < ChanceOfNextSpeaker);
        if (!isHeard)
            return;
        last.PlayedAt = Time.Now;
        Sound.Play($"Hum{emotion}", Volume, PitchOf(characterId) * Rng.Effects.Range(0.95f, 1.05f));
    }

    // From a deep voice to a high one, always the same for a name.
    static float PitchOf(string characterId) => 0.8f + 0.05f * (characterId.Sum(letter => letter) % 12);

    sealed class State
    {
        public string Speaker { get; set; } = "";

        public string Emotion { get; set; } = "";

        public double PlayedAt { get; set; } = double.NegativeInfinity;
    }
}
