namespace Kestrane.Game.Features.Events.SeasonPass.Seasons;

/// <summary>The kinds of reward that every game with the pass knows. A reward itself carries its type as text.</summary>
public enum BattlePassRewardType
{
    Coins,
    Gems,
    Hints,
    Undos,
    Lives,
    CardPack,
    AvatarFrame,
    CardBack,
    Chest,
    SpecialItem,
}
