using Kestrane.Game.Core.LiveEvents.Screens;

namespace Kestrane.Game.Features.Events.VialSort.Screens;

/// <summary>Tells a player that vial sort has ended before they were through.</summary>
sealed class VialSortEventEndedPopup : QVWindow
{
    protected override void OnCreated()
    {
        var card = this.EventCard(VialSortVisuals.Theme, "Event Ended", (900, 960));
        card.Sunburst(Middle(up: 170), 620, VialSortVisuals.Theme.Skin.Top);
        card.Picture(VialSortVisuals.Cauldron, Middle(up: 170), 400).Node.PopIn(0.1);
        card.Text("The cauldron has gone cold. Better luck with the next brew!", Bottom(240), 46, Palette.White, 760, lines: 3);
        card.Button(Skin.Green, "Continue", Bottom(50), CloseWindow, 480, 160);
    }
}
