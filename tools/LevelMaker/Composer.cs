using Kestrane.Words;

namespace Kestrane.LevelMaker;

/// <summary>How many levels lie between equal wheels and between equal answers, and the most answers of a level.</summary>
public sealed record Limits(int WheelGap, int AnswerGap, int Answers);

/// <summary>Picks the letters and the answers of the next level, looking back at those before it.</summary>
public sealed class Composer(Lexicon lexicon, IEnumerable<Wheel> wheels, Limits limits)
{
    const int Choices = 120;

    readonly LetterOrder order = new(lexicon);
    readonly ILookup<int, Wheel> fit = wheels.Where(wheel => wheel.Fault == null).ToLookup(wheel => wheel.Letters.Length);

    public Level Next(IReadOnlyList<Level> before, Goal goal, int number, int seed, int[] shuffles)
    {
        var used = before.TakeLast(limits.WheelGap).Select(level => Wheels.Sorted(level.Word)).ToHashSet();
        var asked = new Dictionary<string, int>();
        foreach (var (index, level) in before.Index())
            foreach (var word in Level.Split(level.Answers))
                asked[word] = index;
        var recent = asked.Where(pair => before.Count - pair.Value <= Gap(pair.Key)).Select(pair => pair.Key).ToHashSet();
        var free = fit[goal.Letters].Where(wheel => !used.Contains(wheel.Letters)).ToArray();
        new Random(seed * 10_000 + before.Count).Shuffle(free);
        var choices = free.Select(wheel => (wheel, answers: Choose(wheel, goal, recent)))
            .Where(choice => FillsBoard(choice.answers)).Take(Choices)
            .OrderBy(choice => Cost(choice.wheel, choice.answers, goal) - 2 * choice.answers.Count(IsNew));
        var (set, place, _) = Curve.SetOf(before.Count);
        foreach (var (wheel, answers) in choices)
        {
            if (order.Find(answers.First(word => word.Length == goal.Letters), shuffles) is { } word)
                return new(number, word, Level.Join(answers),
                    Level.Join(wheel.Words.Except(answers)), goal.Letters - 2, set, place);
        }
        throw new InvalidOperationException($"No wheel is left for level {number}.");

        bool IsNew(string word) => !asked.ContainsKey(word);
    }

    // Three letters are forgotten soon; a long word that returns is noticed.
    int Gap(string word) => limits.AnswerGap * (word.Length - 2) * (word.Length - 2);

    // Below a header of seven letters, columns of three-letter words would be narrower than it.
    static bool FillsBoard(List<string> answers) =>
        answers.Count > 0 && (answers[^1].Length < 7 || answers.Count(word => word.Length > 3) > 1);

    // A word with all letters comes first, then the others by worth, never two forms of one word.
    List<string> Choose(Wheel wheel, Goal goal, HashSet<string> recent)
    {
        var words = wheel.Answers.Where(word => Suits(word, goal) && !recent.Contains(word))
            .OrderByDescending(word => word.Length == goal.Letters).ThenByDescending(Worth);
        var chosen = new List<string>();
        foreach (var word in words)
        {
            if (chosen.Count == 0 && word.Length < goal.Letters)
                break;
            if (chosen.Count < Math.Min(goal.Answers, limits.Answers) && !chosen.Any(other => AreForms(word, other)))
                chosen.Add(word);
        }
        return [.. chosen.OrderBy(word => word.Length).ThenByDescending(word => lexicon.Familiar[word])];
    }

    bool Suits(string word, Goal goal) => word.Length >= goal.Shortest && lexicon.Familiar[word] >= goal.Heard
        && (word.Length < Lexicon.Longest || ComesToMind(word));

    // Whoever has found the others sits before the longest word. A form of a common word is seen at once.
    bool ComesToMind(string word) => lexicon.Familiar[word] >= 90
        || lexicon.Forms.Origins(word).Any(origin => lexicon.Familiar.GetValueOrDefault(origin.Word) >= 360);

    // A long word is worth more than its rarity takes from it.
    double Worth(string word) => Math.Log(lexicon.Familiar[word]) + word.Length;

    // "New" and "news" are no forms of one word, yet they look like it.
    bool AreForms(string one, string other) =>
        one + "s" == other || other + "s" == one || Bases(one).Intersect(Bases(other)).Any();

    IEnumerable<string> Bases(string word) => lexicon.Forms.Origins(word).Select(origin => origin.Word).Append(word);

    // Common words that the board does not ask for annoy, few answers disappoint, long ones please.
    int Cost(Wheel wheel, List<string> answers, Goal goal) => 4 * (goal.Answers - answers.Count)
        + 2 * wheel.Answers.Except(answers).Count(word => Suits(word, goal with { Heard = Math.Min(1000, 5 * goal.Heard) }))
        - answers.Count(word => word.Length > 4);
}
