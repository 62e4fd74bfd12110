using Kestrane.Game.Core.Player.Rewards.Packs;

namespace Kestrane.Game.Features.Events.Cup;

/// <summary>The rules of the cup, as the remote config has them.</summary>
public sealed record CupModeConfig
{
    static readonly string[] packs = ["basic", "premium", "deluxe", "premier", "golden", "debug"];

    public string cupTitle = "Mansion's Cup";
    public string cupBanner = "cup_banner_default";
    public int eventUnlockLevel = 13;
    public int eventDurationInSeconds = 3600;
    public int eventCooldownInSeconds = 21600;

    /// <summary>Rivals score in steps of this length.</summary>
    public int leaderboardUpdateIntervalInSeconds = 300;

    public int leaderboardGoodUsers = 3;
    public int leaderboardBadUsers = 6;
    public int leaderboardGoodScoreMin = 17;
    public int leaderboardGoodScoreMax = 31;
    public int leaderboardBadScoreMin = 1;
    public int leaderboardBadScoreMax = 16;

    /// <summary>The card pack of each place, from the first on.</summary>
    public string[] prizes = CreateDefaultPrizes();

    public static string[] CreateDefaultPrizes() => ["premier_pack", "deluxe_pack", "premium_pack"];

    /// <summary>Reads "Deluxe Pack", "DELUXE-pack" and the like as "deluxe_pack"; null for what names no pack.</summary>
    public static string? NormalizePrizeId(string? prizeId)
    {
        var name = (prizeId ?? "").Trim().ToLowerInvariant().Replace('-', '_').Replace(' ', '_');
        name = name.Replace("_pack", "").Replace("pack", "").Trim('_');
        return packs.Contains(name) ? $"{name}_pack" : null;
    }

    public static string[] NormalizePrizeIds(IEnumerable<string?>? prizeIds)
    {
        string[] known = [.. (prizeIds ?? []).Select(NormalizePrizeId).OfType<string>()];
        return known.Length > 0 ? known : CreateDefaultPrizes();
    }

    public static CardPackType GetPrizePackType(string? prizeId) => CardPackTypes.Parse(NormalizePrizeId(prizeId));

    /// <summary>Tidies the prizes, and puts the defaults in place of numbers that no cup can run with.</summary>
    public void Normalize()
    {
        var defaults = new CupModeConfig();
        prizes = NormalizePrizeIds(prizes);
        if (eventDurationInSeconds < 1)
            eventDurationInSeconds = defaults.eventDurationInSeconds;
        if (leaderboardUpdateIntervalInSeconds < 1)
            leaderboardUpdateIntervalInSeconds = defaults.leaderboardUpdateIntervalInSeconds;
        if (leaderboardGoodScoreMin > leaderboardGoodScoreMax)
            (leaderboardGoodScoreMin, leaderboardGoodScoreMax) =
                (defaults.leaderboardGoodScoreMin, defaults.leaderboardGoodScoreMax);
        if (leaderboardBadScoreMin > leaderboardBadScoreMax)
            (leaderboardBadScoreMin, leaderboardBadScoreMax) =
                (defaults.leaderboardBadScoreMin, defaults.leaderboardBadScoreMax);
    }
}
