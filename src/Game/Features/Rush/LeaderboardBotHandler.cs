using System.Text.Json;

namespace Kestrane.Game.Features.Rush;

/// <summary>
/// The simulated rivals of a rush. Each moves towards its goal once a second, and arrives about when the time is up.
/// </summary>
public sealed class LeaderboardBotHandler : AbstractSingleton<LeaderboardBotHandler>
{
    const string StateKey = "RUSH_BOT_STATE";
    const string GoalKey = "RUSH_BOT_GOAL_SCORE";
    const int MinBotScore = 10;
    const int FewestBots = 80;
    const int MostBots = 354;
    const float RanksPerPointBehind = 2.3456788f;

    List<BotInfo> botList = [];

    /// <summary>The score that the bots were last aimed with.</summary>
    public static int GoalScore { get => QVPrefs.GetInt(GoalKey); private set => QVPrefs.SetInt(GoalKey, value); }

    public IReadOnlyList<BotInfo> BotList => botList;

    /// <summary>The player's rank from 0. Level with a bot is behind it; behind all, the rank grows with the distance.</summary>
    public static int FindPlayerRank(int playerScore, IReadOnlyList<BotInfo> bots)
    {
        var ahead = bots.Count(bot => bot.botScore >= playerScore);
        return ahead < bots.Count || bots.Count == 0
            ? ahead
            : Math.Max(ahead, (int)((MathF.Round(bots.Min(bot => bot.botScore)) - playerScore) * RanksPerPointBehind));
    }

    public int FindPlayerRank(int playerScore) => FindPlayerRank(playerScore, botList);

    /// <summary>The best first. A player behind all bots is not in it.</summary>
    public static List<BotInfo> GetAllLeaderboardList(IEnumerable<BotInfo> bots, BotInfo player)
    {
        var all = bots.OrderByDescending(bot => bot.botScore).ToList();
        if (all.FindIndex(bot => bot.botScore < player.botScore) is >= 0 and var place)
            all.Insert(place, player);
        return all;
    }

    /// <summary>Restores the stored bots, or draws new ones.</summary>
    public void Init(bool loadBotState) => botList = loadBotState ? LoadBotState() : DrawBots();

    public void SetGoalScore(int score)
    {
        GoalScore = score;
        SetBotGoalScore(score, botList);
        botList = [.. botList.OrderByDescending(bot => bot.botGoalScore)];
        SaveBotState();
    }

    public void UpdateBot(int secondsLeft)
    {
        UpdateBotScore(secondsLeft, botList);
        SaveBotState();
    }

    // The first bot aims at about this score, the second at half of it, and so on.
    static void SetBotGoalScore(int score, List<BotInfo> bots)
    {
        foreach (var (place, bot) in bots.Index())
            bot.botGoalScore = Math.Max(MinBotScore, score / (place + 1f) - Rng.Shared.Range(-2f, 3f));
    }

    static void UpdateBotScore(int secondsLeft, List<BotInfo> bots)
    {
        foreach (var bot in bots)
            bot.botScore += Rng.Shared.Range(0.5f, 2f) * (bot.botGoalScore - bot.botScore) / Math.Max(1, secondsLeft);
    }

    static List<BotInfo> DrawBots()
    {
        var names =
            (Resources.Text("Rush/BotNames") ?? "").Split((char[])[' ', '\r', '\n'], StringSplitOptions.RemoveEmptyEntries);
        Rng.Shared.Shuffle(names);
        return [.. names.Take(Rng.Shared.Range(FewestBots, MostBots + 1))
            .Select((name, place) => new BotInfo { botname = name, botRank = place })];
    }

    static List<BotInfo> LoadBotState()
    {
        try
        {
            return [.. (Json.Read<BotInfo?[]>(QVPrefs.GetString(StateKey)) ?? []).OfType<BotInfo>()];
        }
        catch (JsonException e)
        {
            RushLog.Warn($"The stored rivals cannot be read: {e.Message}");
            return [];
        }
    }

    void SaveBotState() => QVPrefs.SetString(StateKey, botList.Count > 0 ? Json.Write(botList, skipNulls: true) : "");
}
