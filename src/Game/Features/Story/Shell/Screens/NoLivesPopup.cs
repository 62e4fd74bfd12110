/*
 * Sells a refill of lives for coins or grants one free, while the time to the next life runs down.
 * OnCreated builds the picture of the state and the offers; the two granting handlers change the
 * balances and show the gain, but do not close the window. OnUpdate does that as soon as the
 * manager reports a life, which also covers a life that came by waiting.
 */
using Kestrane.Game.Core.Player.Lives;
using Kestrane.Game.Core.Player.Providers;
using Kestrane.Game.Core.Records.Analytics.Story;
using Kestrane.Game.Features.Story.Shell.Screens.Bar;

namespace Kestrane.Game.Features.Story.Shell.Screens;

/// <summary>
/// Offers a player without lives a refill for coins, or one life for nothing. It closes when there is a life again.
/// </summary>
sealed class NoLivesPopup : StoryPopup
{
    public const int RefillCost = 900;

    Node heart = null!;
    Label timerText = null!;

    static LifeManager Lives => LifeManager.Instance;

    protected override void OnCreated()
    {
        Log.Info("[NoLivesPopup] Showing");
        var (state, offers) = Sheets("No Lives!", 560, 600);
        BuildState(state.Framed(Showcase with { RaysAt = new(0.5f, 0.34f) }, at => at.Fill(top: 10, bottom: 10)).Node);
        offers.Text(
            "A level that you start in the inn takes a life. Levels from the home screen need none.", Top(), 42, width: 780,
            lines: 2);
        offers.PriceButton(Skin.Gold, "REFILL", "UI/coin_icon", RefillCost, Top(120), OnRefillClicked, 760);
        var free = offers.Button(Skin.Green, "Free life", Top(306), OnWatchAdClicked, 760, 150);
        free.Face.Node.Picture("UI/heart_icon", Left(34), 92);
        offers.Button(Skin.Violet, "No Thanks", Bottom(), CloseWindow, 440, 112);
    }

    protected override void OnUpdate()
    {
        if (Lives.HasLives)
            CloseWindow();
        else
            timerText.Text = LifeManager.FormatTimeRemaining(Lives.TimeUntilNextLife);
    }

    void BuildState(Node panel)
    {
        heart = panel.Picture("UI/heart_icon", Middle(up: 100), 310).Node;
        // The count is written once and not updated, as the window closes when there is a life
        // again.
        heart.Outlined($"{Lives.Lives}/{Lives.MaxLives}", Middle(up: 10), 100, Skin.Red.Lip);
        heart.Pulse();
        var clock = panel.Plate(Plates.Panel, Bottom(24), (560, 170)).Node;
        clock.Text("Time to next life:", Top(8), 44, Palette.White);
        timerText = clock.Heading("", Bottom(4), 84, Skin.Gold.Top);
        timerText.EvenDigits = true;
    }

    void OnWatchAdClicked()
    {
        Log.Info("[NoLivesPopup] Watch ad clicked - not implemented");
        Lives.AddLives(1);
        ShowGranted(1);
    }

    void OnRefillClicked()
    {
        // Without enough coins nothing is spent; the shop opens, and this window is not closed
        // here, so the player can try again.
        if (!GameServices.Coins.HasEnoughCoins(RefillCost))
        {
            Log.Info($"[NoLivesPopup] Not enough coins! Have {GameServices.Coins.Coins}, need {RefillCost}. Opening shop.");
            new ShopUI().Open();
            return;
        }
        // Taken before the refill, because afterwards the difference would be gone: with 0 of 5
        // lives it is 5.
        var missing = Lives.MaxLives - Lives.Lives;
        // Spending and refilling share one transaction, so that neither is saved without the
        // other.
        SaveTransaction.Run(() =>
        {
            GameServices.Coins.SpendCoins(RefillCost);
            Lives.RefillLives();
        });
        Log.Info($"[NoLivesPopup] Refilled lives for {RefillCost} coins");
        ShowGranted(missing);
    }

    void ShowGranted(int lives)
    {
        Sound.Play("Chime");
        GameAnalyticsHelper.SendCurrencyGrantHearts(lives);
        // The icons start from the large heart; without a top bar the flight is skipped.
        TopBarUI.Instance?.PlayLifeAddedEffect(heart.ToScreen(heart.Middle), lives);
    }
}
