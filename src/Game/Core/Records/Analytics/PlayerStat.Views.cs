/*
 * Flattens the record into name and value pairs, in a different shape for each reader. Fields
 * keeps raw values and nulls, getFBParams widens numbers, GetPartnerParameters turns numbers into
 * text, and getDictionary drops what is null. The lists are written out by hand, so a new field
 * appears in a view only when it is added there. Extra parameters reach only Fields and
 * GetPartnerParameters.
 */
namespace Kestrane.Game.Core.Records.Analytics;

/// <content>
/// The record as each destination wants it. Keys and their order are fixed by the reports that are built on them.
/// </content>
public partial class PlayerStat
{
    /// <summary>
    /// Read from the preferences at each use, so a view shows the highest level at the time it is
    /// built, not when the record was made.
    /// </summary>
    static int HighestLevel => QVPrefs.GetInt("HS");

    /// <summary>All fields in the order of their declaration, then the extra parameters.</summary>
    public (string Name, object? Value)[] Fields =>
    [
        ("counter", counter), ("type", type), ("type_2", type_2), ("game_mode", game_mode), ("game_mode_2", game_mode_2),
        ("end_state", end_state), ("boss_info", boss_info), ("currentLevel", currentLevel), ("price", price), ("moves", moves),
        ("score", score), ("currentBalance", currentBalance), ("grantBalance", grantBalance), ("ad_type", ad_type),
        ("ad_error", ad_error), ("ad_unit_id", ad_unit_id), ("ad_action", ad_action), ("ad_ready", ad_ready),
        ("language", language), ("app_version", app_version), ("levels_version", levels_version), ("kingdom", kingdom),
        ("rconfig3", rconfig3), ("currency", currency), .. additionalParameters.Select(extra => (extra.Key, extra.Value)),
    ];

    /// <summary>The halves of an id, which is too long for one parameter.</summary>
    public static (string First, string Second) GetSplitID(string? idToSplit) =>
        idToSplit is null ? ("", "") : (idToSplit[..(idToSplit.Length / 2)], idToSplit[(idToSplit.Length / 2)..]);

    /// <summary>The 25 parameters of the analytics service, which takes no more.</summary>
    public virtual (string Name, object Value)[] getFBParams(string? idToSplit, string keyOne, string keyTwo)
    {
        // The second half gets the odd character: "abcde" becomes "ab" and "cde". A null id gives
        // two empty texts, so both keys are still present.
        var (first, second) = GetSplitID(idToSplit);
        // The list is already at 25 entries, counting the two halves of the id, so a new one must
        // take the place of another. levels_version, currency and the extra parameters are not
        // among them. Whole numbers go out as long and the price as double. The key "currentlevel"
        // is in lower case here and in GetPartnerParameters, but "currentLevel" in Fields and
        // getDictionary.
        return WithoutNulls(
        [
            (keyOne, first), (keyTwo, second), ("type", type), ("type_2", type_2), ("score", (long)score),
            ("boss_info", boss_info), ("end_state", end_state), ("ad_type", ad_type), ("ad_error", ad_error),
            ("ad_action", ad_action), ("ad_ready", ad_ready), ("language", language), ("app_version", app_version),
            ("currentlevel", (long)currentLevel), ("highestLevel", (long)HighestLevel), ("grantBalance", (long)grantBalance),
            ("price", (double)price), ("counter", counter), ("kingdom", kingdom), ("ad_unit_id", ad_unit_id),
            ("currentBalance", (long)currentBalance), ("game_mode", game_mode), ("game_mode_2", game_mode_2),
            ("moves", (long)moves), ("rconfig3", rconfig3),
        ]);
    }

    /// <summary>The partner parameters of the attribution service, all as text.</summary>
    public (string Name, object Value)[] GetPartnerParameters() => WithoutNulls(
    [
        ("counter", counter), ("type", type), ("type_2", type_2), ("game_mode", game_mode), ("game_mode_2", game_mode_2),
        ("end_state", end_state), ("boss_info", boss_info), ("currentlevel", $"{currentLevel}"), ("price", $"{price}"),
        ("moves", $"{moves}"), ("score", $"{score}"), ("currentBalance", $"{currentBalance}"),
        ("grantBalance", $"{grantBalance}"), ("ad_type", ad_type), ("ad_error", ad_error), ("ad_unit_id", ad_unit_id),
        ("ad_action", ad_action), ("ad_ready", ad_ready), ("language", language), ("app_version", app_version),
        ("levels_version", levels_version), ("kingdom", kingdom), ("rconfig3", rconfig3), ("highestLevel", $"{HighestLevel}"),
        ("currency", currency), .. additionalParameters.Select(extra => (extra.Key, extra.Value)),
    ]);

    /// <summary>The values of the engine's analytics; a text that is null is left out.</summary>
    public virtual Dictionary<string, object> getDictionary()
    {
        (string Name, object? Value)[] values =
        [
            ("currentLevel", currentLevel), ("grantBalance", grantBalance), ("price", price), ("score", score), ("type", type),
            ("type_2", type_2), ("boss_info", boss_info), ("end_state", end_state), ("counter", counter),
            ("game_mode", game_mode), ("game_mode_2", game_mode_2), ("ad_type", ad_type), ("ad_error", ad_error),
            ("ad_unit_id", ad_unit_id), ("ad_action", ad_action), ("ad_ready", ad_ready), ("language", language),
            ("app_version", app_version), ("levels_version", levels_version),
        ];
        // Numbers are boxed and so never null, which means a 0 stays in while a missing text
        // leaves no key. The names must stay distinct, as ToDictionary throws on a repeated key.
        // Among those absent from this view are moves, currentBalance and kingdom.
        return values.Where(each => each.Value is not null).ToDictionary(each => each.Name, each => each.Value!);
    }

    /// <summary>
    /// Null becomes empty text and no entry is removed, despite the name, so length and order stay
    /// the same from one event to the next. getDictionary does the opposite and leaves the entry
    /// out.
    /// </summary>
    static (string Name, object Value)[] WithoutNulls((string Name, object? Value)[] values) =>
        Array.ConvertAll(values, static each => (each.Name, each.Value ?? ""));
}
