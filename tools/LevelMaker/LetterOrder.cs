using Kestrane.Engine.Core;
using Kestrane.Words;

namespace Kestrane.LevelMaker;

/// <summary>Finds letters an order in which no player reads a hurtful word round the wheel before touching it.</summary>
public sealed class LetterOrder(Lexicon lexicon)
{
    const int Tries = 1000;

    /// <summary>The letters in another order if need be, or none if every order reads such a word.</summary>
    /// <param name="word">The letters.</param>
    /// <param name="seeds">What the game may shuffle them with when the level starts.</param>
    public string? Find(string word, int[] seeds)
    {
        var letters = word.ToCharArray();
        var chance = new Rng(0);
        for (var tries = 0; tries < Tries; tries++)
        {
            if (!seeds.Any(seed => lexicon.Hurtful.Overlaps(Readings([.. letters], seed))))
                return new(letters);
            chance.Shuffle(letters);
        }
        return null;
    }

    // Whatever stands side by side, either way round.
    static IEnumerable<string> Readings(char[] letters, int seed)
    {
        new Rng((ulong)seed).Shuffle(letters);
        return from ring in new[] { letters, [.. letters.Reverse()] }
               from start in Enumerable.Range(0, letters.Length)
               from length in Enumerable.Range(Lexicon.Shortest, letters.Length - Lexicon.Shortest + 1)
               select string.Concat(ring.Concat(ring).Skip(start).Take(length));
    }
}
