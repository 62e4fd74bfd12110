using Kestrane.Game.Core.Commerce.Ads;
using Kestrane.Game.Core.Player.Boosters;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.WordGame.Board;

namespace Kestrane.Game.WordGame.Help;

/// <summary>Offers a hint for watching an ad, at the corner of the hint's button, once the stock is used up.</summary>
sealed class AdHintButton(WordRegion board) : Component
{
    const double SecondsBetweenChecks = 0.5;

    Node button = null!;
    double nextCheck;

    static bool IsOffered =>
        GameAdManager.Instance.IsRewardedLoaded
        && ExperimentHelper.IsUpdate2026Enabled()
        && BoosterPrefs.GetBoosterInventory(BoosterType.Spatula) == 0
        && BoosterManager.CanWatchAdForFreeSpatula();

    protected override void OnCreated()
    {
        button = Node.RoundButton("Icons/Television", TopLeft(-44, -44), Watch, 96, Plate.Chip(Skin.Green, rim: 5)).Guard().Node;
        button.Name = "Hint for an ad";
        button.Hide();
    }

    protected override void OnUpdate()
    {
        if (Time.UnscaledNow < nextCheck)
            return;
        nextCheck = Time.UnscaledNow + SecondsBetweenChecks;
        button.ActiveSelf = IsOffered;
    }

    // The letter is revealed behind the ad, so its row is pointed out afterwards.
    void Watch()
    {
        if (!IsOffered || !MainController.Instance.IsPlaying || board.GetIncompleteWords() is not [var line, ..])
            return;
        GameAdManager.Instance.WatchRewarded(this, board.OnRewardedAdForSpatula, isWatched =>
        {
            if (isWatched)
                line.ShowExists();
        });
    }
}
