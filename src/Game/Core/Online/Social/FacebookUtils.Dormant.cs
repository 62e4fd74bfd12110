namespace Kestrane.Game.Core.Online.Social;

/// <content>Permissions, pictures and scores, which the game does not ask for.</content>
public static partial class FacebookUtils
{
    const string MyScoresKey = "facebook_my_scores";

    /// <summary>The permissions that the player has granted.</summary>
    public static List<string> Permissions
    {
        get => GetList<string>("facebook_permissions");
        set => SetList("facebook_permissions", value);
    }

    public static string MyAvatarUrl
    {
        get => QVPrefs.GetString("facebook_my_avatar_url");
        set => QVPrefs.SetString("facebook_my_avatar_url", value);
    }

    public static List<int> MyScores => GetList<int>(MyScoresKey);

    public static bool HasPublishActions() => Permissions.Contains("publish_actions");

    public static string GetFriendAvatarUrl(int index) => FriendAvatarUrls.ElementAtOrDefault(index) ?? "";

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

    /// <summary>The friends on the map who are beyond a level.</summary>
    public static List<int> GetFriendIndexesPassed(int level) =>
        [.. FriendLevels.Index().Where(friend => friend.Item > level).Select(friend => friend.Index)];
}
