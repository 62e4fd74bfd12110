/*
 * Tells apart the kinds of reward, from coins to chests.
 */
namespace Kestrane.Game.Features.Events.SeasonPass.Older;

public enum PremiumPassRewardType
{
    Coins,
    Lightbulb,
    Hand,
    Wand,
    Chest,
}
