/*
 * Holds event names as constants that are read through the interface's name, with no instance
 * needed. The text is what goes out with an event, so changing a value renames the event, while
 * changing an identifier only touches code. Being constants, the values are copied into the
 * assemblies that use them, which must be rebuilt after a change.
 */
namespace Kestrane.Game.Core.Records.Analytics;

/// <summary>The shared events that need a token of the attribution service.</summary>
public interface IAdjustEvents
{
    /// <summary>
    /// The value is just "View", so the name of the constant is narrower than the text that is
    /// sent.
    /// </summary>
    const string EVENT_LEVEL_START_VIEW = "View";
    const string EVENT_LEVEL_COMPLETE = "Level Complete";
    const string EVENT_ADVIEW = "Ad View";
    const string EVENT_AD_CLICK = "Ad Click";
    const string EVENT_PURCHASE = "Purchase";
    const string EVENT_TUT_COMPLETE = "Tutorial Complete";
    const string EVENT_ACHVT = "Achievement";
    const string EVENT_RATING = "Rating";
    const string EVENT_CHECKOUT_START = "Checkout Start";
    const string EVENT_START_TRIAL = "Start Trial";
    const string EVENT_SHIP_INFO = "Add Shipping Info";
    const string EVENT_SEARCH = "Search";
    const string EVENT_CPE_LTV = "ltv";
    const string EVENT_CPE_LTV_25 = "ltv_25";
    const string EVENT_CPE_LTV_50 = "ltv_50";
    const string EVENT_CPE_LTV_100 = "ltv_100";
    const string EVENT_CPE_LTV_150 = "ltv_150";
    const string EVENT_CPE_LTV_200 = "ltv_200";
    const string EVENT_CPE_LTV_300 = "ltv_300";
    const string EVENT_APP_QUIT = "app_quit";
    const string EVENT_DAILY_CHALLENGE_PLAYED = "daily_challenge_played";
    const string EVENT_DAILY_CHALLENGE_WON = "daily_challenge_won";
    const string EVENT_PURCHASE_5 = "5Purchase";
    const string EVENT_PURCHASE_10 = "10Purchase";
    const string EVENT_ADD_TO_CART = "Add to Cart";
    const string EVENT_REG_COMPLETE = "Registration Complete";
    const string EVENT_VIEW_PROMOTION = "View Promotion";
    /// <summary>
    /// SendJoinGroup and SendSummary both send this name, so the counter and type are needed to
    /// tell their events apart.
    /// </summary>
    const string EVENT_JOIN_GROUP = "Join Group";
    const string EVENT_NOT_ENOUGH_STORAGE = "not_enough_storage";
}
