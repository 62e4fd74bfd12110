/*
 * Loads the configuration, the tiers and the running cycle, and brings the player's record into
 * step with them. Initialize and TrySeasonRefresh both go through LoadSeason and LoadTiers to
 * HandleSeasonTransition, which keeps the record, starts a season at once, or has EndSeason pay
 * out the old one first. The host answers through callbacks, so a step may end after the method
 * that began it has returned. What was loaded lies in the shared state, and the callbacks must be
 * stored there before anything is loaded.
 */
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Chests;
using Kestrane.Game.Features.Events.SeasonPass.Seasons;

namespace Kestrane.Game.Features.Events.SeasonPass;

/// <content>The start, and the turn from one season to the next.</content>
public static partial class BattlePassManager
{
    /// <summary>Raised when the record has been cleared for a season.</summary>
    public static readonly Signal OnSeasonStarted = new();

    /// <summary>
    /// Whether the player's record belongs to the season that is running; not so while the last one waits to be paid.
    /// </summary>
    public static bool IsRecordCurrent =>
        Config is not null
            && BattlePassUserData.CurrentSeasonId == Config.seasonId && BattlePassUserData.CurrentCycleYear == CycleYear;

    /// <summary>
    /// 0 while no cycle is running.
    /// </summary>
    static int CycleYear => state.Value.Cycle?.Year ?? 0;

    /// <summary>Ends with <see cref="OnInitialized"/>; after a failure it may be called again.</summary>
    public static void Initialize(IBattlePassCallbacks callbacks)
    {
        ArgumentNullException.ThrowIfNull(callbacks);
        Log.Info("[BattlePassManager] Initialize called");
        // A second call is dropped whole: its callbacks are not stored, and it raises no signal of
        // its own.
        if (IsInitialized || state.Value.IsInitializing)
        {
            Log.Warning("[BattlePass] Already initialized or initializing");
            return;
        }

        (state.Value.Callbacks, state.Value.IsInitializing) = (callbacks, true);
        Log.Info("[BattlePassManager] Loading config...");
        LoadSeason(force: false, isLoaded =>
        {
            (state.Value.IsInitializing, state.Value.IsInitialized) = (false, isLoaded);
            if (isLoaded)
                Log.Info($"[BattlePass] Initialized - Season: {Rules.seasonId}, Tiers: {Rules.totalTiers}");
            // Raised after the flags are set, so a listener already sees IsInitialized, and after
            // a failure may call Initialize again.
            OnInitialized.Raise(isLoaded);
            RefreshIndicator();
        });
    }

    /// <summary>Moves on to the season that the schedule names now, if that is another than the running one.</summary>
    public static void TrySeasonRefresh(bool force = false)
    {
        if (!IsInitialized || Host.GetCurrentSeasonSchedule() is not { } entry)
            return;
        // Cycle is a record and compares by value, so a newly built one with the same start, end
        // and year counts as already seen.
        var seen = (entry.seasonId, CycleOf(entry));
        // An unchanged schedule is still loaded when the cycle was set aside earlier and the
        // record would now let the season start.
        if (!force && seen == state.Value.LastSeen && !MayWake(entry.seasonId, seen.Item2))
            return;
        // Noted before the load, so that a repeated call does not take the same entry for news
        // while the answer is pending.
        state.Value.LastSeen = seen;
        Log.Info($"[BattlePassManager] TrySeasonRefresh: schedule shows '{entry.seasonId}' cycle {CycleOf(entry)?.Year ?? 0}, "
            + $"current is '{Rules.seasonId}' cycle {CycleYear}. Reloading config.");
        LoadSeason(force, isLoaded =>
        {
            if (!isLoaded)
                Log.Error("[BattlePassManager] TrySeasonRefresh: failed to load config for new season.");
            RefreshIndicator();
        });
    }

    /// <summary>Pays what the last season left unclaimed and starts the new one, if the record belongs to another.</summary>
    public static void HandleSeasonTransition(bool force = false)
    {
        // Read now because StartSeason replaces it; EndSeason later compares it with the record.
        var previous = BattlePassUserData.CurrentSeasonId;
        if (IsRecordCurrent && !force)
        {
            // The configuration may have been loaded anew, so the tier is worked out again from
            // the points under the present rules. Force passes over this branch, but not over the
            // check that follows.
            BattlePassUserData.RaiseTierTo(Rules.GetTierFromPoints(TotalPoints));
        }
        else if (state.Value.Cycle is null || !BattlePassUserData.MayStartSeason(Rules.seasonId ?? "", CycleYear))
        {
            Log.Warning($"[BattlePassManager] By this clock no season runs after '{previous}', which is kept until one does.");
            // Without a cycle IsInSeason is false, so AddPoints takes nothing for the wrong
            // season, and MayWake can let a later refresh try again.
            state.Value.Cycle = null;
        }
        else if (previous == "")
        {
            StartSeason();
        }
        else
        {
            // The record stays with the old season until both the definition and the chests are
            // there; until then IsRecordCurrent is false.
            Host.LoadSeasonDefinition(previous, season => WhenChestsAreKnown(() => EndSeason(previous, season)));
        }
    }

    // A clock that seemed to run behind is believed after a day.
    static bool MayWake(string? seasonId, Cycle? cycle) =>
        state.Value.Cycle is null && cycle is not null && BattlePassUserData.MayStartSeason(seasonId ?? "", cycle.Year);

    /// <summary>
    /// Runs onDone with false if the configuration or the tiers are missing, and with true once
    /// both are stored.
    /// </summary>
    static void LoadSeason(bool force, Action<bool> onDone) =>
        Host.LoadConfig(config =>
        {
            Log.Info($"[BattlePassManager] OnConfigLoaded - config is null: {config is null}");
            if (config is null)
                Fail("config", onDone);
            else
                LoadTiers(config, force, onDone);
        });

    static void LoadTiers(BattlePassConfig config, bool force, Action<bool> onDone)
    {
        // Taken once, before the wait for the tiers, so that the stored cycle and LastSeen come
        // from the same look at the schedule.
        var entry = Host.GetCurrentSeasonSchedule();
        var cycle = CycleOf(entry);
        Log.Info($"[BattlePassManager] Config loaded - seasonId: {config.seasonId}, tiers: {config.totalTiers}, "
            + $"cycleYear: {cycle?.Year ?? 0}");
        Log.Info("[BattlePassManager] Loading season definition...");
        Host.LoadSeasonDefinition(config.seasonId, season =>
        {
            if (season is null)
            {
                // Nothing has been stored yet, so after a failed refresh the former configuration,
                // tiers and cycle stay in use.
                Fail("season definition", onDone);
                return;
            }

            (state.Value.Config, state.Value.Season, state.Value.Cycle) = (config, season, cycle);
            state.Value.LastSeen = (entry?.seasonId, cycle);
            // Must follow the assignments, since it reads the new rules and cycle. It may still be
            // waiting for the old season's tiers or the chests when onDone reports success.
            HandleSeasonTransition(force);
            onDone(true);
        });
    }

    static void Fail(string what, Action<bool> onDone)
    {
        Log.Error($"[BattlePass] Failed to load {what}");
        onDone(false);
    }

    /// <summary>
    /// Null both without an entry and when GameTime lies in none of the entry's cycles.
    /// </summary>
    static Cycle? CycleOf(BattlePassScheduleEntry? entry) =>
        entry is not null && entry.TryGetActiveCycle(GameTime.UtcNow, out var start, out var end, out var year)
            ? new(start, end, year)
            : null;

    // Card packs need no waiting: they go into the saved inventory whether the collection runs or not.
    static void WhenChestsAreKnown(Action step)
    {
        // Runs the step at once or when the chests are ready, so the record may have changed by
        // then; EndSeason checks for that.
        if (ChestManager.IsInitialized)
            step();
        else
            ChestManager.OnInitialized.Add(step);
    }

    static void EndSeason(string seasonId, BattlePassSeasonDefinition? season)
    {
        // A second refresh may have waited beside the first.
        if (BattlePassUserData.CurrentSeasonId != seasonId)
            return;
        Log.Info($"[BattlePassManager] Loaded prev season def for '{seasonId}': null={season is null}");
        if (season is null)
        {
            Log.Warning($"[BattlePassManager] Could not load prev season '{seasonId}' definition — "
                + "skipping reward claim, starting new season.");
        }

        // The payout and the new start share one transaction: a record cleared without the payout
        // would lose the rewards for good.
        PlayMark.Ignore(() => SaveTransaction.Run(() =>
        {
            // Has to come before StartSeason, because the reached tiers, the open claims and the
            // pass are read from the record that it clears.
            if (season is not null)
                ShowMissedRewards(PayMissedRewards(season));
            StartSeason();
        }));
    }

    static List<RewardItem> PayMissedRewards(BattlePassSeasonDefinition season)
    {
        Log.Info($"[BattlePassManager] DoTransition: CurrentTier={CurrentTier}, seasonDef={season.GetType().Name}");
        // Counted before PayAll, after which nothing is open. It counts tiers, not tracks: a tier
        // with both its free and its premium rewards waiting adds 1, though both are paid.
        var unclaimedTiers =
            ReachedTiers().Count(tier => IsOpen(season, tier, isPremium: false) || IsOpen(season, tier, isPremium: true));
        Log.Info($"[BattlePassManager] DoTransition: unclaimedTiers={unclaimedTiers}, calling ClaimAllAvailable");
        // Read before anything is granted, as the report gives the balance from before the payout.
        var balance = CurrencyController.GetBalance();
        var paid = PayAll(season, UnclaimedSource).SelectMany(reward => reward.GetExpandedRewards()).ToList();
        Log.Info($"[BattlePassManager] ClaimAllAvailable complete: {paid.Count} reward entries");
        var granted = RewardHelper.Merge(paid);
        var banked = PayBonusBank();

        // The bank's coins have a report of their own, so they join the list only after this one.
        Host.TrackAnalyticsEvent(UnclaimedSource, new Dictionary<string, object?>
        {
            ["unclaimedTiers"] = unclaimedTiers,
            ["hasPremium"] = HasPremiumPass,
            ["grantedRewards"] = granted,
            ["currentBalanceBeforeGrant"] = balance,
        });
        // The bank's coins are merged in for the popup alone: with 50 coins banked, the list shown
        // includes them while the report above does not.
        return banked > 0 ? RewardHelper.Merge([.. granted, CoinReward(banked)]) : granted;
    }

    static void ShowMissedRewards(List<RewardItem> rewards)
    {
        Log.Info($"[BattlePassManager] ShowMissedRewards with {rewards.Count} items");
        RewardHelper.ShowMissedRewards(rewards);
    }

    /// <summary>
    /// Needs a loaded configuration. ResetProgress uses it too, so a listener to the signal cannot
    /// take it for a change of season.
    /// </summary>
    static void StartSeason()
    {
        // Writes the season and year that IsRecordCurrent compares, so the next load of the same
        // cycle keeps the record.
        BattlePassUserData.StartSeason(Rules.seasonId ?? "", CycleYear, Rules);
        OnSeasonStarted.Raise();
    }
}
