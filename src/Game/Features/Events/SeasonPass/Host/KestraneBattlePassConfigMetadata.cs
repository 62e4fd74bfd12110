namespace Kestrane.Game.Features.Events.SeasonPass.Host;

/// <summary>The game's own keys in the text of the pass's configuration.</summary>
public sealed record KestraneBattlePassConfigMetadata
{
    public const string DefaultProductId = "com.word.premium.pass";
    public const float DefaultPrice = 4.99f;
    public const int DefaultUnlockLevel = 30;

    public string? productId;
    public float price = DefaultPrice;
    public int unlockLevel = DefaultUnlockLevel;
    public int seasonDurationDays = SeasonCalendar.DefaultSeasonDurationDays;
}
