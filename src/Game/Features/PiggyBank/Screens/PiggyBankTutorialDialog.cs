/*
 * Builds the bank's three-step explanation from the current capacity and price, and remembers on
 * closing that the player has seen it.
 */
using Kestrane.Game.Core.Commerce.Ads.Placement;
using Kestrane.Game.Core.Events.LiveEvents.Screens;

namespace Kestrane.Game.Features.PiggyBank.Screens;

/// <summary>Explains the bank in three steps.</summary>
[DialogSlot(DialogType.PiggyBankTutorial2026)]
sealed class PiggyBankTutorialDialog : Dialog
{
    protected override void OnCreated()
    {
        Node.Add<HideBannerWhenEnable>();
        // The part 0.3 gives picture 3, a partly filled pig, and 1 gives the full one.
        var card = this.StepsCard(
            Pig.Theme,
            "Piggy Bank",
            (Resources.Picture(Pig.PictureOf(0.3f)), "Win levels to drop coins into your bank."),
            (Resources.Picture(Pig.PictureOf(1)), $"It holds up to {PiggyBankManager.GetCapacity():N0} coins."),
            (Resources.Picture("UI/coins_4"), $"Break it at any time for {PiggyBankManager.GetPriceText()} and take them all!"));
        card.StepsButton(Skin.Green, "Got it!", Close);
        // Tied to the closing and not to the button. OpenPiggyBank reads this flag to choose
        // between the tutorial and the bank itself.
        OnClosing.Add(static () => PiggyBankPrefs.IsTutorialShown = true);
    }
}
