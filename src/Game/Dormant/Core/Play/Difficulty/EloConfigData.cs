/*
 * Models the rating settings as mutable records whose field names are also the names in the JSON.
 * The initial values serve as defaults for members that a text leaves out, so changing one changes
 * how shorter texts are read. EloConfigJson fills the records and EloConfigSettings holds the one
 * in use.
 */
using Kestrane.Game.Dormant.Core.Play.Difficulty.Onboarding;

namespace Kestrane.Game.Dormant.Core.Play.Difficulty;

/// <summary>The settings of the rating framework, as its JSON has them. Win rates are fractions, chances are percent.</summary>
public sealed record EloConfigData
{
    public int version = 2;
    public EloSettingsData eloSettings = new();
    public WarmupSettingsData warmup = new();
    public MatchmakingSettingsData matchmaking = new();
    public LossConditionData lossCondition = new();
    public TierFallbackData tierFallback = new();

    /// <summary>Whether games of a mode are rated.</summary>
    public Dictionary<string, bool> modeElo = [];

    /// <summary>
    /// The order matters: the stored phase number is an index into this list.
    /// </summary>
    public List<OnBoardingGameMode> onboarding = [];
    /// <summary>
    /// The chances are added up in list order when a bucket is rolled.
    /// </summary>
    public List<MainGameMode> main = [];

    public sealed record EloSettingsData
    {
        public float defaultPlayerElo = 3000;
        public int kFactor = 30;
        public float scaleDivisor = 400;
        public int minGamesForWinRate = 10;
        public int lastNGamesWindow = 20;
    }

    public sealed record WarmupSettingsData
    {
        public int gameCount = 6;
        public int winThreshold = 2;
        public Dictionary<string, List<string>> seeds = [];
    }

    public sealed record MatchmakingSettingsData
    {
        /// <summary>
        /// The search for candidates widens until it holds more games than this, so 50 asks for at
        /// least 51.
        /// </summary>
        public int minPoolSize = 50;
        public int expandRangeStep = 50;
        public float forceVeryHardWinRate = 0.8f;
        public float forceVeryEasyWinRate = 0.3f;
        public float defaultWinRateIfNoData = 0.5f;
    }

    public sealed record LossConditionData
    {
        public int minMovesToLose = 8;
        public bool enableDailyChallengeLossProtection = true;
        public bool enableNumberedDealEloNeutral = true;
    }

    public sealed record TierFallbackData
    {
        public int extraEasyElo = 2400;
        public int easyElo = 2700;
        public int mediumElo = 3000;
        public int hardElo = 3400;
    }
}
