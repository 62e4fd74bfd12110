/*
 * Builds its content in OnCreated: a card with three steps, each a sprite from HiddenPuzzleManager
 * with a line of text, and a button that closes the window. It keeps no state; HiddenPuzzlePopup
 * opens it and records that the player has seen it.
 */
using Kestrane.Game.Core.Events.LiveEvents.Screens;

namespace Kestrane.Game.Features.Events.HiddenTreasure.Screens;

/// <summary>Explains the hidden treasure in three pictures, on the first visit and from the info button.</summary>
sealed class HiddenPuzzleFTUE : QVWindow
{
    protected override bool AllowOnlyOneInstance => true;

    protected override double WinSeqOpenLength => 0.25;

    protected override double WinSeqCloseLength => 0.2;

    protected override void OnCreated()
    {
        var card = this.StepsCard(
            EventTheme.HiddenTreasure,
            "How to Play",
            (HiddenPuzzleManager.LoadSprite("help_earn"), "Win levels to earn pickaxes!"),
            (HiddenPuzzleManager.LoadSprite("help_dig"), "Break tiles to uncover hidden gems."),
            (HiddenPuzzleManager.LoadSprite("help_open"), "Fill the door with gems to win its prize."));
        card.StepsButton(Skin.Green, "Got it!", CloseWindow);
    }
}
