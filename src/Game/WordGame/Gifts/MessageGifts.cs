/*
 * Polls PushNotifGrant from a coroutine that OnStart launches. While a grant is waiting and
 * GameModes.HoldsPopups is false, it queues Show, which opens the claim dialog.
 */
using System.Collections;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.WordGame.Gifts;

/// <summary>Offers the coins that came with a message until the player claims them. New players are not interrupted.</summary>
sealed class MessageGifts : Component
{
    const double SecondsToNextOffer = 10;
    const int FirstLevel = 6;

    protected override void OnStart() => this.Run(Offer());

    static void Show()
    {
        // Checked again, since the grant may have been claimed and set to 0 between queueing and
        // this popup's turn.
        if (QVGameManager.Instance.PushNotifGrant > 0)
            DialogController.Instance.ShowDialog(DialogType.ClaimMessage);
    }

    static IEnumerator Offer()
    {
        if (Prefs.UnlockedLevel < FirstLevel)
            yield return Wait.Seconds(SecondsToNextOffer);
        while (true)
        {
            if (QVGameManager.Instance.PushNotifGrant > 0 && !GameModes.HoldsPopups)
                PopupQueue.Add(PopupTurn.Gift, Show);
            yield return Wait.Seconds(SecondsToNextOffer);
        }
    }
}
