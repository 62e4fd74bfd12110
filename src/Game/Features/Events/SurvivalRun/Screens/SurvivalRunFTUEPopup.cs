using Kestrane.Game.Core.LiveEvents.Screens;

namespace Kestrane.Game.Features.Events.SurvivalRun.Screens;

/// <summary>The rules and the prize.</summary>
/// <param name="infoMode">Whether a player in a run reads them again, and is not asked to join.</param>
sealed class SurvivalRunFTUEPopup(bool infoMode) : QVWindow
{
    protected override void OnCreated()
    {
        var (config, coordinator) = (RunParts.Config, SurvivalRunCoordinator.Instance);
        var card = this.RunCard((940, 1180));
        card.Child("Close")!.ActiveSelf = infoMode;
        card.TreasureBanner(Top(110), 440).TimerPill(RunParts.Theme, Bottom(-34), RunParts.TimeLeft);
        card.Text(
            $"Beat <b>{config.levelsRequired} Levels</b> to Complete the Challenge", Top(606), 52, Palette.White, 800, lines: 2);
        card.Tab("Icons/Flag", "Levels", $"{config.levelsRequired}/{config.levelsRequired}", Top(770, right: -215));
        card.Tab("UI/coins_4", "Grand Prize", $"{config.rewardPoolCoins:N0}", Top(770, right: 215));
        card.Button(
            Skin.Green, infoMode ? "Got It" : "Join", Bottom(56), infoMode ? coordinator.Show : coordinator.OnFTUEJoinClicked);
    }
}
