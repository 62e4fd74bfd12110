using System.Collections;
using Kestrane.Game.Dialogs;
using Kestrane.Game.RushMode;
using Kestrane.Game.Startup;
using Kestrane.Game.WordGame;

namespace Kestrane.Game.Economy;

/// <summary>Offers the coins that came with a message, again and again until the player takes them. Newcomers play in peace.</summary>
sealed class MessageGifts : Component
{
    const double SecondsToNextOffer = 10;
    const int FirstLevel = 6;

    protected override void OnStart() => this.Run(Offer());

    // What comes when a level is solved would take its place.
    static bool IsWelcome =>
        !MainController.Instance.IsGameComplete && !BackKey.IsScreenCovered && !QVRushModeController.HasRushModeStarted;

    static IEnumerator Offer()
    {
        if (GameState.CurrentLevel < FirstLevel)
            yield return Wait.Seconds(SecondsToNextOffer);
        while (true)
        {
            if (QVGameManager.Instance.PushNotifGrant > 0 && IsWelcome)
                DialogController.Instance.ShowDialog(DialogType.ClaimMessage);
            yield return Wait.Seconds(SecondsToNextOffer);
        }
    }
}
