using Kestrane.Game.Core.Player.Rewards.Packs;

namespace Kestrane.Game.Features.Events.Cards.Definitions;

/// <summary>One card of an album.</summary>
public sealed record StampDefinition
{
    public string cardId = "";
    public string displayName = "";
    public string? displayNameKey;
    public string? description;
    public StampRarity rarity = StampRarity.Common;
    public int position;

    /// <summary>The set's id and the card's place on its sheet, such as "wildlife/3".</summary>
    public string? spriteName;
    public bool isGoldCard;
    public bool isTradeable = true;
    public List<string> tags = [];
}
