using System.Collections;
using Kestrane.Game.Dialogs;
using Kestrane.Game.Startup;
using Kestrane.Game.WordGame;

namespace Kestrane.Game.Economy;

/// <summary>Offers the coins that came with a message, again and again until the player takes them. Newcomers play in peace.</summary>
sealed class MessageGifts : Component
{
    const double SecondsToNextOffer = 10;
    const int FirstLevel = 6;

    protected override void OnStart() => this.Run(Offer());

    static IEnumerator Offer()
    {
        if (GameState.CurrentLevel < FirstLevel)
            yield return Wait.Seconds(SecondsToNextOffer);
        while (true)
        {
            if (QVGameManager.Instance.PushNotifGrant > 0 && MainController.Instance.IsPlaying)
                DialogController.Instance.ShowDialog(DialogType.ClaimMessage);
            yield return Wait.Seconds(SecondsToNextOffer);
        }
    }
}
