/*
 * Maps a date to one of twelve ready-made themes by its month alone; day and year play no part.
 * The place in the table is the key, so entries cannot be reordered or left out. Several skins are
 * borrowed from the themes of other events, and a change to one of those recolours months here
 * too.
 */
using Kestrane.Game.Core.Events.LiveEvents.Screens;

namespace Kestrane.Game.Features.DailyChallenge.Screens;

/// <summary>Each month has its own colour world: the calendar changes with the seasons.</summary>
static class MonthThemes
{
    /// <summary>
    /// Static fields are set from top to bottom, so these skins must stay above the table that uses
    /// them, or it would be built from unset values.
    /// </summary>
    static readonly Skin blue = EventTheme.SeasonPass.Skin;
    static readonly Skin rose = EventTheme.Shop.Skin;
    static readonly Skin green = EventTheme.Cards.Skin;
    static readonly Skin turquoise = EventTheme.SurvivalRun.Skin;
    /// <summary>
    /// Mixed here rather than borrowed. August and November share it and differ in ink, ground, sky
    /// and land.
    /// </summary>
    static readonly Skin amber = new(0xFFFFAE4E, 0xFFE8702A, 0xFF963C14);
    static readonly Skin red = Skin.Crimson;

    // January first. Behind the skin: ink, ground, the sky from the top, the land from afar.
    static readonly EventTheme[] themes =
    [
        new(blue, 0xFF14246B, 0xFF2F52C0, (0xFF3A68D8, 0xFF9CC8FF, 0xFFFFE8F0), (0xFF8FA8E8, 0xFFDCE8FF, 0xFFB8D0F8)),
        new(rose, 0xFF4A1248, 0xFF9A2C74, (0xFFB04AC0, 0xFFFF8FB8, 0xFFFFE0D8), (0xFFD088D0, 0xFFF8D8F4, 0xFFE0B0E8)),
        new(green, 0xFF0C4436, 0xFF177A58, (0xFF3FA9F5, 0xFFA8E4FF, 0xFFF4FFD8), (0xFF7FB4DC, 0xFFB5E890, 0xFF78C878)),
        new(Skin.Violet, 0xFF2C1670, 0xFF5B3FB0, (0xFF6C8CF0, 0xFFC0E0FF, 0xFFFFF0E0), (0xFF9CA8E8, 0xFFB5E890, 0xFF78C878)),
        new(rose, 0xFF4A1248, 0xFF9A2C74, (0xFFF078B8, 0xFFFFC0D8, 0xFFFFF6D8), (0xFFD898D0, 0xFFC0E890, 0xFF80C878)),
        new(green, 0xFF0C4436, 0xFF177A58, (0xFF2890F0, 0xFF90D8FF, 0xFFFFF8C8), (0xFF6CA8D8, 0xFF98DC70, 0xFF58B860)),
        new(turquoise, 0xFF0A3C78, 0xFF1484D0, (0xFF1890E8, 0xFF78D8FF, 0xFFFFF8D8), (0xFF6FB8D8, 0xFF7FF0E8, 0xFF22C0E0)),
        new(amber, 0xFF54220E, 0xFFA85420, (0xFFFF8050, 0xFFFFC060, 0xFFFFF0B0), (0xFFE8A068, 0xFFF0D060, 0xFFD0A040)),
        new(red, 0xFF5E1226, 0xFFA03038, (0xFF4888E0, 0xFFB0D8F8, 0xFFFFE8B0), (0xFF90A8D8, 0xFFD0D870, 0xFF98B050)),
        new(Skin.Violet, 0xFF24104A, 0xFF54288C, (0xFF38186C, 0xFFA04898, 0xFFFF9850), (0xFF70388C, 0xFF884888, 0xFF582C70)),
        new(amber, 0xFF4A1C14, 0xFF8E4022, (0xFFB05070, 0xFFF09060, 0xFFFFE0A0), (0xFFC07868, 0xFFE09850, 0xFFB06838)),
        new(red, 0xFF101A50, 0xFF283C98, (0xFF141C58, 0xFF3850B0, 0xFFA090E0), (0xFF6070C0, 0xFFC8D4FF, 0xFF90A0E0)),
    ];

    /// <summary>
    /// Months run from 1 to 12 and the table from 0 to 11, so October reads entry 9.
    /// </summary>
    public static EventTheme Of(DateTime month) => themes[month.Month - 1];
}
