using Kestrane.Game.Core.LiveEvents.Screens;

namespace Kestrane.Game.Features.Events.Cards.Screens;

/// <summary>Announces a season's album, once.</summary>
sealed class CollectionEventPopup : QVWindow
{
    public static bool IsDue => StampCollectionUserData.AnnouncedSeasonTicks != StampCollectionUserData.SeasonStartedTicks;

    protected override bool AllowOnlyOneInstance => true;

    protected override double WinSeqOpenLength => 0.3;

    protected override double WinSeqCloseLength => 0.21;

    public static void ShowPopup() => new CollectionEventPopup().Open();

    protected override void OnCreated()
    {
        StampCollectionUserData.AnnouncedSeasonTicks = StampCollectionUserData.SeasonStartedTicks;
        var card = this.EventCard(CardLooks.Theme, "New Album!", (960, 1130));
        card.Sunburst(Top(0), 640, Skin.Gold.Top).Node.SendToBack();
        SeasonPicture.Show(card, "header/1", Top(110), (1080, 520)).Node.PopIn(0.15);
        card.Title(CardLooks.Album.displayName, Top(540), 80, CardLooks.Theme.Ink).AsName();
        card.Text("Win card packs in events and fill the album before the season ends!",
            Top(650), 44, Palette.White, 840, lines: 2);
        card.MiniSeasonTimer(Top(800));
        card.Button(Skin.Gold, "Continue", Bottom(54), CloseWindow, 540, 160);
    }
}
