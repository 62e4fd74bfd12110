/*
 * Builds a help card of three captioned pictures in the order of play, with a button that closes
 * it. It does not record that it was seen; VialSortPopup sets FtueSeen before it first asks for
 * this window.
 */
using Kestrane.Game.Core.Events.LiveEvents.Screens;

namespace Kestrane.Game.Features.Events.VialSort.Screens;

/// <summary>Explains vial sort in three pictures.</summary>
sealed class VialSortFTUE : QVWindow
{
    protected override bool AllowOnlyOneInstance => true;

    protected override void OnCreated()
    {
        var card = this.StepsCard(
            VialSortVisuals.Theme,
            "How to Play",
            (Resources.Picture("VialSort/HelpEarn"), "Win levels to earn points. Placing a vial costs one."),
            (Resources.Picture("VialSort/HelpFill"), "Tap the vials to fill the shelf in their hidden order."),
            (Resources.Picture("VialSort/HelpJudge"), "Right vials stay, wrong ones break. Get them all right!"));
        card.StepsButton(Skin.Green, "Got it!", CloseWindow);
    }
}
