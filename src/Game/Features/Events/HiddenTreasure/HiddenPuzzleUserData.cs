using Kestrane.Game.Core.Events.LiveEvents.Schedules;

namespace Kestrane.Game.Features.Events.HiddenTreasure;

/// <summary>The player's progress in the current event. Only the count of events and the tutorial's mark outlive it.</summary>
public static class HiddenPuzzleUserData
{
    public const string FileName = "hidden_puzzle";

    static readonly PerGame<PeriodProgress> runs = new(() => new(
        FileName, "hidden_keptPeriods", () => new(CurrentEventId, EventStartedTicks, TotalTilesRevealed == 0 && CurrentStage == 1),
        key => key is "hidden_totalEventsParticipated" or "hidden_ftueSeen"));

    /// <summary>Raised with the new balance when picks are added or spent.</summary>
    public static readonly Signal<int> OnPicksChanged = new();

    /// <summary>The progress in earlier runs, and the turn to another.</summary>
    public static PeriodProgress Runs => runs.Value;

    public static string CurrentEventId { get => Get("currentEventId", ""); private set => Set("currentEventId", value); }
    public static long EventStartedTicks { get => Get("eventStartedTicks", 0L); private set => Set("eventStartedTicks", value); }
    public static int Picks { get => Get("picks", 0); private set => Set("picks", value); }
    public static int TotalPicksEarned { get => Get("totalPicksEarned", 0); private set => Set("totalPicksEarned", value); }
    public static int TotalTilesRevealed { get => Get("totalTilesRevealed", 0); private set => Set("totalTilesRevealed", value); }
    public static bool FtueSeen { get => Get("ftueSeen", false); set => Set("ftueSeen", value); }

    public static int TotalTreasuresFound
    {
        get => Get("totalTreasuresFound", 0);
        private set => Set("totalTreasuresFound", value);
    }

    public static int TotalEventsParticipated
    {
        get => Get("totalEventsParticipated", 0);
        private set => Set("totalEventsParticipated", value);
    }

    /// <summary>One more than the last stage once that is cleared.</summary>
    public static int CurrentStage { get => Get("currentStage", 1); private set => Set("currentStage", value); }

    /// <summary>What lies under the current stage's tiles; once stored, it never changes.</summary>
    public static string BoardLayoutCache { get => Get("boardLayoutCache", ""); set => Set("boardLayoutCache", value); }

    /// <summary>Of the current stage, in the order in which they were revealed.</summary>
    public static int[] RevealedTiles { get => Get<int[]>("revealedTiles", []); private set => Set("revealedTiles", value); }

    public static int[] RewardsClaimedStages
    {
        get => Get<int[]>("rewardsClaimedStages", []);
        private set => Set("rewardsClaimedStages", value);
    }

    public static void AddPicks(int amount)
    {
        Picks = (int)Math.Clamp((long)Picks + amount, 0, int.MaxValue);
        TotalPicksEarned = (int)Math.Clamp((long)TotalPicksEarned + amount, 0, int.MaxValue);
        OnPicksChanged.Raise(Picks);
    }

    public static bool SpendPick()
    {
        if (Picks <= 0)
            return false;
        OnPicksChanged.Raise(--Picks);
        return true;
    }

    public static bool IsTileRevealed(int index) => RevealedTiles.Contains(index);

    public static void RevealTile(int index)
    {
        if (IsTileRevealed(index))
            return;
        RevealedTiles = [.. RevealedTiles, index];
        TotalTilesRevealed++;
    }

    public static void RecordTreasureFound() => TotalTreasuresFound++;

    public static bool IsStageRewardClaimed(int stageNumber) => RewardsClaimedStages.Contains(stageNumber);

    public static void ClaimStageReward(int stageNumber) => RewardsClaimedStages = [.. RewardsClaimedStages.Union([stageNumber])];

    public static void ClearRevealedTilesForNewStage() => (RevealedTiles, BoardLayoutCache) = ([], "");

    public static void AdvanceToNextStage()
    {
        CurrentStage++;
        ClearRevealedTilesForNewStage();
    }

    /// <summary>
    /// Begins a run, unless the progress belongs to it already or did so before. The starting picks replace the balance.
    /// </summary>
    public static void StartEvent(string eventId, int startingPicks) =>
        Runs.TurnTo(eventId, () =>
        {
            (CurrentEventId, EventStartedTicks) = (eventId, GameTime.UtcNow.Ticks);
            Picks = TotalPicksEarned = startingPicks;
            TotalEventsParticipated++;
        });

    public static void ResetAllData()
    {
        Runs.Clear();
        TotalEventsParticipated = 0;
    }

    static T Get<T>(string key, T fallback) => SaveFileManager.Get($"hidden_{key}", fallback, FileName) ?? fallback;

    static void Set<T>(string key, T value) => SaveFileManager.Set($"hidden_{key}", value, FileName);
}
