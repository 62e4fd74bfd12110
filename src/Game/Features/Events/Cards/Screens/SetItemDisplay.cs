/*
 * Draws one set of the album as a tile that can be made to take taps. Build attaches the component
 * to a new node, OnCreated lays out the fixed parts from the set's skin, and Refresh then fills in
 * what depends on the player's progress. Refresh reads the stored state anew on each call and
 * builds no nodes, so the album can call it again whenever cards change.
 */
using Kestrane.Game.Features.Events.Cards.Definitions;
using SkiaSharp;

namespace Kestrane.Game.Features.Events.Cards.Screens;

/// <summary>A set's tile: cover, name, progress and reward.</summary>
sealed class SetItemDisplay(SetDefinition set) : Component
{
    public static readonly (float Width, float Height) Size = (316, 322);

    Image frame = null!;
    ProgressBar bar = null!;
    Node reward = null!;
    Node completedBadge = null!;
    Node newBadge = null!;

    public static SetItemDisplay Build(Node parent, Place place, SetDefinition set, Action? onClick = null)
    {
        var tile = parent.Part(set.setId, place, Size).Add(new SetItemDisplay(set));
        // The frame is there already, because OnCreated has run by the time Add returns. Without a
        // callback the tile isn't made pressable.
        if (onClick is not null)
            Buttons.Pressable(tile.Node, tile.frame.Node, onClick);
        return tile;
    }

    public void Refresh()
    {
        var (collected, total) = StampCollectionManager.GetSetProgress(set.setId);
        // Takes in RewardClaimed too, as the enum ranks it after Completed.
        var isComplete = StampCollectionManager.GetSetState(set.setId) >= SetState.Completed;
        var look = FramedPanel.Of(CardLooks.SkinOf(set)) with { Corner = 40 };
        frame.Painting = isComplete ? new FramedPanel(look.Top, look.Foot) { Corner = 40 } : look;
        bar.ShowProgress(collected, total);
        bar.Fill.Painting = Plate.Bar(isComplete ? Skin.Gold : Skin.Green);
        (completedBadge.ActiveSelf, reward.ActiveSelf) = (isComplete, !isComplete);
        // A complete set shows its tick instead, even while some of its cards are unseen.
        newBadge.ActiveSelf = !isComplete && set.cards.Exists(UnseenCards.Contains);
    }

    protected override void OnCreated()
    {
        var skin = CardLooks.SkinOf(set);
        var dark = skin.Lip.Mix(SKColors.Black, 0.35f);
        frame = Node.Framed(FramedPanel.Of(skin), Fill());
        SeasonPicture.Show(frame.Node, CardLooks.Album.CoverSpriteOf(set), Top(8), (300, 200));
        var rim = skin.Top.Mix(Palette.White, 0.5f);
        var banner = new Plate(skin.Foot, skin.Lip) { Corner = 14, Rim = rim, RimWidth = 3, Shadow = 3 };
        frame.Node.Plate(banner, Top(194), (326, 56)).Node.Outlined(set.displayName, at => at.Fill(left: 12, right: 12), 39, dark)
            .AsName();
        bar = frame.Node.ProgressBar(Bottom(14), 276, height: 50);
        (bar.Track.Painting, bar.Label.Outline) = (Plate.Flat(dark), new(dark, 0.12f));
        bar.Label.FontSize = 36;
        reward = frame.Node.Plate(Plate.Flat(Palette.White), BottomRight(14, 9), (60, 60)).Node;
        reward.Icon(CardLooks.RewardsOf(set).FirstOrDefault()?.Icon, Middle(), 56);
        completedBadge = frame.Node.Tick(TopRight(-10, -14), 76);
        newBadge = frame.Node.NewBadge(TopLeft(-8, 8));
        // Writes to the fields set above, so it comes last.
        Refresh();
    }
}
