using Kestrane.Game.Core.Rewards;
using Kestrane.Game.Core.Rewards.Screens;

namespace Kestrane.Game.Features.Events.Cup.Screens;

/// <summary>Tells the player how a cup has ended.</summary>
static class CupResult
{
    /// <summary>Opens the chest of a winning place. Any other place is only mentioned, so that it interrupts nothing.</summary>
    public static void Show(RewardItem[] prize, string buttonText)
    {
        var place = CupModeUserData.Ranking.Place;
        if (prize.Length == 0)
        {
            Toast.ShowMessage($"The cup is over. Your final rank: {place}.");
            return;
        }

        RewardPopup.ShowWithCenterImage(
            "Cup Reward!", null, CupParts.ChestOf(place), RewardHelper.ConvertRewards(prize), buttonText: buttonText);
    }
}
