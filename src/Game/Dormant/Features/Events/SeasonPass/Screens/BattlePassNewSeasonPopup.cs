/*
 * Fills a two-part card from the manager's config and season: banner and season number above,
 * total rewards, time left and a button below. OnCreated reads these once, and only the timer text
 * is worked out anew through its lambda. The banner picture is delivered by a callback into an
 * image that is already in place. The button asks for the pass screen and closes this window.
 */
using Kestrane.Game.Core.Events.LiveEvents;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Dormant.Core.Player.Rewards.Chests;
using Kestrane.Game.Dormant.Features.Events.SeasonPass.Seasons;
using Kestrane.Game.Features.Events.SeasonPass;
using Kestrane.Game.Features.Events.SeasonPass.Host;
using Kestrane.Game.Features.Events.SeasonPass.Screens;

namespace Kestrane.Game.Dormant.Features.Events.SeasonPass.Screens;

/// <summary>Announces a season, with what there is to earn in it beside the chests. Only the gallery opens it.</summary>
sealed class BattlePassNewSeasonPopup : QVWindow
{
    /// <summary>
    /// More than one full minute has to remain: 90 seconds still show a countdown, exactly 60 do
    /// not.
    /// </summary>
    static string TimerText =>
        BattlePassManager.GetTimeRemaining() is { TotalMinutes: > 1 } left
            ? $"Season ends in {EventTimerHelper.FormatTimeSpan(left, strict: true)}"
            : "Season ending soon!";

    protected override void OnCreated()
    {
        var config = BattlePassManager.Config;
        // The name is used only if the config both has one and wants it displayed; otherwise the
        // title is empty, and the explanation below is skipped with it.
        var title = config is { displaySeasonName: true, seasonName: { } name } ? name : "";
        var (top, foot) = this.PairCard(PassLook.Theme, title, 460, 500);
        if (title.Length > 0)
            CardTitle!.Explain(KestraneBattlePassCallbacks.PlainName);
        var banner = AddBanner(top.Framed(PassLook.Theme.Panel, Top(), (EventCards.BlockWidth, 416)).Node);
        BattlePassManager.Callbacks?.LoadBanner(config?.seasonId, banner.SetPicture);
        // The number is what follows the last underscore, so "premium_pass_2" gives "2". An id
        // without one is shown whole, because the search gives -1 and the slice then starts at 0;
        // a null id gives "1".
        top.Plaque(PassLook.Theme, $"Season {SeasonNumber(config?.seasonId)}", Bottom(4), 320);
        foot.Text("Earn Up To", Top(), 50, Palette.White);
        var rewards = foot.Title(RewardsText(), Top(66), 104, PassLook.Deep);
        (rewards.Color, rewards.MinSize) = (Skin.Gold.Top, 36);
        foot.TimerPill(PassLook.Theme, Top(226), () => TimerText);
        foot.Button(Skin.Green, "View Pass", Bottom(), ViewPass, 520, 156);
    }

    /// <summary>
    /// The returned image starts without a picture, so the painted land fills the rounded frame
    /// until a banner is set.
    /// </summary>
    static Image AddBanner(Node frame)
    {
        var view = frame.Part("View", Fill(8));
        view.Add(new Mask { Radius = 36 });
        view.Part("Land", Fill()).Add(new Image { Painting = new EventBackdrop(PassLook.Theme, new(412, 160), 410) });
        return view.Icon(null, Middle(), view.Width);
    }

    // Ids such as "premium_pass_2" are not for players; their end is.
    static string SeasonNumber(string? id) => id?[(id.LastIndexOf('_') + 1)..] ?? "1";

    static string RewardsText()
    {
        var totals = new ChestValueSummary();
        // Without a season the loop has nothing to add, and the text falls to the first case
        // below.
        foreach (var reward in BattlePassManager.SeasonDefinition?.GetAllRewards() ?? [])
            totals.AddReward(reward);
        // The first match wins. Coins alone get the short form, while any gems or hints bring the
        // full line, zeros included: 5 gems and nothing else read "0 Coins, 5 Gems, 0 Hints".
        return totals switch
        {
            { Coins: 0, Gems: 0, Hints: 0 } => "Exclusive Rewards!",
            { Gems: 0, Hints: 0 } => $"{totals.Coins:N0} Coins",
            _ => $"{totals.Coins:N0} Coins, {totals.Gems} Gems, {totals.Hints} Hints",
        };
    }

    void ViewPass()
    {
        BattlePassManager.Callbacks?.ShowBattlePassScreen();
        CloseWindow();
    }
}
