/*
 * Five kinds of reward, with Coins as the zero default.
 */
namespace Kestrane.Game.Features.Events.SeasonPass.Dormant;

public enum PremiumPassRewardType
{
    Coins,
    Lightbulb,
    Hand,
    Wand,
    Chest,
}
