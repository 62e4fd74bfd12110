/*
 * Holds texts that go out unchanged as event names, counters and types, some of which are also
 * compared in code. A changed value therefore splits the recorded data between two names.
 */
namespace Kestrane.Game.Core.Records.Analytics;

/// <summary>The names and counters that events of all features share.</summary>
public static class StatConsts
{
    public const string COUNTER_RATE = "rate_me";
    public const string COUNTER_VIEW = "view";
    public const string COUNTER_ACHVT = "achievement";
    public const string COUNTER_GAME_START = "game";
    public const string COUNTER_GAME_END = "game_completion";
    public const string COUNTER_SINK = "currency_sink";
    public const string COUNTER_GRANT = "currency_grant";
    public const string COUNTER_TUT_COMPLETE = "tutorial_complete";
    public const string COUNTER_TUT_INCOMPLETE = "tutorial_incomplete";
    public const string COUNTER_VIEW_AD = "view_ad";
    public const string TYPE_SUBMIT = "submit";
    /// <summary>
    /// FirstSessionTaxonomy starts its view clock at the first event of exactly this name; the
    /// lower-case COUNTER_VIEW does not match.
    /// </summary>
    public const string EVENT_VIEW = "View";
    /// <summary>
    /// Once an event of this name is sent, FirstSessionTaxonomy makes no more reports in that run.
    /// </summary>
    public const string EVENT_LVL_COMPLETE = "Level Complete";
    public const string EVENT_SHIP_INFO = "Add Shipping Info";
    public const string EVENT_ADVIEW = "Ad View";
    public const string EVENT_SEARCH = "Search";
    /// <summary>
    /// GameAnalyticsHelper spells this name out itself, so a change here does not reach its events.
    /// </summary>
    public const string EVENT_REG_COMPLETE = "Registration Complete";
    public const string EVENT_RATING = "Rating";
    public const string EVENT_ACHVT = "Achievement";
    public const string EVENT_TUT_COMPLETE = "Tutorial Complete";
    public const string EVENT_ADD_WISHLIST = "Add to Wishlist";
    public const string EVENT_FIRST_SESSION_INFO = "first_session_info";
    public const string GRANT_TYPE_INVALID = "invalid_grant_reason";
    public const string SINK_TYPE_INVALID = "invalid_sink_reason";
    public const string CPE_DAILY_CHALLENGE_STARTED = "daily_challenge_played";
    public const string CPE_DAILY_CHALLENGE_COMPLETED = "daily_challenge_won";
    public const string NOT_ENOUGH_STORAGE = "not_enough_storage";
    public const string DELAYED_STARTUP = "delayed_startup";
    /// <summary>
    /// Sent to the analytics service only, whereas DELAYED_STARTUP goes to all destinations.
    /// </summary>
    public const string STARTUP_QUIT = "startup_quit";
}
