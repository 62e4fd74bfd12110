namespace Kestrane.Game.Foundation.Formats;

public static partial class ExtensionMethods
{
    /// <summary>Formats the remaining time in two units: "51h 05m".</summary>
    /// <param name="time">The time that is left.</param>
    /// <param name="languageCode">The language of the unit letters; the player's when null.</param>
    /// <param name="showDaysAsHours">Shows more than 24 hours instead of days.</param>
    /// <param name="minDays">Days are shown only when there are more than this many.</param>
    /// <param name="allowNegatives">Shows negative times instead of clamping them to 0.</param>
    public static string ToCustomString(
        this TimeSpan time,
        string? languageCode = null,
        bool showDaysAsHours = true,
        int minDays = 0,
        bool allowNegatives = false)
    {
        var (day, hour, minute, second) = (languageCode ?? Fonts.Language.ToUpperInvariant()) switch
        {
            "DE" => ('T', 'h', 'm', 's'),
            "FR" => ('j', 'h', 'm', 's'),
            _ => ('d', 'h', 'm', 's'),
        };
        if (time.Days > minDays)
        {
            return showDaysAsHours
                ? Units(time.Days * 24 + Shown(time.Hours), hour, Shown(time.Minutes), minute)
                : Units(time.Days, day, Shown(time.Hours), hour);
        }
        return time.Hours >= 1 || time.Minutes >= 1
            ? Units(Shown(time.Hours), hour, Shown(time.Minutes), minute)
            : Units(Shown(time.Minutes), minute, Shown(time.Seconds), second);

        int Shown(int value) => value.CustomStringValue(allowNegatives);

        static string Units(int first, char firstUnit, int second, char secondUnit) =>
            $"{first}{firstUnit} {second:D2}{secondUnit}";
    }

    /// <summary>The number as countdowns show it.</summary>
    public static int CustomStringValue(this int value, bool allowNegatives) => allowNegatives ? value : Math.Max(0, value);
}
