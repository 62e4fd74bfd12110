/*
 * Lays out a card that presents a season: its name, banner, number, reward totals and time left.
 * OnCreated reads the configuration once, while the banner arrives through a callback and the
 * timer pill asks TimerText for its words. The button runs ViewPass, which opens the pass and
 * closes this window.
 */
using Kestrane.Game.Core.LiveEvents;
using Kestrane.Game.Core.LiveEvents.Screens;
using Kestrane.Game.Core.Rewards.Chests;

namespace Kestrane.Game.Features.Events.SeasonPass.Screens.Shared;

/// <summary>Announces a season, with what there is to earn in it beside the chests.</summary>
sealed class BattlePassNewSeasonPopup : QVWindow
{
    /// <summary>
    /// One minute or less, or no known time at all, gives the "ending soon" text.
    /// </summary>
    static string TimerText =>
        BattlePassManager.GetTimeRemaining() is { TotalMinutes: > 1 } left
            ? $"Season ends in {EventTimerHelper.FormatTimeSpan(left, strict: true)}"
            : "Season ending soon!";

    protected override void OnCreated()
    {
        var config = BattlePassManager.Config;
        var card = this.EventCard(
            PassLook.Theme, config is { displaySeasonName: true, seasonName: { } name } ? name : "", (930, 1020));
        var banner = card.Icon(null, Top(-100), 820);
        BattlePassManager.Callbacks?.LoadBanner(config?.seasonId, banner.SetPicture);
        // An id without an underscore is shown whole, and a missing id shows 1.
        card.Plaque(PassLook.Theme, $"Season {SeasonNumber(config?.seasonId)}", Top(466), 320);
        card.Heading("Earn Up To", Top(550), 60, Skin.Gold.Top);
        card.Text(RewardsText(), Top(630), 46, Palette.White).MinSize = 30;
        card.TimerPill(PassLook.Theme, Top(720), () => TimerText);
        card.Button(Skin.Green, "View Pass", Bottom(50), ViewPass, 520, 150);
    }

    // Ids such as "premium_pass_2" are not for players; their end is.
    static string SeasonNumber(string? id) => id?[(id.LastIndexOf('_') + 1)..] ?? "1";

    static string RewardsText()
    {
        if (BattlePassManager.SeasonDefinition is not { } season)
            return "Exclusive Rewards!";
        // Rewards are added as they stand, without the GetExpandedRewards step that
        // CalculatePremiumTotals takes.
        var totals = new ChestValueSummary();
        foreach (var reward in season.GetAllRewards())
            totals.AddReward(reward);
        return $"{totals.Coins} Coins, {totals.Gems} Gems, {totals.Hints} Hints";
    }

    void ViewPass()
    {
        BattlePassManager.Callbacks?.ShowBattlePassScreen();
        CloseWindow();
    }
}
