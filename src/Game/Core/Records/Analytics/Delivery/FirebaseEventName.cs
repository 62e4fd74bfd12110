/*
 * Maps event names to names for Firebase. GetFirebaseEventFromAttributionPartnerEvent looks in two
 * fixed tables first and cleans only what neither of them has. Cleaning goes through
 * SanitizeFirebaseEventName, which judges a name without logging; Cleaned then logs the verdict
 * and picks a name to send even for an invalid one. EventFanOut asks for the name just before it
 * sends an event.
 */
using System.Text;

namespace Kestrane.Game.Core.Records.Analytics.Delivery;

/// <summary>Turns the game's event names into names that the analytics service accepts.</summary>
public static class FirebaseEventName
{
    const int MostCharacters = 40;

    static readonly string[] reservedPrefixes = ["firebase_", "google_", "ga_"];

    /// <summary>
    /// Matched exactly, case included, and used without further cleaning. Several events may share
    /// a target: Arena_3_Complete and Multi_Car both arrive as select_promotion and cannot be told
    /// apart by name.
    /// </summary>
    static readonly Dictionary<string, string> standardNames = new()
    {
        ["app_launch"] = "app_open",
        ["Achievement"] = "unlock_achievement",
        ["Add to Cart"] = "add_to_cart",
        ["Add to Wishlist"] = "add_to_wishlist",
        ["Checkout Start"] = "begin_checkout",
        ["Level Complete"] = "level_end",
        ["Purchase"] = "in_app_purchase",
        ["Rating"] = "generate_lead",
        ["Registration Complete"] = "sign_up",
        ["Search"] = "search",
        ["Tutorial Complete"] = "tutorial_complete",
        ["View"] = "view_item",
        ["Ad View"] = "view_item_list",
        ["Push Received"] = "share",
        ["Push Opened"] = "campaign_details",
        ["Consent Granted"] = "join_group",
        ["Arena_3_Complete"] = "select_promotion",
        ["Multi_Car"] = "select_promotion",
        ["Arena_2_Complete"] = "view_promotion",
        ["Fill_Gas_Diamond"] = "view_promotion",
        ["Arena_1_Complete"] = "add_shipping_info",
        ["Buy_Nos"] = "add_shipping_info",
        ["Join Group"] = "join_group",
        ["Level Up"] = "level_up",
        ["Add Shipping Info"] = "add_shipping_info",
        ["View Promotion"] = "view_promotion",
        ["Select Promotion"] = "select_promotion",
        ["first_2_days"] = "post_score",
        ["first_3_days"] = "select_item",
        ["first_4_days"] = "select_content",
        ["is_not_churning_user"] = "remove_from_cart",
    };

    /// <summary>
    /// Like the table above, but each use is logged.
    /// </summary>
    static readonly Dictionary<string, string> loggedNames = new()
    {
        ["Ad Click"] = "earn_virtual_currency",
        ["Spend Virtual Currency"] = "spend_virtual_currency",
        ["View Cart"] = "view_cart",
        ["View Search Results"] = "view_search_results",
        ["refund"] = "refund",
    };

    /// <summary>
    /// Decides what the text beside it means: the cleaned name for the two valid states, the
    /// offending part for the others.
    /// </summary>
    public enum ValidationStatus
    {
        Valid,
        ValidModified,
        InvalidNameTooLong,
        InvalidReservedPrefix,
        InvalidEmpty,
    }

    public static string GetFirebaseEventFromAttributionPartnerEvent(string standardEventType)
    {
        // Until Firebase is ready the name goes back unchanged, neither mapped nor cleaned.
        if (!QVFirebaseController.IsInitialized)
            return standardEventType;
        if (standardNames.TryGetValue(standardEventType, out var name))
            return name;
        if (!loggedNames.TryGetValue(standardEventType, out name))
            return Cleaned(standardEventType);
        // The replacement touches only the log line; the lookup has already been made with the
        // name as given.
        Log.Info($"Converted {standardEventType.Replace("Ad Click", "AdClick")} to Firebase EventName {name}");
        return name;
    }

    /// <returns>The cleaned name; for an invalid one, the part that is at fault.</returns>
    public static (ValidationStatus Status, string? Text) SanitizeFirebaseEventName(string? name)
    {
        if (string.IsNullOrEmpty(name))
            return (ValidationStatus.InvalidEmpty, name);
        // Counts the raw name, before any character is dropped. The text is the surplus: of 43
        // characters, the last three.
        if (name.Length > MostCharacters)
            return (ValidationStatus.InvalidNameTooLong, name[MostCharacters..]);
        if (Array.Find(reservedPrefixes, prefix => name.StartsWith(prefix, StringComparison.Ordinal)) is { } reserved)
            return (ValidationStatus.InvalidReservedPrefix, reserved);

        // Other characters are dropped without counting as a change.
        var usable = string.Concat(name.Where(each => char.IsAsciiLetterOrDigit(each) || each is ' ' or '_'));
        // Everything before the first letter is cut off, and its digits move to the end. "3
        // Day-Streak" loses the hyphen, then its lead "3 ", and becomes "daystreak_3".
        var lead = string.Concat(usable.TakeWhile(each => !char.IsAsciiLetter(each)));
        var text = new StringBuilder(usable[lead.Length..].ToLowerInvariant().Replace(' ', '_'));
        if (lead.Any(char.IsAsciiDigit))
            text.Append('_').AppendJoin("", lead.Where(char.IsAsciiDigit));
        // Compared with the name after the drop, so "day-streak" gives "daystreak" and still
        // counts as Valid, while a capital or a space makes it ValidModified.
        var isModified = lead.Length > 0 || !text.Equals(usable);
        return (isModified ? ValidationStatus.ValidModified : ValidationStatus.Valid, text.ToString());
    }

    /// <summary>
    /// Puts "qv" in front, not behind: "3_wins" becomes "qv3_wins". An empty name has no first
    /// character to match and comes back as it is.
    /// </summary>
    public static string CheckAndAppendQV(string eventName) =>
        eventName is [>= '0' and <= '9', ..] ? $"qv{eventName}" : eventName;

    static string Cleaned(string name)
    {
        var (status, text) = SanitizeFirebaseEventName(name);
        switch (status)
        {
            case ValidationStatus.InvalidNameTooLong:
                Log.Error($"Event name {name} too long, starting with {text}! The limit is {MostCharacters} characters!");
                // A long name stays recognisable by its first 40 characters; the two cases below
                // send a fixed name instead, under which all such events are counted together.
                return name[..MostCharacters];
            case ValidationStatus.InvalidReservedPrefix:
                Log.Error($"Event name {name} is invalid, the prefix {text} is reserved by Firebase!");
                return "invalid_event_prefix_scrubbed";
            case ValidationStatus.InvalidEmpty:
                Log.Error("Event name was empty!");
                return "invalid_event_empty_name";
            case ValidationStatus.ValidModified:
                Log.Warning($"Converted {name} to Firebase-compatible {text}");
                break;
        }
        // Not null here: only the empty case can carry a null, and it has returned above.
        return text!;
    }
}
