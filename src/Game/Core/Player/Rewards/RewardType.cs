namespace Kestrane.Game.Core.Player.Rewards;

/// <summary>What kind of thing a shown reward is.</summary>
public enum RewardType
{
    Coins,
    Hints,
    Undos,
    Lives,
    Stars,
    Stamp,
    CardPack,
    Booster,
    Custom,
}
