using ConsoleAppFramework;
using Kestrane.Words;

namespace Kestrane.LevelMaker;

static class Commands
{
    /// <summary>
    /// Completes the level lists. Levels that exist stay as they are, for players are in the middle of them; those that are
    /// cut off a list are composed anew.
    /// </summary>
    /// <param name="content">The content folder.</param>
    /// <param name="seed">Another seed gives other levels.</param>
    /// <param name="wheelGap">Levels between two with the same letters.</param>
    /// <param name="answerGap">Levels between two with the same answer of three letters; longer ones wait longer.</param>
    /// <param name="answers">Most answers of a level.</param>
    public static void Compose(string content = "content", int seed = 6,
        int wheelGap = 2500, int answerGap = 12, int answers = 14)
    {
        var lexicon = new Lexicon(new(content));
        var wheels = new Wheels(lexicon).All.ToArray();
        foreach (var group in wheels.GroupBy(wheel => wheel.Fault ?? "can carry a level"))
            Console.WriteLine($"{group.Count()} wheels: {group.Key}");

        var composer = new Composer(lexicon, wheels, new(wheelGap, answerGap, answers));
        Complete("classic", 500, seed, Curve.At);
        Complete("2026", 2500, seed + 1, Curve.At);
        Complete("daily", 366, seed + 2, Curve.Daily, firstNumber: 1);

        void Complete(string name, int count, int seed, Func<int, Goal> curve, int firstNumber = 0)
        {
            var list = new LevelList(Path.Combine(content, "shared", "levels", name + ".json"));
            Console.WriteLine($"{name}: {list.Levels.Count} levels stay, {count - list.Levels.Count} are new");
            for (var index = list.Levels.Count; index < count; index++)
            {
                var number = index + firstNumber;
                list.Levels.Add(number == 0 ? Level.First
                    : composer.Next(list.Levels, curve(index), number, seed, Shuffles(index, count)));
            }
            list.Save();
        }

        // The game shuffles with the level's index; puzzles of the day and replays with their number, below zero.
        // After the last level the second half of the list returns, under further indexes.
        static int[] Shuffles(int index, int count) =>
            index < count / 2 ? [index, -index - 1] : [index, -index - 1, index + count / 2, index + count];
    }

    /// <summary>Tells what letters spell, or why no level uses them.</summary>
    /// <param name="letters">The letters in any order.</param>
    /// <param name="content">The content folder.</param>
    public static void Explain([Argument] string letters, string content = "content")
    {
        var wheel = new Wheels(new Lexicon(new(content))).Spell(letters);
        Console.WriteLine($"{wheel.Letters}: {wheel.Fault ?? "can carry a level"}");
        Console.WriteLine($"Answers: {string.Join(' ', wheel.Answers)}");
        Console.WriteLine($"Extra words: {string.Join(' ', wheel.Words.Except(wheel.Answers))}");
    }
}
