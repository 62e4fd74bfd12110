using Kestrane.Game.Core.LiveEvents.Screens;
using Kestrane.Game.Core.Rewards;
using Kestrane.Game.Core.Rewards.Screens;

namespace Kestrane.Game.Features.Events.Cards.Screens;

/// <summary>Announces a season's album, once.</summary>
sealed class CollectionEventPopup : CollectionPopup
{
    public static bool IsDue => StampCollectionUserData.AnnouncedSeasonTicks != StampCollectionUserData.SeasonStartedTicks;

    public static void ShowPopup() => new CollectionEventPopup().Open();

    protected override void OnCreated()
    {
        StampCollectionUserData.AnnouncedSeasonTicks = StampCollectionUserData.SeasonStartedTicks;
        var (cover, offer) = this.PairCard(CardLooks.Theme, "New Album!", firstHeight: 620, secondHeight: 620);
        cover.Sunburst(Middle(up: 90), 760, Skin.Gold.Top);
        SeasonPicture.Show(cover, "header/1", Top(-10), (1080, 520)).Node.PopIn(0.15);
        cover.Title(CardLooks.Album.displayName, Top(420), 84, CardLooks.Theme.Ink).AsName();
        cover.MiniSeasonTimer(Bottom(6));

        offer.Text("Win card packs in events and fill the album before the season ends!", Top(), 44, Palette.White, 820, lines: 2);
        BuildPrize(offer.Framed(CardLooks.Theme.DarkPanel, Top(146), (820, 270)).Node);
        offer.Button(Skin.Gold, "Continue", Bottom(), OnContinue, 540, 160).Sheen();
        Sound.Play("Chime");
    }

    static void BuildPrize(Node panel)
    {
        var prize = CardLooks.Config.grandPrize;
        panel.Sunburst(Left(-10), 290, Skin.Gold.Top);
        panel.Icon(prize?.GetRewardDisplay(), Left(20), 230);
        panel.Heading("Grand Prize", TopRight(20, 14), 52, Skin.Gold.Top, 540);
        panel.Part("Rewards", BottomRight(20, 16), (540, 170)).Add(new RewardDisplay { MaxRewardsPerRow = 4, ShowsLabels = false })
            .ShowWithDelay(RewardHelper.ConvertRewards(prize?.GetRewards()), firstDelay: 0.3);
    }

    void OnContinue()
    {
        Log.Info("[CollectionEventPopup] Continue button clicked");
        CloseWindow();
    }
}
