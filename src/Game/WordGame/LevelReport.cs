/*
 * Tracks one level from Begin to the board's completion signal and sends analytics at both ends.
 * The level number, start time and counts of wrong words by length are kept in preferences, so a
 * level that is left and reopened continues its old figures. Begin decides between resuming and
 * starting anew, Count updates and saves the tally after a wrong word, and End sends the result.
 * Begin has to run first, because End would otherwise report level 0, the tutorial.
 */
using System.Globalization;
using Kestrane.Game.Foundation;
using Kestrane.Game.Progression;
using Kestrane.Game.Startup;
using Kestrane.Game.WordGame.Board;
using Kestrane.Services;

namespace Kestrane.Game.WordGame;

/// <summary>Reports how levels go: when they begin and end, and how long the words are that players try in vain.</summary>
public sealed class LevelReport : Component
{
    const string LevelKey = "dataTrackingLevel";
    const string StartKey = "levelstarttimeticks";
    const string GuessesKey = "dataTrackingGuesses_v2";

    /// <summary>
    /// The keys run from 2L to 15L and keep that order, which also sets the order of the pairs in
    /// the completion report.
    /// </summary>
    readonly OrderedDictionary<string, int> guesses = new(Enumerable.Range(2, 14).Select(length => KeyValuePair.Create($"{length}L", 0)));
    int level;

    /// <summary>Whether the player has begun the level before.</summary>
    public bool IsPreviouslyLoadedLevel { get; private set; }

    /// <summary>How many words the player has tried in vain in this level.</summary>
    public int TotalGuesses => guesses.Values.Sum();

    /// <summary>Tells reports of levels whether the game started without the outside services.</summary>
    public static (string, object) OfflineFlag => ("type_2", QVGameManager.Instance.IsOfflineMode ? "1" : "0");

    public void Begin(int level)
    {
        this.level = level;
        // The default of -1 matches no level, so even level 0 counts as new when nothing has been
        // stored.
        IsPreviouslyLoadedLevel = QVPrefs.GetInt(LevelKey, -1) == level;
        if (IsPreviouslyLoadedLevel)
        {
            // If no counts can be read, the loop has nothing to copy and the present ones stay.
            foreach (var (length, count) in Json.Read<Dictionary<string, int>>(QVPrefs.GetString(GuessesKey)) ?? [])
                guesses[length] = count;
        }
        else
        {
            QVPrefs.SetInt(LevelKey, level);
            QVPrefs.SetString(StartKey, $"{QVGameManager.GetUtcNowTicks()}");
            SaveGuesses();
            BoosterPrefs.ResetLevelBoosterUsage();
        }
        // The tutorial sends no opening report, but its state is already stored by now and End
        // still reports it.
        if (level == 0)
            return;
        if (IsPreviouslyLoadedLevel)
            AnalyticsService.Send("Add Shipping Info", ("counter", "game_load"), ("game_mode", "load_game"), OfflineFlag);
        else
            AnalyticsService.Send("View", ("counter", "game"), ("type", "new_game"), OfflineFlag);
    }

    protected override void OnCreated()
    {
        WordRegion.OnWrongWord.Add(Count, this);
        WordRegion.OnComplete.Add(End, this);
    }

    void Count(string word)
    {
        var length = $"{word.Length}L";
        // Words of other lengths, such as 16 letters, have no key; they are left out of the tally
        // instead of failing on the lookup.
        if (guesses.ContainsKey(length))
            guesses[length]++;
        SaveGuesses();
    }

    void End() =>
        AnalyticsService.Send(
            "Level Complete",
            ("counter", "game_completion"),
            ("type", level == 0 ? "tutorial" : IsPreviouslyLoadedLevel ? "load_game" : "new_game"),
            ("end_state", string.Join('_', guesses.Select(guess => $"{guess.Key}_{guess.Value}"))),
            ("score", SecondsPlayed()),
            ("boss_info", BoosterPrefs.GetLevelBoosterUsageString()),
            OfflineFlag);

    /// <summary>
    /// Measures clock time since the level was first begun, including any time the game was closed.
    /// Whole seconds only: 905,000,000 ticks give 90. A start time that is missing or not a number
    /// gives 0.
    /// </summary>
    static long SecondsPlayed() =>
        long.TryParse(QVPrefs.GetString(StartKey), CultureInfo.InvariantCulture, out var start)
            ? (QVGameManager.GetUtcNowTicks() - start) / TimeSpan.TicksPerSecond
            : 0;

    void SaveGuesses() => QVPrefs.SetString(GuessesKey, Json.WriteReadable(guesses));
}
