/*
 * Adds a daily limit, the value of premium, claim counts and celebrations to BattlePassController.
 * The base OnCreated calls BuildExtras, which makes the daily label, and only then RefreshDisplay,
 * which writes to it. Each refresh runs the base's first, then updates the extra texts and
 * celebrates anything not yet seen. Buying goes straight to the manager instead of through a
 * purchase popup.
 */
using Kestrane.Game.Core.Events.LiveEvents;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Dormant.Features.Events.SeasonPass.Seasons;
using Kestrane.Game.Features.Events.SeasonPass;
using Kestrane.Game.Features.Events.SeasonPass.Host;

namespace Kestrane.Game.Dormant.Features.Events.SeasonPass.Screens;

/// <summary>
/// A pass screen that also shows the daily cap and what premium is worth, and sells it directly. The game uses
/// <c>PremiumPassDialog</c>.
/// </summary>
sealed class BattlePassPopup : BattlePassController
{
    /// <summary>
    /// Created in BuildExtras, because the first refresh happens before the base OnCreated returns.
    /// </summary>
    Label daily = null!;

    protected override string Heading =>
        BattlePassManager.Config is { displaySeasonName: true, seasonName: { } name } ? name : "";

    protected override string TimerText =>
        BattlePassManager.GetTimeRemaining() is { Ticks: > 0 } left ? EventTimerHelper.FormatTimeSpan(left) : "Season Over";

    /// <summary>
    /// The cases are tried in order: no limit gives no text, and a limit that is hit is reported
    /// before premium is considered. With 40 points earned of 100 it reads "Daily Limit: 40/100".
    /// </summary>
    static string DailyText =>
        BattlePassManager.Config is not { dailyKeyLimit: > 0 and var limit } ? ""
        : BattlePassManager.HasHitDailyLimit() ? "Daily Limit Reached"
        : BattlePassManager.HasPremiumPass ? "Daily Limit Removed!"
        : $"Daily Limit: {BattlePassUserData.DailyPointsEarned}/{limit}";

    public override void RefreshDisplay()
    {
        base.RefreshDisplay();
        var count = KestraneBattlePassBridge.GetClaimableRewardCount();
        ClaimAllButton.Label.Text = count == 0 ? "All Claimed" : $"Claim All ({count})";
        (daily.Text, daily.Color) = (DailyText, BattlePassManager.HasHitDailyLimit() ? Skin.Red.Top : Skin.Gold.Top);
        CelebrateWhatIsNew();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // Comes after the base call, which creates Banner. A null or empty name leaves the castle
        // in place.
        if (BattlePassManager.SeasonDefinition?.bannerSpriteName is { Length: > 0 } name)
            BattlePassManager.LoadSprite(name, picture => Banner.SetPicture(picture));
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // Set on every update, so the button follows the end of the season while the window is
        // open, without waiting for a state change.
        PremiumButton.Interactable = BattlePassManager.IsSeasonActive;
    }

    protected override void BuildExtras(Node strip)
    {
        if (!BattlePassManager.IsInitialized)
            Log.Warning("[BattlePassPopup] Manager not initialized");
        // Written once here and not by RefreshDisplay, so it keeps its text for as long as the
        // window is open.
        var worth = strip.Text("", Top(), 42, Palette.White);
        (worth.IsVerbatim, worth.Text) =
            (true, BattlePassManager.SeasonDefinition?.CalculatePremiumTotals().GetSummaryString() ?? "");
        daily = strip.Text("", Bottom(6, -250), 40, Skin.Gold.Top, 520);
        // Has text only while the daily limit is hit, counting down to the reset.
        strip.TimerPill(Theme, Bottom(0, 260), () =>
            BattlePassManager.HasHitDailyLimit()
                ? $"Resets in {EventTimerHelper.FormatTimeSpan(BattlePassManager.GetTimeUntilDailyReset())}"
                : "");
    }

    protected override void OnPurchasePassClicked() => BattlePassManager.PurchasePremiumPass();

    void CelebrateWhatIsNew()
    {
        // Runs on every refresh, so each branch saves what it celebrates before playing it, and
        // later refreshes stay quiet. The unlocked pass goes first; a new tier then has to wait
        // for the next refresh.
        if (BattlePassManager.HasPremiumPass && !BattlePassUserData.SeenPassUnlockAnim)
        {
            BattlePassUserData.SeenPassUnlockAnim = true;
            Node.Confetti();
            Sound.Play("Fanfare");
        }
        else if (BattlePassUserData.SeenTierUnlockAnimTier < BattlePassManager.CurrentTier
            && BattlePassManager.HasClaimableRewards())
        {
            // Stores the tier reached, so going from 2 to 5 in one step is celebrated once, not
            // three times.
            BattlePassUserData.SeenTierUnlockAnimTier = BattlePassManager.CurrentTier;
            Tiers.Node.Glitter();
            Sound.Play("Sparkle");
        }
    }
}
