/*
 * Opens a card with three illustrated steps and a button that closes the window; it reads no state
 * of the pass, so it needs no refresh while it is open.
 */
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Features.Events.SeasonPass.Host;

namespace Kestrane.Game.Features.Events.SeasonPass.Screens;

/// <summary>How the pass works, in three steps.</summary>
sealed class PassHelpPanel : QVWindow
{
    /// <summary>
    /// Both pass screens open it from their info button.
    /// </summary>
    protected override bool AllowOnlyOneInstance => true;

    protected override void OnCreated()
    {
        var card = this.StepsCard(
            PassLook.Theme, "How to Play",
            (PassBundle.LoadBundledUiSprite("help_words"), "Win a level to earn a key for every word on the board."),
            (PassBundle.LoadBundledUiSprite("help_tiers"), "Keys open tiers, and each tier holds a reward."),
            (PassBundle.LoadBundledUiSprite("help_premium"), "The premium pass opens the second track."));
        card.StepsButton(Skin.Green, "Got it!", CloseWindow);
    }
}
