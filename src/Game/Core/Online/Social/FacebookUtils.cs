using Kestrane.Game.Core.Classic;

namespace Kestrane.Game.Core.Online.Social;

/// <summary>
/// Stored data about the player's friends. Friends are addressed by their index on the map; levels count from 1.
/// </summary>
public static partial class FacebookUtils
{
    const string DriftKey = "facebook_daychange_level";
    const int MostLevelsADay = 2;

    /// <summary>Which page of friends is offered next for an invitation.</summary>
    public static int InvitableOffset
    {
        get => QVPrefs.GetInt("invitable_offset");
        set => QVPrefs.SetInt("invitable_offset", value);
    }

    public static List<string> FriendAvatarUrls
    {
        get => GetList<string>("facebook_friends_avatar_urls");
        set => SetList("facebook_friends_avatar_urls", value);
    }

    public static List<int> FriendLevels
    {
        get => GetList<int>("facebook_friends_levels");
        set => SetList("facebook_friends_levels", value);
    }

    public static void SetFriendScores(int index, string scores) => QVPrefs.SetString(ScoresKey(index), scores);

    /// <summary>Advances the friends on the map a little, once a day.</summary>
    public static void ChangeFriendLevels()
    {
        var (levels, today) = (FriendLevels, GameTime.UtcNow.DayOfYear);
        if (levels.Count == 0 || QVPrefs.GetInt(DriftKey, -1) == today)
            return;
        QVPrefs.SetInt(DriftKey, today);
        FriendLevels =
            [.. levels.Select(level => Math.Min(level + Rng.Shared.Range(0, MostLevelsADay + 1), CommonConst.TOTAL_LEVELS))];
    }

    static string ScoresKey(int index) => $"facebook_friends_scores_{index}";

    static List<T> GetList<T>(string key)
        where T : IParsable<T> =>
        CUtils.BuildListFromString<T>(QVPrefs.GetString(key));

    static void SetList<T>(string key, List<T> values) => QVPrefs.SetString(key, CUtils.BuildStringFromCollection(values));
}
