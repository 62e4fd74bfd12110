/*
 * Keeps pools of seed ratings in memory, read from JSON and looked up by game type. LoadFromJson
 * parses the text and hands each array to LoadPool, which stores it twice, as a list sorted by
 * rating and as a lookup by seed; the queries and the export read from these. A load replaces only
 * the pools of the types it brings, and listeners hear of it after IsLoaded is set. For a type
 * without a pool the queries answer null, -1, false, zero or an empty list.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using JsonList = System.Text.Json.Nodes.JsonArray;

namespace Kestrane.Game.Dormant.Core.Play.Difficulty;

/// <summary>
/// The ratings of generated games, a pool for each type of game, each sorted by rating. No level of this game is generated.
/// </summary>
public sealed class SeedEloDatabase : AbstractSingleton<SeedEloDatabase>
{
    /// <summary>
    /// Both halves hold the same entries and are replaced together in LoadPool. For an unknown type
    /// GetValueOrDefault yields a tuple with two nulls, which GetPool and GetEntry pass on as null.
    /// </summary>
    readonly Dictionary<string, (List<SeedEloEntry> Sorted, ILookup<int, SeedEloEntry> BySeed)> pools = [];

    public Listeners OnDatabaseReloaded { get; } = new();

    public bool IsLoaded { get; private set; }

    public int Version { get; private set; }

    /// <summary>Reads one pool, as an array under the given type, or an object of several. Pools of other types stay.</summary>
    public void LoadFromJson(string? json, string? gameType = null)
    {
        if (string.IsNullOrWhiteSpace(json))
        {
            Log.Warning("[SeedEloDatabase] Empty JSON provided");
            return;
        }
        try
        {
            // A value of the wrong JSON kind throws from the casts in Read, not from the parser,
            // so both steps stand inside the try.
            Load(Json.ReadTree(json), gameType);
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or FormatException)
        {
            Log.Error($"[SeedEloDatabase] Failed to parse JSON: {e.Message}");
            return;
        }
        IsLoaded = true;
        Log.Info($"[SeedEloDatabase] Loaded {GetTotalSeedCount()} seeds across {pools.Count} modes");
        OnDatabaseReloaded.Raise();
    }

    /// <summary>
    /// Hands out the stored list itself; a change to it would break the order by rating and not
    /// reach the lookup by seed.
    /// </summary>
    public List<SeedEloEntry>? GetPool(string gameType) => pools.GetValueOrDefault(gameType).Sorted;

    /// <summary>Of several entries with this seed, the one that was read last.</summary>
    public SeedEloEntry? GetEntry(string gameType, int seed) => pools.GetValueOrDefault(gameType).BySeed?[seed].LastOrDefault();

    /// <summary>
    /// An unknown seed gives -1, which stays distinct from the 0 that Read fills in for a missing
    /// rating.
    /// </summary>
    public float GetSeedElo(string gameType, int seed) => GetEntry(gameType, seed)?.elo ?? -1;

    public float GetSeedWinRate(string gameType, int seed) => GetEntry(gameType, seed)?.winRate ?? -1;

    public bool HasSeed(string gameType, int seed) => GetEntry(gameType, seed) is not null;

    /// <summary>
    /// Both bounds are included, and the new list keeps the rising order of the pool.
    /// </summary>
    public List<SeedEloEntry> GetSeedsInEloRange(string gameType, float minElo, float maxElo) =>
        GetPool(gameType)?.FindAll(entry => entry.elo >= minElo && entry.elo <= maxElo) ?? [];

    public int GetPoolCount(string gameType) => GetPool(gameType)?.Count ?? 0;

    public int GetTotalSeedCount() => pools.Keys.Sum(GetPoolCount);

    public IEnumerable<string> GetAvailableGameTypes() => pools.Keys;

    /// <summary>
    /// Version keeps its value and no listener is raised.
    /// </summary>
    public void Clear()
    {
        pools.Clear();
        IsLoaded = false;
    }

    /// <summary>The pool of one type; all pools when that has none.</summary>
    public string ExportToJson(string? gameType = null)
    {
        var root = new JsonObject { ["version"] = Version };
        foreach (var type in pools.Keys.Where(type => type == gameType || !pools.ContainsKey(gameType ?? "")))
            root[type] = new JsonList([.. pools[type].Sorted.Select(Write)]);
        return Json.WriteReadable(root);
    }

    /// <summary>
    /// Each missing field gets a default, and "wr" wins over "winRate" when both are present.
    /// </summary>
    static SeedEloEntry Read(JsonNode? entry) => new(
        (int?)entry?["seed"] ?? 0,
        (float?)entry?["elo"] ?? 0,
        (float?)(entry?["wr"] ?? entry?["winRate"]) ?? 0,
        (string?)entry?["confidence"] ?? "unknown",
        (string?)entry?["method"] ?? "player_data");

    /// <summary>
    /// Rounds the rating to a whole number and the win rate to three decimals: 0.45678 becomes
    /// 456.78, then 457, then 0.457. The method is not written, so it reads back as "player_data".
    /// </summary>
    static JsonNode Write(SeedEloEntry entry)
    {
        var node = new JsonObject
        {
            ["seed"] = entry.seed,
            ["elo"] = (int)MathF.Round(entry.elo),
            ["wr"] = MathF.Round(entry.winRate * 1000) / 1000,
        };
        if (entry.confidence.Length > 0)
            node["confidence"] = entry.confidence;
        return node;
    }

    void Load(JsonNode? root, string? gameType)
    {
        if (gameType is not null && root is JsonList single)
        {
            LoadPool(gameType, single);
            return;
        }
        var members = root as JsonObject ?? [];
        Version = (int?)members["version"] ?? Version;
        // Passes over "version" and other members that are not arrays. An empty array is passed
        // over too, so it leaves the pool of its type as it was.
        foreach (var (type, entries) in members.Where(member => member.Value is JsonList { Count: > 0 }))
            LoadPool(type, entries!.AsArray());
        if (pools.Count == 0)
            Log.Warning("[SeedEloDatabase] No mode arrays found in JSON");
    }

    void LoadPool(string gameType, JsonList array)
    {
        var entries = array.Select(Read).ToList();
        // The lookup is built from the entries in reading order, not from the sorted list, because
        // GetEntry takes the last of several as the one read last.
        pools[gameType] = ([.. entries.OrderBy(entry => entry.elo)], entries.ToLookup(entry => entry.seed));
        Log.Info($"[SeedEloDatabase] Loaded {entries.Count} seeds for {gameType}");
    }
}
