using System.Text.Json;

namespace Kestrane.Game.WordGame.Definitions;

/// <summary>Turns the answer of the definitions service into the text of a page.</summary>
static class WordMeanings
{
    // Far above the size of ten definitions; laying out more would stall the game.
    const int LongestAnswer = 20_000;

    /// <summary>Null when the answer holds nothing that can be shown.</summary>
    public static string? Compose(string answer, int partOfSpeechFontSize)
    {
        var text = string.Concat(Read(answer)
            .Where(meaning => IsPlain(meaning?.text))
            .Select(meaning => $"{Label(meaning!.partOfSpeech, partOfSpeechFontSize)}{meaning.text}\n\n"));
        return text.Length > 0 ? text : null;
    }

    static WordMeaningPOCO?[] Read(string answer)
    {
        try
        {
            return answer.Length > LongestAnswer ? [] : Json.Read<WordMeaningPOCO?[]>(answer) ?? [];
        }
        catch (JsonException)
        {
            return [];
        }
    }

    static string Label(string? partOfSpeech, int size) =>
        IsPlain(partOfSpeech) ? $"<b><size={size}>({FirstCharToUpper(partOfSpeech!)}</size></b>) " : "";

    static string FirstCharToUpper(string text) => char.ToUpperInvariant(text[0]) + text[1..];

    // The label would take a "<" for the start of a tag.
    static bool IsPlain(string? text) => !string.IsNullOrEmpty(text) && !text.Contains('<');

    sealed record WordMeaningPOCO(string? text, string? partOfSpeech);
}
