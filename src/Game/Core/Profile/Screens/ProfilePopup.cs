/*
 * Shows the player's portrait, name plate and four counts, and leads to EditProfilePopup. The
 * counts are fetched once while the window is built, so later progress does not change the tiles
 * of an open window.
 */
using Kestrane.Game.Core.LiveEvents.Screens;
using Kestrane.Game.Core.Progress;

namespace Kestrane.Game.Core.Profile.Screens;

/// <summary>Who the player is, and four counts of what they have done.</summary>
public sealed class ProfilePopup : ProfileWindow
{
    public static void ShowPopup() => new ProfilePopup().Open();

    protected override void OnCreated()
    {
        var card = this.EventCard(Theme, "Profile", (940, 1010));
        card.Sunburst(TopLeft(-10, 60), 420, 0x90FFE9A0);
        card.PlayerPortrait(TopLeft(60, 130), 280);
        NamePlate(card, TopRight(50, 145), 510).Add<ProfilePopupKqe>();
        card.Button(Skin.Green, "Edit", TopRight(150, 285), () => StepAsideFor(new EditProfilePopup()), 310, 120);

        var stats = PlayerStatsTracker.Instance.GetStatsSummary();
        // The captions do not follow the field names: "Words found" shows firstTryWins, and "Daily
        // puzzles" shows roomsCompleted. The PopIn values rise by 0.05 from tile to tile, in
        // reading order.
        Stat(card, BottomLeft(50, 310), "Icons/Book", "Words found", stats.firstTryWins).PopIn(0.1);
        Stat(card, BottomRight(50, 310), "Icons/Calendar", "Daily puzzles", stats.roomsCompleted).PopIn(0.15);
        Stat(card, BottomLeft(50, 60), "Icons/Trophy", "Albums completed", stats.albumsCompleted).PopIn(0.2);
        Stat(card, BottomRight(50, 60), "UI/premium_pack", "Card sets", stats.setsCompleted).PopIn(0.25);
    }

    /// <summary>
    /// The caption also names the tile's node. The tile is returned so that the caller can animate
    /// it.
    /// </summary>
    static Node Stat(Node card, Place place, string picture, string caption, int count)
    {
        var tile = card.Part(caption, place, (405, 220))
            .Framed(FramedPanel.Of(Skin.Violet) with { RaysAt = new(0.24f, 0.38f), Corner = 38, RimWidth = 5 }, Fill()).Node;
        tile.Picture(picture, TopLeft(34, 20), 126);
        tile.Outlined($"{count}", TopRight(20, 34), 76, Theme.Ink, 220);
        tile.Text(caption, Bottom(14), 40, Palette.White).MinSize = 28;
        return tile;
    }
}
