using Kestrane.Game.Core.Player.Rewards;
using Data = Kestrane.Game.Features.Events.VialSort.VialSortUserData;

namespace Kestrane.Game.Features.Events.VialSort;

/// <content>The game itself: a full shelf is judged slot by slot against a hidden order, until all slots are right.</content>
public static partial class VialSortManager
{
    /// <summary>Raised with the points that a won word level has brought, and the new balance.</summary>
    public static readonly Signal<int, int> OnPointsEarned = new();

    /// <summary>Reports which slots were right, and the number of the attempt.</summary>
    public static readonly Signal<bool[], int> OnAttemptEvaluated = new();

    /// <summary>Raised with the stage whose reward is about to be shown.</summary>
    public static readonly Signal<int> OnLevelCompleted = new();

    public static readonly Signal OnAllLevelsCompleted = new();

    /// <summary>Raised when a stage's reward was dismissed and the next stage is there.</summary>
    public static readonly Signal OnLevelAdvanced = new();

    /// <summary>The vial that belongs in each slot; empty when there is no stage.</summary>
    public static int[] GetCorrectOrder() =>
        CurrentLevelDefinition is { } stage ? VialSortConfig.GenerateCorrectOrder(stage.vialCount, stage.seed) : [];

    public static bool CanPlaceVial(int vialIndex, int slotIndex) =>
        !Data.ConfirmedCorrect.Contains(slotIndex) && !Data.WasVialWrongAtSlot(vialIndex, slotIndex);

    public static void TrackVialPlacementGuess()
    {
        Data.TotalGuessesMade++;
        Callbacks.TrackGuessMade(Data.CurrentLevel, ++Data.CurrentStageGuessesMade);
    }

    /// <returns>The points that it brought; none unless the event is running.</returns>
    public static int OnWordLevelCompleted()
    {
        if (!IsEventActive)
            return 0;
        var earned = VialSortConfig.CalculatePointsForLevel();
        Data.AddPoints(earned);
        OnPointsEarned.Raise(earned, Points);
        return earned;
    }

    public static EvaluationResult EvaluateAttempt(int[] placedOrder)
    {
        if (Data.WasAttemptTried(placedOrder))
            return new(new bool[placedOrder.Length], allCorrect: false, isDuplicateOrder: true);
        var hidden = GetCorrectOrder();
        bool[] correct = [.. hidden.Zip(placedOrder, (wanted, placed) => wanted == placed)];
        foreach (var (slot, isRight) in correct.Index())
        {
            if (isRight)
                Data.Confirm(slot, placedOrder[slot]);
            else
                Data.RecordFailedPlacement(slot, placedOrder[slot]);
        }
        Data.RecordAttempt(placedOrder);
        Data.ClearCurrentAttempt();
        OnAttemptEvaluated.Raise(correct, ++Data.CurrentAttemptNumber);
        var isSolved = hidden.SequenceEqual(placedOrder);
        if (isSolved && !Data.IsLevelRewardClaimed(Data.CurrentLevel))
            ClaimLevelRewardAndAdvance();
        return new(correct, isSolved, isDuplicateOrder: false);
    }

    /// <summary>Shows the reward of a stage again that was solved, but whose popup was never dismissed.</summary>
    public static void ResumePendingCompletedLevel()
    {
        if (Data.CurrentLevel > TotalStages || GetCorrectOrder() is not [_, ..] hidden || !Data.WasAttemptTried(hidden))
            return;
        Log.Info($"[VialSort] Resuming completed level {Data.CurrentLevel} after interrupted reward flow.");
        ClaimLevelRewardAndAdvance();
    }

    static void ClaimLevelRewardAndAdvance()
    {
        if (CurrentLevelDefinition is not { levelNumber: var stage } definition)
            return;
        var (rewards, isLast, run) = (definition.rewards ?? [], stage >= TotalStages, Data.EventStartedTicks);
        if (!Data.IsLevelRewardClaimed(stage))
        {
            Data.ClaimLevelReward(stage);
            Report(stage, rewards, isLast);
        }
        OnLevelCompleted.Raise(stage);
        Callbacks.ShowRewardPopup(rewards, isLast ? "Grand Prize!" : $"Level {stage} Complete!", () =>
        {
            // Not twice, and not in a run that began meanwhile.
            if (Data.CurrentLevel == stage && Data.EventStartedTicks == run)
                Advance(isLast);
        });
    }

    static void Report(int stage, RewardItem[] rewards, bool isLast)
    {
        Callbacks.TrackLevelCompleted(stage, Data.CurrentStageGuessesMade, rewards);
        if (!isLast)
            return;
        Callbacks.TrackEventCompleted(TotalStages, Data.TotalGuessesMade, Data.EventStartedTicks, rewards);
        ReportEnd(success: true);
    }

    static void Advance(bool wasLast)
    {
        Data.AdvanceToNextLevel();
        if (wasLast)
            OnAllLevelsCompleted.Raise();
        OnLevelAdvanced.Raise();
    }

    public readonly record struct EvaluationResult(bool[] correct, bool allCorrect, bool isDuplicateOrder);
}
