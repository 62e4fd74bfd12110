using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Screens;

namespace Kestrane.Game.Features.Events.Cup.Screens;

/// <summary>Tells the player how a cup has ended.</summary>
static class CupResult
{
    const double SecondsToRead = 5;

    /// <summary>Opens the chest of a winning place. Any other place is only mentioned, so that it interrupts nothing.</summary>
    public static void Show(RewardItem[] prize)
    {
        if (prize.Length == 0)
            Mention(CupModeUserData.Ranking.Place);
        else
            News.Tell(CupPrize.News);
    }

    public static QVWindow Celebrate(CupPrize prize) =>
        RewardPopup.ShowWithCenterImage(
            "Cup Reward!",
            null,
            CupParts.ChestOf(prize.Place),
            RewardHelper.ConvertRewards([prize.Reward]),
            buttonText: prize.ButtonText);

    // The screen that the player has just come to still moves, and a line of text would go unseen.
    static void Mention(int place) =>
        CupModeController.Instance.Schedule(1.5, () => PopupQueue.Add(PopupTurn.EventResult, () =>
            Toast.ShowMessage($"The cup is over. Your final rank: {place}.", SecondsToRead)));
}
