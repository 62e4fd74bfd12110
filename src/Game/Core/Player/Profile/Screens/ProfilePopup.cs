/*
 * Shows the player's portrait and name on one card and four statistics on another. ShowPopup opens
 * it; the portrait and the name plate listen to PlayerProfile and stay current, while the counts
 * are a snapshot drawn over several frames by AddCounts. Editing leads to EditProfilePopup, during
 * which this popup is hidden and not closed.
 */
using System.Collections;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Core.Play.Progress;

namespace Kestrane.Game.Core.Player.Profile.Screens;

/// <summary>Who the player is, and four counts of what they have done.</summary>
public sealed class ProfilePopup : ProfileWindow
{
    public static void ShowPopup() => new ProfilePopup().Open();

    protected override void OnCreated()
    {
        var (player, counts) = this.PairCard(Theme, "Profile", firstHeight: 660, secondHeight: 590);
        player.Sunburst(Middle(up: 150), 640, Palette.Sunlight);
        player.PlayerPortrait(Top(10), 340);
        // The component sits on the plate itself because it looks for the name label below its own
        // node and lays its input field over it.
        NamePlate(player, Top(376), 640).Add<ProfilePopupKqe>();
        player.Button(Skin.Green, "Edit", Bottom(6), OnEditPressed, 380, 130);
        // The summary is fetched here, before the coroutine draws its first tile, so all four
        // tiles come from the same reading.
        this.Run(AddCounts(counts, PlayerStatsTracker.Instance.GetStatsSummary()));
    }

    // One in each frame: painting them all at once would hold up the opening.
    static IEnumerator AddCounts(Node block, PlayerStatsSummary stats)
    {
        (string Caption, string Picture, int Count, Skin Skin)[] counts =
        [
            ("Words found", "Icons/Book", stats.firstTryWins, EventTheme.SeasonPass.Skin),
            ("Daily puzzles", "Icons/Calendar", stats.roomsCompleted, EventTheme.Shop.Skin),
            ("Albums completed", "Icons/Trophy", stats.albumsCompleted, EventTheme.Jigsaw.Skin),
            ("Card sets", "UI/deluxe_pack", stats.setsCompleted, EventTheme.Cards.Skin),
        ];
        foreach (var (index, (caption, picture, count, skin)) in counts.Index())
        {
            yield return null;
            // Parity picks the column and the half picks the row: indexes 0 to 3 land at (-215,
            // 152), (215, 152), (-215, -152) and (215, -152). A fifth entry would cover the third.
            var place = Middle(index % 2 == 0 ? -215 : 215, index < 2 ? 152 : -152);
            var look = FramedPanel.Of(skin) with { RaysAt = new(0.26f, 0.38f), Corner = 38 };
            var tile = block.Framed(look, place, (405, 274)).Node;
            tile.Picture(picture, TopLeft(26, 24), 160);
            tile.Outlined($"{count:N0}", TopRight(16, 50), 88, skin.Lip, 200);
            tile.Plate(Plate.Flat(skin.Lip) with { Corner = 26 }, Bottom(18), (369, 62)).Node
                .Text(caption, Fill(6), 40, Palette.White).MinSize = 28;
            tile.PopIn();
        }
    }

    void OnEditPressed() => StepAsideFor(new EditProfilePopup());
}
