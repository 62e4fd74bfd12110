namespace Kestrane.Services.Ads;

/// <summary>How the house network behaves.</summary>
public sealed record AdSwitch : ServiceSwitch
{
    /// <summary>The share of loads that bring an ad, from 0 to 1.</summary>
    public double FillRate { get; set; } = 1;

    public bool LoadsFail { get; set; }

    public bool DisplaysFail { get; set; }

    /// <summary>US dollars for one impression.</summary>
    public double BannerRevenue { get; set; } = 0.002;

    public double InterstitialRevenue { get; set; } = 0.015;

    public double RewardedRevenue { get; set; } = 0.03;

    internal Task AnswerAfter(double seconds) => (this with { Delay = Delay + seconds }).Answer();

    internal double RevenueOf(string format) =>
        format switch
        {
            AdInfo.Banner => BannerRevenue,
            AdInfo.Interstitial => InterstitialRevenue,
            _ => RewardedRevenue,
        };
}
