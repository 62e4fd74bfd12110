/*
 * Adds the rating settings to EloConfig as static members, all served from one EloConfigData held
 * per game. LoadFromJson, Reset and SetScaleDivisor put a record in place through Use and then
 * raise OnConfigReloaded, except when a load falls back to the built-in settings. The properties
 * read through Config each time, so a swapped record takes effect at the next read.
 */
using System.Text.Json;
using Kestrane.Game.Core.Play.Difficulty;

namespace Kestrane.Game.Dormant.Core.Play.Difficulty;

/// <summary>The settings by which games can be chosen for a player's rating. This game chooses no level by them.</summary>
public static class EloConfigSettings
{
    static readonly PerGame<EloConfigData> config = new(CreateDefaultConfig);
    static readonly PerGame<bool> isLoaded = new(() => false);

    extension(EloConfig)
    {
        /// <summary>The built-in settings until others are loaded.</summary>
        public static EloConfigData Config
        {
            get
            {
                // A runtime factor is written into the held record, not just returned, so
                // ExportToJson contains it and it stays there until the record is replaced.
                config.Value.eloSettings.kFactor = EloConfig.RuntimeKFactor ?? config.Value.eloSettings.kFactor;
                return config.Value;
            }
        }

        // Also true after an empty or invalid text, because the built-in settings then count as
        // loaded.
        public static bool IsLoaded => isLoaded.Value || EloConfig.RuntimeKFactor is not null;

        /// <summary>How strongly a result changes a rating.</summary>
        public static int KFactor => DifficultyOptions.OverrideK ? DifficultyOptions.K : EloConfig.Config.eloSettings.kFactor;

        /// <summary>The difference in rating at which the odds are ten to one.</summary>
        public static float ScaleDivisor => EloConfig.Config.eloSettings.scaleDivisor;

        public static float DefaultPlayerElo => EloConfig.Config.eloSettings.defaultPlayerElo;

        // With fewer finished games than this, CheckWinRate answers DefaultWinRateIfNoData by
        // default.
        public static int MinGamesForWinRate => EloConfig.Config.eloSettings.minGamesForWinRate;

        public static int LastNGamesWindow => EloConfig.Config.eloSettings.lastNGamesWindow;

        public static int WarmupGameCount => EloConfig.Config.warmup.gameCount;

        public static int WarmupWinThreshold => EloConfig.Config.warmup.winThreshold;

        public static int MinPoolSize => EloConfig.Config.matchmaking.minPoolSize;

        public static int ExpandRangeStep => EloConfig.Config.matchmaking.expandRangeStep;

        // Reaching this rate is enough: after a won game it forces a VERYHARD bucket, unless the
        // last game was one already.
        public static float ForceVeryHardWinRate => EloConfig.Config.matchmaking.forceVeryHardWinRate;

        public static float ForceVeryEasyWinRate => EloConfig.Config.matchmaking.forceVeryEasyWinRate;

        public static float DefaultWinRateIfNoData => EloConfig.Config.matchmaking.defaultWinRateIfNoData;

        public static int MinMovesToLose => EloConfig.Config.lossCondition.minMovesToLose;

        public static bool EnableDailyChallengeLossProtection => EloConfig.Config.lossCondition.enableDailyChallengeLossProtection;

        public static bool EnableNumberedDealEloNeutral => EloConfig.Config.lossCondition.enableNumberedDealEloNeutral;

        // A mode that the settings do not mention is unrated.
        public static bool IsEloEnabledForMode(string mode) => EloConfig.Config.modeElo.GetValueOrDefault(mode);

        // Null when the mode has no seeds; lists read from a text are never empty, since the
        // parser drops those.
        public static List<string>? GetWarmupSeeds(string mode) => EloConfig.Config.warmup.seeds.GetValueOrDefault(mode);

        public static IEnumerable<string> GetWarmupModes() => EloConfig.Config.warmup.seeds.Keys;

        // Builds a new record at each call, because the held one is changed in place by the
        // runtime factor and the divisor. The phases stand in the order of their GamePhase
        // numbers, and the main chances add up to 100 (5 + 20 + 35 + 27.5 + 12.5). VERYHARD allows
        // neither a repeat nor a preceding loss, so a roll of it is often refused.
        public static EloConfigData CreateDefaultConfig() => new()
        {
            onboarding =
            [
                new("WARMUP", 0.7f, 1, maxGames: 6, maxWins: 2, allowConsecutive: true, allowAfterLoss: true),
                new("ENGAGEMENT", 0.45f, 0.55f, maxGames: 3, maxWins: 2, allowConsecutive: true, allowAfterLoss: true),
                new("CHALLENGING", 0.35f, 0.44f, maxGames: 2, maxWins: 1, allowConsecutive: true, allowAfterLoss: true),
            ],
            main =
            [
                new("VERYHARD", 0.2f, 0.34f, 5),
                new("CHALLENGING", 0.35f, 0.44f, 20, allowConsecutive: true, allowAfterLoss: true),
                new("BALANCED", 0.45f, 0.54f, 35, allowConsecutive: true, allowAfterLoss: true, fallback: true),
                new("EASY", 0.55f, 0.64f, 27.5f, allowConsecutive: true, allowAfterLoss: true),
                new("VERYEASY", 0.65f, 0.79f, 12.5f, allowAfterLoss: true),
            ],
        };

        /// <summary>Takes the settings of a text; the built-in ones when it is empty or invalid.</summary>
        public static void LoadFromJson(string? json)
        {
            // The built-in settings go in first, so both early returns below leave a complete
            // configuration in place. Neither of them raises OnConfigReloaded.
            Use(CreateDefaultConfig());
            if (string.IsNullOrWhiteSpace(json))
            {
                Log.Info("[EloConfig] Empty JSON, using defaults");
                return;
            }
            try
            {
                // Use runs only after the whole text has been parsed, so a failure cannot leave
                // half-read settings. Lists missing from the text are empty now, not the built-in
                // ones.
                Use(EloConfigJson.ParseConfig(json));
            }
            catch (Exception e) when (e is JsonException or InvalidOperationException or FormatException)
            {
                Log.Error($"[EloConfig] Failed to parse config: {e.Message}");
                return;
            }
            Announce($"Loaded config version {EloConfig.Config.version}");
        }

        public static string ExportToJson() => EloConfigJson.Write(EloConfig.Config);

        public static void Reset()
        {
            // A runtime factor survives the reset, as the next read of Config writes it into the
            // new record.
            Use(CreateDefaultConfig());
            EloConfig.OnConfigReloaded.Raise();
        }

        /// <summary>Sets the divisor until the next load.</summary>
        public static void SetScaleDivisor(float scaleDivisor)
        {
            // ELOUtils divides by this value: zero would break the win chance, and a negative one
            // would favour the weaker side.
            if (!float.IsFinite(scaleDivisor) || scaleDivisor <= 0)
            {
                Log.Warning($"[EloConfig] Ignoring invalid scale divisor: {scaleDivisor}");
                return;
            }
            EloConfig.Config.eloSettings.scaleDivisor = scaleDivisor;
            // The record is the same one, so this only marks the settings as loaded.
            Use(EloConfig.Config);
            Announce($"ScaleDivisor set to {scaleDivisor}");
        }

        /// <summary>For tools; loading does not validate.</summary>
        public static bool ValidateConfig(EloConfigData config, out string? error)
        {
            // The chances are floats and may be rounded in the text, hence the tolerance of one
            // percent either way in the check below.
            var sum = config.main.Sum(bucket => bucket.chancePercentage);
            // The arms are tried from top to bottom and the first match is reported, so a config
            // with several problems shows one at a time. An empty main list sums to 0 and fails at
            // the percentages.
            error = config switch
            {
                { eloSettings.defaultPlayerElo: < 1000 or > 5000 } => "defaultPlayerElo must be between 1000 and 5000",
                { eloSettings.kFactor: < 1 or > 100 } => "kFactor must be between 1 and 100",
                _ when config.main.Find(bucket => bucket.predictedWinRateMax <= bucket.predictedWinRateMin) is { } empty =>
                    $"Bucket {empty.category}: min win rate must be less than max",
                _ when sum is < 99 or > 101 => $"Main bucket percentages must sum to 100 (got {sum})",
                _ when !config.main.Exists(bucket => bucket.fallback) => "At least one main bucket must be marked as fallback",
                _ => null,
            };
            return error is null;
        }
    }

    /// <summary>
    /// Replaces the record without telling listeners; callers raise the event afterwards, so that
    /// listeners already read the new settings.
    /// </summary>
    static void Use(EloConfigData data) => (config.Value, isLoaded.Value) = (data, true);

    static void Announce(string change)
    {
        Log.Info($"[EloConfig] {change}");
        EloConfig.OnConfigReloaded.Raise();
    }
}
