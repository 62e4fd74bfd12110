using Kestrane.Game.Core.Events.LiveEvents.Schedules;

namespace Kestrane.Game.Features.Events.Jigsaw;

/// <summary>The player's progress in the running jigsaw, kept in a save file of its own.</summary>
public static partial class JigsawPuzzleUserData
{
    public const string SaveFile = "jigsaw_puzzle";

    static readonly PerGame<SaveList<int>> placedPieces = new(() => new("jigsaw_placedPieces", SaveFile));
    static readonly PerGame<SaveList<int>> claimedStages = new(() => new("jigsaw_rewardsClaimedStages", SaveFile));

    static readonly PerGame<PeriodProgress> runs = new(() => new(
        SaveFile, "jigsaw_keptPeriods", () => new(CurrentEventId, EventStartedTicks, TotalCorrectPlacements == 0 && CurrentStage == 1),
        key => key is "jigsaw_ftueSeen"));

    /// <summary>Raised with the new balance when points are added or spent; not when an event starts.</summary>
    public static readonly Signal<int> OnPointsChanged = new();

    /// <summary>The progress in earlier runs, and the turn to another.</summary>
    public static PeriodProgress Runs => runs.Value;

    public static string CurrentEventId { get => Get("currentEventId", "") ?? ""; set => Set("currentEventId", value); }

    public static long EventStartedTicks { get => Get("eventStartedTicks", 0L); set => Set("eventStartedTicks", value); }

    public static int PuzzlePoints { get => Get("puzzlePoints", 0); set => Set("puzzlePoints", value); }

    /// <summary>The starting points included.</summary>
    public static int TotalPointsEarned { get => Get("totalPointsEarned", 0); set => Set("totalPointsEarned", value); }

    /// <summary>One more than there are stages, once the last is done.</summary>
    public static int CurrentStage { get => Get("currentStage", 1); set => Set("currentStage", value); }

    public static int TotalCorrectPlacements
    {
        get => Get("totalCorrectPlacements", 0);
        set => Set("totalCorrectPlacements", value);
    }

    public static int TotalWrongPlacements { get => Get("totalWrongPlacements", 0); set => Set("totalWrongPlacements", value); }

    public static int CurrentStagePlacementAttempts
    {
        get => Get("currentStagePlacementAttempts", 0);
        set => Set("currentStagePlacementAttempts", value);
    }

    /// <summary>Whether the window has shown how to move a piece. It outlasts the events.</summary>
    public static bool FtueSeen { get => Get("ftueSeen", false); set => Set("ftueSeen", value); }

    /// <summary>Those of the current stage, numbered row by row from the top.</summary>
    public static SaveList<int> PlacedPieces => placedPieces.Value;

    public static SaveList<int> RewardsClaimedStages => claimedStages.Value;

    public static void AddPoints(int amount)
    {
        PuzzlePoints = int.CreateSaturating((long)PuzzlePoints + amount);
        TotalPointsEarned = int.CreateSaturating((long)TotalPointsEarned + amount);
        OnPointsChanged.Raise(PuzzlePoints);
    }

    public static bool SpendPoint()
    {
        if (PuzzlePoints <= 0)
            return false;
        OnPointsChanged.Raise(--PuzzlePoints);
        return true;
    }

    public static bool IsPiecePlaced(int linearIndex) => PlacedPieces.Contains(linearIndex);

    public static void PlacePiece(int linearIndex)
    {
        if (IsPiecePlaced(linearIndex))
            return;
        PlacedPieces.Add(linearIndex);
        TotalCorrectPlacements++;
    }

    public static void RecordWrongPlacement() => TotalWrongPlacements++;

    public static void RecordPlacementAttempt() => CurrentStagePlacementAttempts++;

    public static bool IsStageRewardClaimed(int stageNumber) => RewardsClaimedStages.Contains(stageNumber);

    public static void ClaimStageReward(int stageNumber)
    {
        if (!IsStageRewardClaimed(stageNumber))
            RewardsClaimedStages.Add(stageNumber);
    }

    public static void AdvanceToNextStage()
    {
        CurrentStage++;
        ClearPlacedPiecesForNewStage();
    }

    public static void ClearPlacedPiecesForNewStage()
    {
        PlacedPieces.Clear();
        CurrentStagePlacementAttempts = 0;
    }

    /// <summary>
    /// Starts afresh, unless the progress belongs to this event already or did so before. Returns whether it was started.
    /// </summary>
    public static bool StartEvent(string eventId, int startingPoints) =>
        Runs.TurnTo(eventId, () =>
        {
            (CurrentEventId, EventStartedTicks) = (eventId, GameTime.UtcNow.Ticks);
            PuzzlePoints = TotalPointsEarned = startingPoints;
        });

    public static void ResetAllData() => Runs.Clear();

    static T? Get<T>(string key, T otherwise) => SaveFileManager.Get("jigsaw_" + key, otherwise, SaveFile);

    static void Set<T>(string key, T value) => SaveFileManager.Set("jigsaw_" + key, value, SaveFile);
}
