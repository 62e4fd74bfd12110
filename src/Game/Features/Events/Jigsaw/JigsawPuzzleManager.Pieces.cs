using UserData = Kestrane.Game.Features.Events.Jigsaw.JigsawPuzzleUserData;

namespace Kestrane.Game.Features.Events.Jigsaw;

/// <content>The tray, the drops, and the end of a stage. A piece has the number of its slot.</content>
public static partial class JigsawPuzzleManager
{
    public const int TraySize = 3;

    public static readonly Signal<int> OnPiecePlaced = new();

    /// <summary>Raised with the piece, and the wrong slot that it was dropped on.</summary>
    public static readonly Signal<int, int> OnPieceFailed = new();

    /// <summary>The last piece of a stage was placed, and its reward is paid.</summary>
    public static readonly Signal<int> OnStageCompleted = new();

    public static readonly Signal OnAllStagesCompleted = new();
    public static readonly Signal OnTrayUpdated = new();

    public static int PlacedPieceCount => UserData.PlacedPieces.Count;

    /// <summary>Whether the picture is whole, and only its reward is still to be shown.</summary>
    public static bool IsStageFull => CurrentStage is { } stage && PlacedPieceCount >= stage.TotalPieces;

    public static HashSet<int> GetPlacedPieceSet() => [.. UserData.PlacedPieces];

    public static int[] GetTrayPieces() => [.. state.Value.PieceQueue.Take(TraySize)];

    public static bool IsPieceInTray(int pieceIndex) => GetTrayPieces().Contains(pieceIndex);

    public static JigsawPiecePosition GetPiecePosition(int linearIndex, int gridSize)
    {
        var (row, column) = Math.DivRem(linearIndex, gridSize);
        return IsBorder(row) && IsBorder(column) ? JigsawPiecePosition.Corner
            : IsBorder(row) || IsBorder(column) ? JigsawPiecePosition.Edge
            : JigsawPiecePosition.Interior;

        bool IsBorder(int line) => line == 0 || line == gridSize - 1;
    }

    /// <summary>Corners first, then edges, then the rest, each in random order.</summary>
    public static void RebuildPieceQueue()
    {
        if (CurrentStage is not { } stage)
        {
            state.Value.PieceQueue = [];
            return;
        }

        // What a damaged save or a changed grid has left would count as placed, and is on no slot.
        var seen = new HashSet<int>();
        UserData.PlacedPieces.RemoveAll(piece => piece < 0 || piece >= stage.TotalPieces || !seen.Add(piece));
        var open = Enumerable.Range(0, stage.TotalPieces).Except(seen).ToList();
        Rng.Shared.Shuffle(open);
        state.Value.PieceQueue = [.. open.OrderBy(piece => GetPiecePosition(piece, stage.gridSize))];
    }

    /// <summary>Spends a point on a drop, right or wrong, and returns whether the piece now lies in its slot.</summary>
    public static bool TryPlacePiece(int pieceIndex, int targetSlotIndex)
    {
        if (!IsEventActive)
        {
            Log.Info($"[JigsawDrop] TryPlacePiece REJECTED: initialized={IsInitialized}, eventActive=False");
            return false;
        }
        if (!UserData.SpendPoint())
        {
            Log.Info($"[JigsawDrop] TryPlacePiece REJECTED: SpendPoint failed, points={UserData.PuzzlePoints}");
            return false;
        }
        PlayMark.Note();
        UserData.RecordPlacementAttempt();
        if (pieceIndex == targetSlotIndex)
        {
            Place(pieceIndex);
        }
        else
        {
            UserData.RecordWrongPlacement();
            OnPieceFailed.Raise(pieceIndex, targetSlotIndex);
        }
        SaveFileManager.SaveNow();
        return pieceIndex == targetSlotIndex;
    }

    /// <summary>Shows the reward of a whole picture, and moves on to the next when the player has closed the popup.</summary>
    public static void ClaimStageRewardAndAdvance(int stageNumber, Action? onComplete)
    {
        if (CurrentStageNumber != stageNumber || CurrentStage is not { } stage)
        {
            onComplete?.Invoke();
            return;
        }
        var eventId = UserData.CurrentEventId;
        Pay(stage);
        var title = stageNumber < Config!.totalStages ? $"Stage {stageNumber} Complete!" : "Grand Prize!";
        Callbacks!.ShowRewardPopup(stage.rewards ?? [], title, Advance);

        // Another event may have begun behind the popup, and must not lose its first stage.
        void Advance()
        {
            if (CurrentStageNumber == stageNumber && UserData.CurrentEventId == eventId)
            {
                UserData.AdvanceToNextStage();
                RebuildPieceQueue();
                OnTrayUpdated.Raise();
            }
            onComplete?.Invoke();
        }
    }

    // Once, and before anything is celebrated: the window may be closed meanwhile, or the event end.
    static void Pay(JigsawStageDefinition stage)
    {
        if (UserData.IsStageRewardClaimed(stage.stageNumber))
            return;
        SaveTransaction.Run(() =>
        {
            UserData.ClaimStageReward(stage.stageNumber);
            Callbacks!.TrackPuzzleCompleted(stage.stageNumber, stage.rewards ?? []);
            Callbacks.GrantRewards(stage.rewards ?? [], "jigsaw_event");
        });
    }

    static void Place(int pieceIndex)
    {
        UserData.PlacePiece(pieceIndex);
        if (IsPieceInTray(pieceIndex))
            state.Value.PieceQueue.Remove(pieceIndex);
        OnPiecePlaced.Raise(pieceIndex);
        OnTrayUpdated.Raise();
        if (!IsStageFull)
            return;
        Pay(CurrentStage!);
        var stageNumber = UserData.CurrentStage;
        OnStageCompleted.Raise(stageNumber);
        if (stageNumber >= Config!.totalStages)
            OnAllStagesCompleted.Raise();
    }
}
