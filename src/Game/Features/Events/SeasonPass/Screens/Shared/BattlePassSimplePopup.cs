/*
 * Shows a snapshot of the season, tier, points and premium state, taken once in OnCreated, and
 * closes from OnUpdate at a press.
 */
namespace Kestrane.Game.Features.Events.SeasonPass.Screens.Shared;

/// <summary>The player's record in plain words, for developers; any tap closes it.</summary>
sealed class BattlePassSimplePopup : QVWindow
{
    protected override void OnCreated()
    {
        var config = BattlePassManager.Config;
        var text = Card(config?.seasonName ?? "Battle Pass", (860, 620)).Text("", Top(150), 46, lines: 7);
        text.IsVerbatim = true;
        text.Text = $"""
            Season: {config?.seasonId ?? "unknown"}
            Tier: {BattlePassManager.CurrentTier} / {config?.totalTiers ?? 30}
            Points: {BattlePassManager.TotalPoints}
            Premium: {(BattlePassManager.HasPremiumPass ? "Yes" : "No")}

            Tap anywhere to close
            """;
    }

    protected override void OnUpdate()
    {
        // Presses made while the window is still opening are ignored, so it cannot close before it
        // is fully shown.
        if (FinishedOpen && Pointer.WentDown)
            CloseWindow();
    }
}
