/*
 * Lists the kinds of reward a tier or chest can hold.
 */
namespace Kestrane.Game.Dormant.Features.Events.SeasonPass;

public enum PremiumPassRewardType
{
    Coins,
    Lightbulb,
    Hand,
    Wand,
    Chest,
}
