using Kestrane.Game.Core.LiveEvents.Screens;
using Kestrane.Game.Features.Events.Adventure;

namespace Kestrane.Game.Features.Events.Cards.Screens;

/// <summary>Explains the collection in three steps.</summary>
sealed class StampFTUEController : QVWindow
{
    static readonly (string Picture, string Text)[] steps =
    [
        ("UI/deluxe_pack", "Win card packs in events and tear them open."),
        ("Cards/Entry", "Complete sets for rewards, and the album for the grand prize."),
        (CardLooks.CardStar, "Duplicate cards turn into stars. Trade them for chests!"),
    ];

    protected override bool AllowOnlyOneInstance => true;

    protected override void OnCreated()
    {
        var card = this.EventCard(CardLooks.Theme, "Cards", (960, 1160));
        foreach (var (index, (picture, text)) in steps.Index())
        {
            var row = card.Part("Step", Middle(up: 325 - index * 265), (860, 236));
            row.Framed(CardLooks.Theme.LightPanel, Fill());
            row.Sunburst(Left(-10), 270, Skin.Gold.Top);
            row.Picture(picture, Left(34), 184);
            row.Text(text, at => at.Fill(250, 16, 30, 16), 46, CardLooks.Theme.Ink, lines: 3).Align = Align.Left;
            row.PopIn(0.1 + index * 0.1);
        }
        card.Button(Skin.Gold, "Got it!", Bottom(54), CloseWindow, 540, 160);
        OnClosing.Add(() => AdventureUserData.HasSeenPackTutorial = true);
    }
}
