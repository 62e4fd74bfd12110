using Kestrane.Game.Core.Events.LiveEvents.Screens;

namespace Kestrane.Game.Features.PiggyBank.Screens;

/// <summary>The pictures and colours of the glass pig.</summary>
static class Pig
{
    const int Fullest = 8;

    /// <summary>The colours of the bank's cards.</summary>
    public static readonly EventTheme Theme =
        EventTheme.Dusk with { Ribbon = EventTheme.Shop.Skin, Ground = 0xFFA85AF0, Ink = 0xFF3A2288 };

    /// <summary>Only an empty bank looks empty, and only a full one full.</summary>
    public static string PictureOf(float fill) =>
        $"PiggyBank/Pig{(fill >= 1 ? Fullest : (int)MathF.Ceiling(fill * (Fullest - 1)))}";
}
