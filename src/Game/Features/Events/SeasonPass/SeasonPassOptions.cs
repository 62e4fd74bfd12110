/*
 * Offers console commands that move the pass forward or back for testing. The tier commands go
 * through Advance, which turns tiers into points; these and the fixed amounts end in
 * AddWordPassPoints, so progress is made by adding points marked as PointSource.Debug. The other
 * commands call BattlePassManager or the saved data directly.
 */
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Features.Events.SeasonPass.Host;

namespace Kestrane.Game.Features.Events.SeasonPass;

/// <summary>The season pass in the console.</summary>
static class SeasonPassOptions
{
    const string Category = KestraneBattlePassCallbacks.SeasonName;
    const string Tag = "[DebugOptions.WordPass]";

    [DebugOption(Category, "Add 10 Points")]
    static void AddWordPass10Points() => AddWordPassPoints(10);

    [DebugOption(Category, "Add 100 Points")]
    static void AddWordPass100Points() => AddWordPassPoints(100);

    [DebugOption(Category, "Advance 1 Tier")]
    static void AdvanceWordPassTier() => Advance(1);

    [DebugOption(Category, "Advance 5 Tiers")]
    static void AdvanceWordPass5Tiers() => Advance(5);

    [DebugOption(Category, "Max Tier")]
    static void MaxWordPassTier()
    {
        if (BattlePassManager.IsInitialized)
            Advance(BattlePassManager.TotalTiers - BattlePassManager.CurrentTier);
    }

    [DebugOption(Category, "Grant Premium")]
    static void GrantPremium() => BattlePassManager.GrantPremiumPass();

    [DebugOption(Category, "Skip a Tier for Gems")]
    static void SkipTier() => BattlePassManager.PurchaseTierSkip();

    [DebugOption(Category, "Back to Tier 0")]
    static void ResetTier()
    {
        // DebugSetTier needs the configuration, so without one the command does nothing.
        if (BattlePassManager.Config is { } config)
            BattlePassUserData.DebugSetTier(0, config);
    }

    [DebugOption(Category, "Finish a Daily Task")]
    static void FinishDailyTask() => BattlePassManager.OnDailyTaskCompleted("console");

    [DebugOption(Category, "Win a Level for Keys")]
    static void WinLevelForKeys() =>
        BattlePassManager.OnLevelCompletedWithKeys(Prefs.UnlockedLevel, isFirstClear: true, starsEarned: 0);

    static void Advance(int tiers)
    {
        if (KestraneBattlePassBridge.IsSeasonCompleted())
            Log.Info($"{Tag} Already at max tier — nothing to advance");
        // Stops at the last tier: from 28 of 30, five more lead to 30.
        var next = Math.Min(BattlePassManager.CurrentTier + tiers, BattlePassManager.TotalTiers);
        var config = BattlePassManager.Config;
        // Adds up the full steps from the current tier to the next one wanted, so points already
        // made within a tier are kept. With steps of 10, 20 and 30, a player with 15 points is in
        // tier 1; one tier more asks for 20, and 35 points lie in tier 2.
        AddWordPassPoints(
            Enumerable.Range(0, next).Skip(BattlePassManager.CurrentTier).Sum(tier => config!.GetPointsForTier(tier)));
    }

    static void AddWordPassPoints(int points)
    {
        if (!BattlePassManager.IsInitialized)
        {
            Log.Warning($"{Tag} BattlePassManager not initialized");
            return;
        }

        // The log sets the amount asked for beside the answer of AddPoints, so a difference
        // between them can be seen.
        var added = BattlePassManager.AddPoints(points, PointSource.Debug);
        Log.Info($"{Tag} AddPoints({points}) → added={added} currentTier={BattlePassManager.CurrentTier}");
    }
}
