/*
 * Draws one set as a pressable row, reading its progress once, on creation. It listens for no
 * changes: the list that owns it replaces its rows to bring them up to date.
 */
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Features.Events.Cards;
using Kestrane.Game.Features.Events.Cards.Definitions;
using Kestrane.Game.Features.Events.Cards.Screens;

namespace Kestrane.Game.Dormant.Features.Events.Cards.Screens;

/// <summary>A set's row in the list: cover, name, progress and reward.</summary>
sealed class CollectionCategoryItem(SetDefinition set, Action onClick) : Component
{
    protected override void OnCreated()
    {
        var theme = CardLooks.Theme;
        var look = Node.Framed(theme.LightPanel, Fill()).Node;
        SeasonPicture.Show(look, CardLooks.Album.CoverSpriteOf(set), Left(20), (240, 160));
        look.Heading(set.displayName, TopLeft(284, 26), 50, theme.Ink, 400).AsName().Align = Align.Left;
        var (collected, total) = StampCollectionManager.GetSetProgress(set.setId);
        look.EventBar(theme, BottomLeft(284, 30), 390, 60).ShowProgress(collected, total);
        // Shows the first reward only, even if the set has several.
        look.RewardSummary(CardLooks.RewardsOf(set).FirstOrDefault(), Right(24), theme.Ink);
        // Without the check on total, an empty set would count as complete, since 0 >= 0.
        if (total > 0 && collected >= total)
            look.Tick(TopLeft(4, 4));
        Buttons.Pressable(Node, look, onClick);
    }
}
