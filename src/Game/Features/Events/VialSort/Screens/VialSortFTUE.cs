using Kestrane.Game.Core.LiveEvents.Screens;

namespace Kestrane.Game.Features.Events.VialSort.Screens;

/// <summary>Explains vial sort in three pictures.</summary>
sealed class VialSortFTUE : QVWindow
{
    protected override bool AllowOnlyOneInstance => true;

    protected override void OnCreated()
    {
        var theme = VialSortVisuals.Theme;
        var card = this.EventCard(theme, "How to play", (940, 1130));
        Step(0, "Win levels to earn points. Placing a vial costs one.").Picture(VialSortVisuals.Points, Middle(), 170);

        var tray = Step(1, "Tap the vials to fill the shelf in their hidden order.");
        tray.Picture(VialSortVisuals.Bottle(0), Middle(-55), 160);
        tray.Picture(VialSortVisuals.Bottle(3), Middle(55), 160);

        var judged = Step(2, "Right vials stay, wrong ones break. Get them all right!");
        judged.Picture(VialSortVisuals.Bottle(2), Middle(-58), 160);
        judged.Tick(Middle(-24, -52), 52);
        judged.Picture(VialSortVisuals.Shards(1), Middle(62), 160);

        card.Button(Skin.Green, "Got it!", Bottom(50), CloseWindow, 480, 160);

        Node Step(int index, string text)
        {
            var row = card.Framed(theme.LightPanel, Top(120 + 258 * index), (850, 230)).Node;
            row.Text(text, at => at.Fill(290, 16, 28, 16), 42, theme.Ink, lines: 4).Align = Align.Left;
            row.PopIn(0.08 * index);
            return row.Plate(new(0xFF2A1A4C, 0xFF46286A) { Corner = 32 }, Left(18), (250, 194)).Node;
        }
    }
}
