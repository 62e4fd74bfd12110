/*
 * Checks the level lists beside the tests and those that the game brings along. Read and Parse
 * turn a JSON list into Level records, and the main test gathers the faults of a whole list, so
 * that one run shows them together. Some rules look at one level alone, others compare it with the
 * levels just before it. IsHeaderWiderThanBoard and FirstReadings work out how the board and the
 * untouched wheel would look.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Kestrane.Game.Core.Play.Levels;

namespace Kestrane.Game.Tests.Core.Play.Levels;

/// <summary>Keeps the committed level lists worth playing; who adds levels or rules hears of it here.</summary>
public class LevelTests
{
    /// <summary>
    /// Both gaps count levels backwards: the same letters may return after 2500 levels, the same
    /// answer after 12.
    /// </summary>
    const int WheelGap = 2500, AnswerGap = 12, MostAnswers = 14;

    /// <summary>From which level on wheels have how many letters.</summary>
    static readonly (int Level, int Letters)[] curve = [(0, 3), (4, 4), (11, 5), (57, 6), (249, 7)];

    /// <summary>
    /// Parse compares these with the keys of a record in order, so a missing, added or moved key
    /// fails, even one whose value is not read here.
    /// </summary>
    static readonly string[] keys = ["levelNumber", "word", "answers", "validWords", "difficulty", "packIndex", "levelIndex"];

    [Theory]
    [InlineData("classic", 500)]
    [InlineData("2026", 2500)]
    [InlineData("daily", 366)]
    public void Every_level_is_worth_playing(string name, int count)
    {
        var levels = Read(name).ToArray();
        var isDaily = name == "daily";
        var unfit = Listed("unfit.txt");
        var hurtful = File.Exists(PathOf("words.json")) // Without the packages nobody knows them.
            ? JsonSerializer.Deserialize<HashSet<string>>(File.ReadAllText(PathOf("words.json")))!
            : [];
        // Words in harmless.txt are let through although words.json lists them. Without words.json
        // the set is empty, and no reading of a wheel is refused.
        hurtful.ExceptWith(Listed("harmless.txt"));

        Assert.Equal(count, levels.Length);
        Assert.Empty(
            levels.SelectMany((level, index) => Faults(level, index).Select(fault => $"{index} ({level.Word}): {fault}")));

        IEnumerable<string> Faults(Level level, int index)
        {
            var answers = level.Answers;
            // The daily list counts from 1, the others from 0.
            if (level.Number != (isDaily ? index + 1 : index))
                yield return "its number is not its place";
            // The last step at or before the index sets the limit: level 60 falls under (57, 6)
            // and may have up to 6 letters. Fewer are allowed.
            if (!isDaily && level.Word.Length > curve.Last(step => step.Level <= index).Letters)
                yield return "has too many letters for its place";
            // Just at a step the word needs exactly the new number of letters, so level 57 must
            // have 6.
            if (!isDaily && curve.Any(step => step.Level == index && step.Letters != level.Word.Length))
                yield return "is where wheels grow, and has too few letters";
            if (answers.Length is 0 or > MostAnswers || !answers.Any(answer => answer.Length == level.Word.Length))
                yield return "has too many answers or none with all letters";
            if (IsHeaderWiderThanBoard(answers))
                yield return "has a header wider than its board";
            foreach (var word in answers.Concat(level.Extras).Where(word => word.Length < 3 || !CanSpell(level.Word, word)))
                yield return $"'{word}' cannot be spelled";
            foreach (var word in answers.Concat(level.Extras).GroupBy(word => word).Where(group => group.Count() > 1))
                yield return $"'{word.Key}' is there twice";
            foreach (var word in answers.Where(word => unfit.Contains(word) || answers.Contains(word + "s")))
                yield return $"'{word}' is unfit, or padded out with its plural";
            foreach (var word in answers.Intersect(Before(index, AnswerGap).SelectMany(other => other.Answers)))
                yield return $"'{word}' was an answer a moment ago";
            // Letters are sorted, so anagrams count as the same wheel.
            if (Before(index, WheelGap).Any(other => other.Letters == level.Letters))
                yield return "repeats a recent wheel";
            // The seed decides how the wheel is shuffled: the index, or for daily levels the
            // negative number, so that the two kinds get different seeds.
            foreach (var word in hurtful.Intersect(FirstReadings(level.Word, isDaily ? -level.Number : index)))
                yield return $"its wheel reads '{word}'";
        }

        // Leaves out the level itself and stops at the start of the list: for index 5 and gap 12
        // it gives levels 0 to 4.
        Level[] Before(int index, int gap) => levels[Math.Max(0, index - gap)..index];
    }

    /// <summary>
    /// LevelExists counts from 1 here, whereas the records of the bundled list start at 0.
    /// </summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    [InlineData(500, true)]
    [InlineData(501, false)]
    public void Without_a_download_there_are_500_levels(int number, bool exists)
    {
        using var stage = Stage.Start();
        Assert.Equal(exists, LevelManager.LevelExists(number));
    }

    [Fact]
    public void The_game_brings_its_levels_and_explains_their_answers()
    {
        using var stage = Stage.Start();
        var plain = Parse(Resources.Text("LevelList2026_Bundled")!).ToArray();
        var sorted = Parse(Resources.Text("LevelList2026Alphabetic_Bundled")!).ToArray();
        Assert.Equal(500, plain.Length);
        // The lists must have the same wheels in the same order, the second with its answers
        // sorted. Arrays in a tuple would be compared by reference, so Line joins them into one
        // text.
        foreach (var (level, other) in plain.Zip(sorted))
            Assert.Equal((level.Word, Line(level.Answers.Order(StringComparer.Ordinal))), (other.Word, Line(other.Answers)));

        var path = Path.Combine(GameInstance.Current.Options.ContentFolder, "embedded_bundles", "levels_p1.bundle");
        using var further = Bundle.Open(path);
        // The further list starts with number 500, right behind the 500 levels numbered from 0.
        // Parse is lazy, so First checks the keys of the first record only.
        Assert.Equal(500, Parse(further.Text("assets/data/levels/levellist2026_extended.json")!).First().Number);

        // The checks above need no words and have run by now; only the rest is skipped.
        Assert.SkipWhen(Resources.Bundle.Text("Glossary") == null, "The packages with words could not be fetched.");
        var glossary = JsonNode.Parse(Resources.Text("Glossary")!)!;
        // Each answer needs an entry in the glossary, as a missing one throws here. Only the first
        // meaning's text is measured.
        foreach (var word in plain.SelectMany(level => level.Answers))
            Assert.InRange(((string)glossary[word]![0]!["text"]!).Length, 2, 160);
        var accepted = JsonNode.Parse(Resources.Text("ExtraWords")!)!["words"]!.Deserialize<HashSet<string>>()!;
        Assert.Superset(new HashSet<string>(["QUIZ", "COLOR", "COLOUR", "CAFE", "APP"]), accepted);
        Assert.Empty(accepted.Intersect(["WHORES", "MIDGETS"]));

        static string Line(IEnumerable<string> words) => string.Join(' ', words);
    }

    // The header spans the columns below it; from five other answers on they stand in two, from eleven on in three.
    static bool IsHeaderWiderThanBoard(string[] answers)
    {
        // Sorted upwards, the longest answer comes last and is the header; the others fill the
        // columns. Lengths 3 3 3 4 4 and 8 give two columns of three rows, 3 + 4 = 7 cells wide.
        // The board measures 7 + 0.4 + 0.32 = 7.72, the header 8.56, so it is too wide; a header
        // of 7 measures 7.48 and fits.
        var lengths = answers.Select(answer => answer.Length).Order().ToArray();
        var columns = lengths.Length - 1 < 5 ? 1 : lengths.Length - 1 < 11 ? 2 : 3;
        // Divides the other answers by the columns and rounds up. A single answer gives 0 rows,
        // and Chunk throws on 0, hence the Max below.
        var rows = (lengths.Length + columns - 2) / columns;
        var widest = lengths[..^1].Chunk(Math.Max(1, rows)).Sum(column => column.Max());
        return columns > 1 && 1.08 * lengths[^1] - 0.08 > widest + 0.08 * (widest - columns) + 0.32 * (columns - 1);
    }

    // What stands side by side on the wheel before the player touches it, either way round.
    static IEnumerable<string> FirstReadings(string word, int seed)
    {
        var letters = word.ToCharArray();
        letters.Shuffle(seed);
        // The ring is written twice, so that a reading can run over the end back to the start.
        var ring = new string([.. letters, .. letters]);
        // Lengths run from 3 to the whole word. Five letters give 2 sides, 5 starts and 3 lengths,
        // 30 readings in all. A word of one letter would make the count negative, and Range would
        // throw.
        return from side in new[] { ring, string.Concat(ring.Reverse()) }
               from start in Enumerable.Range(0, word.Length)
               from length in Enumerable.Range(3, word.Length - 2)
               select side.Substring(start, length);
    }

    /// <summary>
    /// Lines that start with # are notes, the others hold words parted by spaces. Empty lines must
    /// not occur, since line[0] throws on them.
    /// </summary>
    static HashSet<string> Listed(string name) =>
        [.. File.ReadLines(PathOf(name)).Where(line => line[0] != '#').SelectMany(line => line.Split(' '))];

    /// <summary>
    /// Each letter must be on the wheel as often as the word uses it: "tea" cannot spell "teat",
    /// which needs two t.
    /// </summary>
    static bool CanSpell(string letters, string word) =>
        word.GroupBy(letter => letter).All(group => letters.Count(letter => letter == group.Key) >= group.Count());

    static IEnumerable<Level> Read(string name) => Parse(File.ReadAllText(PathOf(name + ".json")));

    static IEnumerable<Level> Parse(string list)
    {
        foreach (var record in JsonNode.Parse(list)!.AsArray().Select(node => node!.AsObject()))
        {
            Assert.Equal(keys, record.Select(pair => pair.Key));
            yield return new((int)record["levelNumber"]!, (string)record["word"]!, Words("answers"), Words("validWords"));

            // Dropping empty entries turns an empty text into an empty array, so a level may come
            // without extra words.
            string[] Words(string key) => ((string)record[key]!).Split('|', StringSplitOptions.RemoveEmptyEntries);
        }
    }

    static string PathOf(string name) => Path.Combine(AppContext.BaseDirectory, "levels", name);

    sealed record Level(int Number, string Word, string[] Answers, string[] Extras)
    {
        public string Letters { get; } = string.Concat(Word.Order());
    }
}
