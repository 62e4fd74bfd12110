namespace Kestrane.Game.Dormant.Core.Play.Difficulty.Ranks;

/// <summary>The divisions that a rating is shown by. They come from the content's "EloRankings".</summary>
public sealed class EloRankings(IEnumerable<Ranking> rankings)
{
    static readonly PerGame<EloRankings> instance = new(Load);

    public static EloRankings Instance
    {
        get => instance.Value;
        set => instance.Value = value;
    }

    public IReadOnlyList<EloDivision> EloDivisions { get; } = [.. rankings.SelectMany(PopulateDivisions)];

    public static string ToRomanNumeral(int number) =>
        number is >= 1 and <= 5 ? new[] { "I", "II", "III", "IV", "V" }[number - 1] : "?";

    // A range that does not divide evenly leaves its rest at the top uncovered.
    static IEnumerable<EloDivision> PopulateDivisions(Ranking rank) =>
        from number in Enumerable.Range(1, Math.Max(0, rank.divisions))
        let step = (rank.eloMax - rank.eloMin) / rank.divisions
        select new EloDivision(
            $"{rank.name.ToUpperInvariant()} {ToRomanNumeral(number)}", number, rank.rankIcons?.ElementAtOrDefault(number - 1),
            rank.eloMin + (number - 1) * step, rank.eloMin + number * step);

    static EloRankings Load()
    {
        var rankings = Json.Read<Ranking[]>(Resources.Text(nameof(EloRankings)));
        if (rankings is null)
            Log.Warning("[EloRankings] Failed to load EloRankings from Resources - creating empty instance");
        return new(rankings ?? []);
    }
}
