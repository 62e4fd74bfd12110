namespace Kestrane.Game.Foundation;

/// <summary>Names and values that several services share.</summary>
public static class Constants
{
    /// <summary>Makes development builds show a dummy in place of a rewarded ad.</summary>
    public const string QVPREFS_USE_DUMMY_REWARDED_ADS = "UseDummyRewardedAds";

    /// <summary>The variant of players who are too old for an experiment with new ones; it reads as 0.</summary>
    public const int EXPERIMENT_EXISTING_USER_IN_NUO_EXPERIMENT = 9;

    // The files of versions before the present saves.
    public const string FILE_SAVE = "gde.save";
    public const string FILE_PLAYERS = "players.json";
    public const string FILE_USER_CHESTS = "user_chests.json";
    public const string FILE_USER_DAILY_DEALS = "user_deals.json";
    public const string FILE_USER_MATCH_HISTORY = "user_match_history.json";
    public const string FILE_USER_QUESTS = "user_quests.json";
    public const string FILE_USER_SALES = "user_sales.json";
    public const string FILE_USER_DAILY_EMOTES = "user_emotedeals.json";
    public const string FILE_MINIGOLF = "minigolf.save";
    public const string FILE_QV_ANALYTICS = "qv_analytics.save";
    public const string FILE_EVENTS = "events.save";
    public const string FILE_USER_DATA = "user_data.json";
}
