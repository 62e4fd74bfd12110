/*
 * Builds a card with the rule, the number of levels and the prize pool, and serves two occasions.
 * Before a run its button joins the lobby through the coordinator. In info mode the button and the
 * Android back key both go to OnInfoDismissed, which shows the screen that fits the run by then.
 */
using Kestrane.Game.Core.Events.LiveEvents.Screens;

namespace Kestrane.Game.Features.Events.SurvivalRun.Screens;

/// <summary>The rules and the prize.</summary>
/// <param name="infoMode">Whether a player in a run reads them again, and is not asked to join.</param>
sealed class SurvivalRunFTUEPopup(bool infoMode) : QVWindow
{
    /// <summary>
    /// A window that simply closes makes the coordinator run Hide, which would leave the player
    /// without the path they came from.
    /// </summary>
    public override void OnAndroidBackButtonPressed()
    {
        if (infoMode)
            SurvivalRunCoordinator.Instance.OnInfoDismissed();
        else
            base.OnAndroidBackButtonPressed();
    }

    protected override void OnCreated()
    {
        var (config, coordinator) = (RunParts.Config, SurvivalRunCoordinator.Instance);
        var (top, foot) = this.RunCard(RunParts.BannerHeight + 40, 630);
        Node.Get<PopupControl>()!.CloseButton!.Node.ActiveSelf = infoMode;
        var banner = top.SeaBanner("banner_day");
        banner.RunPicture("boat", BottomLeft(30, 40), 150).Node.Bob(1.5);
        banner.TimerPill(RunParts.Theme, Bottom(-34), RunParts.TimeLeft);

        var rule = $"Beat <b>{config.levelsRequired} Levels</b> to Complete the Challenge";
        foot.Text(rule, Top(), 54, Palette.White, 800, lines: 2).MinSize = 40;
        // Shows the goal and not the player's progress: 7 required levels read "7/7".
        foot.Tab("Icons/Flag", "Levels", $"{config.levelsRequired}/{config.levelsRequired}", Top(170, right: -215));
        foot.Tab("UI/coins_4", "Grand Prize", $"{config.rewardPoolCoins:N0}", Top(170, right: 215));
        foot.Text("Everyone who reaches the treasure gets a share.", Top(326), 40, 0xFFC8F0FF, 820, lines: 2);
        foot.Button(
            Skin.Green, infoMode ? "Got It" : "Join", Bottom(),
            infoMode ? coordinator.OnInfoDismissed : coordinator.OnFTUEJoinClicked, height: 170).Sheen();
    }
}
