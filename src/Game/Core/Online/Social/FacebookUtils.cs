using Kestrane.Game.Core.Classic;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Online.Social;

/// <summary>
/// Stored data about the player's friends. Friends are addressed by their index on the map; levels count from 1.
/// </summary>
public static class FacebookUtils
{
    const string MyScoresKey = "facebook_my_scores";
    const string DriftKey = "facebook_daychange_level";
    const int MostLevelsADay = 2;

    /// <summary>Which page of friends is offered next for an invitation.</summary>
    public static int InvitableOffset
    {
        get => QVPrefs.GetInt("invitable_offset");
        set => QVPrefs.SetInt("invitable_offset", value);
    }

    /// <summary>The permissions that the player has granted.</summary>
    public static List<string> Permissions
    {
        get => GetList<string>("facebook_permissions");
        set => SetList("facebook_permissions", value);
    }

    public static List<string> FriendAvatarUrls
    {
        get => GetList<string>("facebook_friends_avatar_urls");
        set => SetList("facebook_friends_avatar_urls", value);
    }

    public static string MyAvatarUrl
    {
        get => QVPrefs.GetString("facebook_my_avatar_url");
        set => QVPrefs.SetString("facebook_my_avatar_url", value);
    }

    public static List<int> FriendLevels
    {
        get => GetList<int>("facebook_friends_levels");
        set => SetList("facebook_friends_levels", value);
    }

    public static List<int> MyScores => GetList<int>(MyScoresKey);

    public static bool HasPublishActions() => Permissions.Contains("publish_actions");

    public static string GetFriendAvatarUrl(int index) => FriendAvatarUrls.ElementAtOrDefault(index) ?? "";

    public static void SetFriendScores(int index, string scores) => QVPrefs.SetString(ScoresKey(index), scores);

    public static int GetFriendScore(int index, int level) => GetList<int>(ScoresKey(index)).ElementAtOrDefault(level - 1);

    public static int GetMyScore(int level) => MyScores.ElementAtOrDefault(level - 1);

    /// <summary>Stores a score. A level gets its first score only after the levels before it.</summary>
    public static void SetMyScore(int level, int score)
    {
        var scores = MyScores;
        if (level < 1 || level > scores.Count + 1)
            return;
        if (level > scores.Count)
            scores.Add(score);
        else
            scores[level - 1] = score;
        SetList(MyScoresKey, scores);
    }

    /// <summary>Advances the friends on the map a little, once a day.</summary>
    public static void ChangeFriendLevels()
    {
        var (levels, today) = (FriendLevels, QVGameManager.GetUtcNow().DayOfYear);
        if (levels.Count == 0 || QVPrefs.GetInt(DriftKey, -1) == today)
            return;
        QVPrefs.SetInt(DriftKey, today);
        FriendLevels =
            [.. levels.Select(level => Math.Min(level + Rng.Shared.Range(0, MostLevelsADay + 1), CommonConst.TOTAL_LEVELS))];
    }

    /// <summary>The friends on the map who are beyond a level.</summary>
    public static List<int> GetFriendIndexesPassed(int level) =>
        [.. FriendLevels.Index().Where(friend => friend.Item > level).Select(friend => friend.Index)];

    static string ScoresKey(int index) => $"facebook_friends_scores_{index}";

    static List<T> GetList<T>(string key)
        where T : IParsable<T> =>
        CUtils.BuildListFromString<T>(QVPrefs.GetString(key));

    static void SetList<T>(string key, List<T> values) => QVPrefs.SetString(key, CUtils.BuildStringFromCollection(values));
}
