/*
 * Puts a card with three steps into the window it is given as soon as it is created, and marks the
 * tutorial as seen when that window closes.
 */
using Kestrane.Game.Core.Events.LiveEvents.Screens;

namespace Kestrane.Game.Features.Events.Cards.Screens;

/// <summary>Explains the collection in three steps, as the card of a window.</summary>
sealed class StampFTUEController(QVWindow window) : Component
{
    /// <summary>
    /// A text's position picks its picture: the first goes with Cards/Step_0.
    /// </summary>
    static readonly string[] steps =
    [
        "Win card packs in events and tear them open.",
        "Complete sets for rewards, and the album for the grand prize.",
        "Duplicate cards turn into sparks. Trade them for chests!",
    ];

    protected override void OnCreated()
    {
        var card = window.StepsCard(
            CardLooks.Theme, "How to Play", [.. steps.Select((text, index) => (Resources.Picture($"Cards/Step_{index}"), text))]);
        card.StepsButton(Skin.Gold, "Got it!", window.CloseWindow);
        window.OnClosing.Add(() => StampCollectionUserData.HasSeenPackTutorial = true);
    }
}
