using System.Text.Json;
using System.Text.Json.Nodes;

namespace Kestrane.Game.Features.Rush;

/// <summary>The times and prizes of a rush, as the remote config gives them.</summary>
public sealed record RushModeConfig
{
    public bool Enabled { get; init; }

    /// <summary>The score that the best bot aims at.</summary>
    public int ScoreGoal { get; init; }

    public int DurationSeconds { get; init; }

    /// <summary>For how long a run can be started.</summary>
    public int TimeWindowSeconds { get; init; }

    /// <summary>Seconds from the opening of one window to that of the next.</summary>
    public int RushCooldown { get; init; }

    public string? PopupTitle { get; init; }

    public string? PopupContent { get; init; }

    public bool EnableInterstitial { get; init; }

    public int StartingLevel { get; init; }

    public IReadOnlyList<Reward> RankedRewards { get; init; } = [];

    public Reward ParticipationRewards { get; init; } = new();

    /// <summary>Null, with a line in the log, for a text that cannot be read.</summary>
    public static RushModeConfig? Parse(string text)
    {
        try
        {
            return Read(JsonNode.Parse(text) as JsonObject ?? throw new JsonException("It is no object."));
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or FormatException or ArgumentException)
        {
            RushLog.Warn($"Error in init: {e.Message}");
            return null;
        }
    }

    /// <param name="rank">Counted from 0.</param>
    public Reward RewardOf(int rank) => RankedRewards.ElementAtOrDefault(rank) ?? ParticipationRewards;

    static RushModeConfig Read(JsonObject json) =>
        new()
        {
            Enabled = (bool?)json["enabled"] ?? false,
            ScoreGoal = (int?)json["scoreGoal"] ?? 0,
            DurationSeconds = (int?)json["durationSec"] ?? 0,
            TimeWindowSeconds = (int?)json["timeWindowSec"] ?? 0,
            RushCooldown = (int?)json["intervalSec"] ?? 0,
            PopupTitle = (string?)json["popupTitle"],
            PopupContent = (string?)json["popupContent"],
            EnableInterstitial = (bool?)json["enableInterstitial"] ?? false,
            StartingLevel = (int?)json["startingLevel"] ?? 0,
            RankedRewards = json.TryGetPropertyValue("RankedRewards", out var ranked)
                ? [.. (ranked ?? throw new JsonException("RankedRewards is null.")).AsArray().Select(ReadReward)]
                : [],
            ParticipationRewards = ReadReward(json["defaultRewards"]),
        };

    static Reward ReadReward(JsonNode? node) =>
        node is JsonObject reward ? new((int?)reward["amount"] ?? 0, (string?)reward["type"]) : new();

    /// <summary>Paid as coins, whatever its type says.</summary>
    public sealed record Reward(int amount = 0, string? type = null);
}
