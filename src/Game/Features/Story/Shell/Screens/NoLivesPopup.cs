using Kestrane.Game.Core.Analytics.Story;
using Kestrane.Game.Core.Lives;
using Kestrane.Game.Core.Providers;

namespace Kestrane.Game.Features.Story.Shell.Screens;

/// <summary>
/// Offers a player without lives a refill for coins, or one life for nothing. It closes when there is a life again.
/// </summary>
sealed class NoLivesPopup : StoryPopup
{
    public const int RefillCost = 900;

    Label timerText = null!;

    static LifeManager Lives => LifeManager.Instance;

    protected override void OnCreated()
    {
        var card = Sheet("No Lives!", (860, 1160));
        card.Sunburst(Top(30), 520, Skin.Gold.Top);
        var heart = card.Picture("UI/heart_icon", Top(130), 320).Node;
        heart.Outlined($"{Lives.Lives}/{Lives.MaxLives}", Middle(up: 10), 100, Skin.Red.Lip);
        heart.PunchScale(0.15f, 0.8, vibrato: 4);
        var clock = card.Plate(Inset, Top(470), (680, 190)).Node;
        clock.Text("Time to next life:", Top(18), 46);
        timerText = clock.Heading("", Bottom(14), 84, Skin.Green.Lip);
        timerText.EvenDigits = true;
        card.PriceButton(Skin.Gold, "REFILL", "UI/coin_icon", RefillCost, Bottom(300), OnRefillClicked);
        card.Button(Skin.Green, "Free life", Bottom(150), OnFreeLifeClicked, 680, 124)
            .Face.Node.Picture("UI/heart_icon", Left(28), 76);
        card.Button(Skin.Violet, "No Thanks", Bottom(36), CloseWindow, 400, 96);
    }

    protected override void OnUpdate()
    {
        if (Lives.HasLives)
            CloseWindow();
        else
            timerText.Text = LifeManager.FormatTimeRemaining(Lives.TimeUntilNextLife);
    }

    static void OnFreeLifeClicked()
    {
        Lives.AddLives(1);
        GameAnalyticsHelper.SendCurrencyGrantHearts(1);
    }

    static void OnRefillClicked()
    {
        if (!GameServices.Coins.HasEnoughCoins(RefillCost))
        {
            new ShopUI().Open();
            return;
        }
        var missing = Lives.MaxLives - Lives.Lives;
        SaveTransaction.Run(() =>
        {
            GameServices.Coins.SpendCoins(RefillCost);
            Lives.RefillLives();
        });
        Sound.Play("Chime");
        GameAnalyticsHelper.SendCurrencyGrantHearts(missing);
    }
}
