namespace Kestrane.Game.Features.Story.Playback.Episodes;

/// <summary>The six emotions that characters have pictures for, and the finer words that episodes may use for them.</summary>
public static class Emotions
{
    public const string Neutral = "neutral";
    public const string Walk1 = "walk1";
    public const string Walk2 = "walk2";

    static readonly Dictionary<string, string> emotionFallbackMap = new()
    {
        ["concerned"] = "sad",
        ["determined"] = "angry",
        ["shocked"] = "surprised",
        ["nervous"] = "scared",
        ["gentle"] = Neutral,
        ["cold"] = Neutral,
        ["smug"] = "happy",
        ["bitter"] = "angry",
        ["crying"] = "sad",
        ["breaking"] = "sad",
        ["pained"] = "sad",
        ["excited"] = "happy",
        ["dramatic"] = "surprised",
    };

    /// <summary>In the order in which they stand in for a missing portrait.</summary>
    public static IReadOnlyList<string> PortraitFallbackOrder { get; } =
        [Neutral, "sad", "surprised", "happy", "angry", "scared"];

    /// <summary>All that a character on stage has sprites for.</summary>
    public static IReadOnlyList<string> SupportedEmotions { get; } = [.. PortraitFallbackOrder, Walk1, Walk2];

    /// <summary>The basic emotion behind a finer word; null for any other word.</summary>
    public static string? BasicOf(string expression) => emotionFallbackMap.GetValueOrDefault(expression);

    public static string NormalizeEmotion(string? emotion)
    {
        var word = emotion?.ToLowerInvariant() ?? "";
        return SupportedEmotions.Contains(word) ? word : BasicOf(word) ?? Neutral;
    }

    /// <summary>The basic emotion that a portrait's key ends with; finer words count as neutral here.</summary>
    public static string ExtractEmotionFromPortrait(string? key) =>
        key?.Split('_')[^1].ToLowerInvariant() is { } last && PortraitFallbackOrder.Contains(last) ? last : Neutral;
}
