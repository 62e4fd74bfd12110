namespace Kestrane.Game.Features.Events.SurvivalRun.Screens;

/// <summary>Tells a player who is not far enough from which level on they may run.</summary>
sealed class SurvivalRunLostPopup : QVWindow
{
    protected override void OnCreated()
    {
        var card = this.RunCard((940, 920));
        card.TreasureBanner(Top(110), 400).Picture("UI/lock_icon", Middle(), 220);
        card.Text(
            $"Reach level {RunParts.Config.unlockLevel} to unlock Survival Run!", Top(550), 52, Palette.White, 800, lines: 2);
        card.Button(Skin.Green, "OK", Bottom(50), CloseWindow, 460, 150);
    }
}
