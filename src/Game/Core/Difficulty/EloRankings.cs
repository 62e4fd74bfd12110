namespace Kestrane.Game.Core.Difficulty;

/// <summary>A named range of ratings that is split into equal divisions; the icons are paths of resources.</summary>
public sealed record Ranking(string name, int eloMin, int eloMax, int divisions, string[]? rankIcons = null);

/// <summary>A step of a rank, such as "GOLD II"; its highest rating is not part of it.</summary>
public sealed record EloDivision(string name, int number, string? icon, int eloMin, int eloMax);

/// <summary>The divisions that a rating is shown by. They come from the content's "EloRankings".</summary>
public sealed class EloRankings(IEnumerable<Ranking> rankings)
{
    static readonly PerGame<EloRankings> instance = new(Load);

    public static EloRankings Instance
    {
        get => instance.Value;
        set => instance.Value = value;
    }

    public IReadOnlyList<EloDivision> EloDivisions { get; } =
    [
        .. from rank in rankings
           where rank.divisions > 0
           let step = (rank.eloMax - rank.eloMin) / rank.divisions
           from number in Enumerable.Range(1, rank.divisions)
           select new EloDivision(
               $"{rank.name.ToUpperInvariant()} {ToRomanNumeral(number)}", number, rank.rankIcons?.ElementAtOrDefault(number - 1),
               rank.eloMin + (number - 1) * step, rank.eloMin + number * step),
    ];

    public static string ToRomanNumeral(int number) =>
        number is >= 1 and <= 5 ? new[] { "I", "II", "III", "IV", "V" }[number - 1] : "?";

    static EloRankings Load()
    {
        var rankings = Json.Read<Ranking[]>(Resources.Text(nameof(EloRankings)));
        if (rankings is null)
            Log.Warning("[EloRankings] Failed to load EloRankings from Resources - creating empty instance");
        return new(rankings ?? []);
    }
}
