/*
 * Supplies the plates for the days of a month: two are fixed and shared by all themes, two are
 * worked out from the theme at each read. One corner radius keeps the four alike in outline.
 */
using Kestrane.Game.Core.Events.LiveEvents.Screens;

namespace Kestrane.Game.Features.DailyChallenge.Screens.Calendar;

/// <summary>The tiles of a month's days, in its colours.</summary>
sealed record DayTiles(EventTheme Theme)
{
    const float Corner = 0.26f;

    public static Plate Today { get; } = Plates.GoldTile with { Corner = Corner };

    public static Plate Solved { get; } = new(0xFFFFFBE0, Palette.PaleGold) { Corner = Corner, Lip = 0xFFE8B850, LipHeight = 8 };

    public Plate Playable =>
        new(Palette.White, Palette.White) { Corner = Corner, Lip = Theme.Skin.Foot.Mix(Palette.White, 0.45f), LipHeight = 8 };

    public Plate Locked => Plate.Flat(Theme.Ink.Fade(0.09f)) with { Corner = Corner };
}
