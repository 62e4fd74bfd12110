/*
 * Shows a card that trades a rewarded ad for coins, and reacts to three ad manager callbacks:
 * reward given, failed to display and dismissed. The reward callback credits the coins and sets
 * ShouldReward; the dismissal then reads that flag to choose between success and failure. Both
 * endings close the dialog.
 */
using Kestrane.Game.Core.Commerce.Ads;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Features.Shop.Screens;

/// <summary>Offers some coins for an ad that is watched to its end.</summary>
[DialogSlot(DialogType.RewardedVideo)]
sealed class RewardedVideoDialog : Dialog
{
    /// <summary>Whether the ad was watched.</summary>
    public bool ShouldReward { get; private set; }

    static int Coins => QVGameManager.Instance.CoinsToRewardAfterWatchingAd;

    protected override void OnCreated()
    {
        var card = this.EventCard(EventTheme.SeasonPass, "Free Coins", (900, 1020));
        card.Sunburst(Top(-20), 680, Palette.Sunlight);
        card.Picture("Icons/Television", Top(130, -50), 320);
        card.Picture("UI/coins_2", Top(270, 130), 240);
        card.Outlined($"+{Coins} Coins", Top(510), 96, Palette.Night);
        card.Text("Watch a short ad, and they are yours.", Top(640), 46, Palette.White, lines: 2);
        card.Button(Skin.Green, "Watch", Bottom(60), RewardedClick).Guard().Sheen();
        GameAdManager.Instance.OnRewardedVideoRewardGivenCallback.Add(OnRewardedVideoReceivedRewardEvent, this);
        GameAdManager.Instance.OnRewardedAdFailedToDisplayCallback.Add(W2eFailed, this);
        GameAdManager.Instance.OnRewardedVideoDismissedCallback.Add(OnRewardedVideoDismissedEvent, this);
    }

    void RewardedClick()
    {
        GameAdManager.Instance.ShowLoadedRewarded(Coins);
        // When no ad came up, the dialog fails at once instead of waiting for a dismissal.
        // IsShowing keeps the message from appearing twice if the failure callback has already
        // closed the dialog during the call above.
        if (IsShowing && !GameAdManager.Instance.IsFullScreenAdShowing)
            W2eFailed();
    }

    /// <summary>
    /// Pays here and not on dismissal, so W2eSuccess only plays the sound and closes; crediting
    /// there too would pay twice.
    /// </summary>
    void OnRewardedVideoReceivedRewardEvent()
    {
        ShouldReward = true;
        CurrencyController.CreditBalance(Coins, "rewarded_video");
        Preferences.Flush(); // The ad may stay open for long.
    }

    void OnRewardedVideoDismissedEvent()
    {
        if (ShouldReward)
            W2eSuccess();
        else
            W2eFailed();
    }

    void W2eSuccess()
    {
        Log.Info("w2e success");
        Sound.Play("Coins");
        Close();
    }

    void W2eFailed()
    {
        Log.Info("w2e failed");
        Toast.ShowMessage("Rewarded Ad Failed, please try again later.");
        Close();
    }
}
