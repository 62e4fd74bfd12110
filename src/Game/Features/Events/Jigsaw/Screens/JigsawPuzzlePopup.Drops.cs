/*
 * Judges a dropped piece and plays out the result. OnDrop finds the free slot below it, and
 * HandlePieceDroppedOnSlot lets the manager decide. A wrong piece bounces back to the tray; a
 * right one flies to its slot, where Reveal shows it and starts CompleteStage once the board is
 * full. isProcessingPlacement is held through these animations and released in their callbacks.
 */
namespace Kestrane.Game.Features.Events.Jigsaw.Screens;

/// <content>What follows when a piece is let go.</content>
public sealed partial class JigsawPuzzlePopup : IDropHandler
{
    /// <summary>
    /// Set from a drop until its piece has come to rest, and while a stage is being paid. Further drops go back.
    /// </summary>
    bool isProcessingPlacement;

    /// <summary>
    /// It has to run before the piece's OnEndDrag, which clears IsDragging. A drop that is not
    /// accepted leaves that flag set, so OnEndDrag then takes the piece back to the tray.
    /// </summary>
    public void OnDrop(Touch touch)
    {
        // Another finger may have spent the last point meanwhile.
        if (touch.Dragged is not JigsawPieceUI { IsDragging: true, IsInteractable: true } piece
            || boardUI.FreeSlotBelow(piece) is not { } slot)
        {
            return;
        }

        Log.Info($"[JigsawDrop] === DROP START === slot={slot.SlotIndex}, piece={piece.PieceIndex}, "
            + $"processing={isProcessingPlacement}, pieceNull=False");
        if (!isProcessingPlacement && shown == Progress)
            HandlePieceDroppedOnSlot(slot, piece);
    }

    void HandlePieceDroppedOnSlot(JigsawSlotUI slot, JigsawPieceUI piece)
    {
        isProcessingPlacement = true;
        boardUI.ClearAllHighlights();
        // Read before the attempt, because the cost is the difference: 5 points before and 4 after
        // show as -1.
        var pointsBefore = JigsawPuzzleManager.PuzzlePoints;
        Log.Info($"[JigsawDrop] About to call TryPlacePiece({piece.PieceIndex}, {slot.SlotIndex})");
        var isCorrect = JigsawPuzzleManager.TryPlacePiece(piece.PieceIndex, slot.SlotIndex);
        Log.Info($"[JigsawDrop] TryPlacePiece returned correct={isCorrect}");
        if (isCorrect)
            Snap(slot, piece);
        else
            BounceBack(slot, piece, pointsBefore - JigsawPuzzleManager.PuzzlePoints);
    }

    void BounceBack(JigsawSlotUI slot, JigsawPieceUI piece, int pointsLost)
    {
        Log.Info("[JigsawDrop] WRONG - bouncing back");
        Sound.Play(Sound.Others.Incorrect);
        slot.FlashRed();
        tray.ShowLoss(pointsLost);
        piece.AnimateBounceBack(() => isProcessingPlacement = false);
    }

    void Snap(JigsawSlotUI slot, JigsawPieceUI piece)
    {
        Log.Info($"[JigsawDrop] CORRECT - animating snap to {slot.Node.WorldPosition}, piece GO alive={!piece.IsDestroyed}");
        // Release empties the piece's place first, so RefreshTray below neither destroys the
        // flying piece nor finds its place taken.
        tray.Release(piece).AnimateSnapToSlot(slot.Node, () => Reveal(slot.SlotIndex));
        tray.RefreshTray();
    }

    void Reveal(int slotIndex)
    {
        Log.Info($"[JigsawDrop] Snap complete - revealing at slot {slotIndex}");

        // The click climbs as the picture fills.
        Sound.Play("JigsawSnap", pitch: Sound.Climb(3 * JigsawPuzzleManager.PlacedPieceCount / boardUI.Slots.Count));
        boardUI.RevealPieceAt(slotIndex, () =>
        {
            Log.Info("[JigsawDrop] Reveal complete - destroying piece, done");
            // Cleared before the check, because CompleteStage sets it again for the celebration.
            isProcessingPlacement = false;
            if (boardUI.IsAllPlaced())
                CompleteStage();
        });
    }
}
