/*
 * Lays out a card in two parts when created: a cold cauldron on a sunburst, and a message with a
 * button that closes the window. It reads no event state, so the caller decides when the message
 * applies.
 */
using Kestrane.Game.Core.Events.LiveEvents.Screens;

namespace Kestrane.Game.Features.Events.VialSort.Screens;

/// <summary>Tells a player that vial sort has ended before they were through.</summary>
sealed class VialSortEventEndedPopup : QVWindow
{
    protected override void OnCreated()
    {
        var theme = VialSortVisuals.Theme;
        var (picture, words) = this.PairCard(theme, "Event Ended", firstHeight: 500, secondHeight: 380);
        picture.Sunburst(Middle(), 620, theme.Skin.Top);
        picture.Picture("VialSort/ColdCauldron", Middle(), 480).Node.PopIn(0.1);
        words.Text("The cauldron has gone cold. Better luck with the next brew!", Top(), 52, Palette.White, 800, lines: 3);
        words.Button(Skin.Green, "Continue", Bottom(), CloseWindow, 520, 160);
    }
}
