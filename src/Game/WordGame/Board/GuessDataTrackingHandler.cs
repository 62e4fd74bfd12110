/*
 * Keeps one count per word length under keys such as "3L" and stores them as JSON after each
 * guess. LoadDataTrackingDictionary has to run first, as it picks the storage key and creates the
 * entries; without entries, as after Reset, guesses add nothing.
 */
using System.Text.Json;

namespace Kestrane.Game.WordGame.Board;

/// <summary>Counts the wrong guesses in a level by word length.</summary>
public sealed class GuessDataTrackingHandler
{
    const string DATA_TRACKING_GUESSES = "dataTrackingGuesses_v2";

    string storedKey = DATA_TRACKING_GUESSES;
    OrderedDictionary<string, int> guessesDictionary = [];

    /// <summary>Starts at 0, or restores the counts of a resumed level.</summary>
    public void LoadDataTrackingDictionary(bool isPreviouslyLoadedLevel, string keySuffix)
    {
        // Set before the fetch and the save below, which both use this key.
        storedKey = DATA_TRACKING_GUESSES + keySuffix;
        InitDictionary();
        if (isPreviouslyLoadedLevel)
            FetchSavedDict();
        Save();
    }

    public void UserGuessedWord(int guessedWordLength)
    {
        var key = $"{guessedWordLength}L";
        // A length without an entry is ignored, so no new keys arise here.
        if (guessesDictionary.TryGetValue(key, out var count))
            guessesDictionary[key] = count + 1;
        Save();
    }

    /// <summary>Forgets all counts, the stored ones too.</summary>
    public void Reset()
    {
        guessesDictionary = [];
        QVPrefs.SetString(storedKey, "");
    }

    public int GetTotalGuesses() => guessesDictionary.Values.Sum();

    /// <summary>The counts in the analytics format: "2L_0_3L_1".</summary>
    public string GetGuessedDictionaryString() =>
        string.Join('_', guessesDictionary.Select(guess => $"{guess.Key}_{guess.Value}"));

    /// <summary>
    /// The second argument is a count, so the keys run from 2L to 15L.
    /// </summary>
    void InitDictionary() =>
        guessesDictionary = new(Enumerable.Range(2, 14).Select(length => KeyValuePair.Create($"{length}L", 0)));

    void FetchSavedDict()
    {
        try
        {
            // A JSON null keeps the zeros from InitDictionary; so does unreadable text, which
            // throws before the assignment.
            guessesDictionary = Json.Read<OrderedDictionary<string, int>>(QVPrefs.GetString(storedKey))
                ?? guessesDictionary;
        }
        catch (JsonException e)
        {
            Log.Warning($"[GuessDataTrackingHandler] The counts are damaged and begin anew: {e.Message}");
        }
    }

    void Save() => QVPrefs.SetString(storedKey, Json.WriteReadable(guessesDictionary));
}
