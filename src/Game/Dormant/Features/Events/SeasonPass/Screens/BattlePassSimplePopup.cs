/*
 * Shows season, tier, points and premium state as one block of text that is filled once on
 * creation, so later changes of the record do not appear until the window is made again.
 */
using Kestrane.Game.Features.Events.SeasonPass;
using Kestrane.Game.Features.Events.SeasonPass.Screens;

namespace Kestrane.Game.Dormant.Features.Events.SeasonPass.Screens;

/// <summary>The player's record in plain words, for developers; any tap closes it.</summary>
sealed class BattlePassSimplePopup : QVWindow
{
    protected override void OnCreated()
    {
        var config = BattlePassManager.Config;
        var card = Card(config?.seasonName ?? "Battle Pass", (860, 960), look: PassLook.Theme.Card);
        card.Emblem("Icons/Crown", Top(140), 260);
        var text = card.Text("", Top(440), 52, Palette.White, lines: 7);
        text.IsVerbatim = true;
        // Without a config the text still works: the season reads "unknown" and the tier count
        // falls back to 30.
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
        // Taps count only once the opening has finished, so an early tap cannot close the window
        // before it can be read.
        if (FinishedOpen && Pointer.WentDown)
            CloseWindow();
    }
}
