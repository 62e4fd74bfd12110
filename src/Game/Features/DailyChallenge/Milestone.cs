namespace Kestrane.Game.Features.DailyChallenge;

/// <summary>So many won days of one month, and the coins that they pay once.</summary>
public sealed record Milestone(string Name, int NumDays, int RewardCoins)
{
    public string Trophy => "DailyChallenge/" + Name;

    /// <summary>Written out, so that the string tables find them.</summary>
    public string Headline =>
        Name switch
        {
            "Bronze" => "Bronze Milestone!",
            "Silver" => "Silver Milestone!",
            _ => "Gold Milestone!",
        };
}
