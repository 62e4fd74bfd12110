using System.Numerics;

namespace Kestrane.Game.Features.Events.Jigsaw.Screens;

/// <content>What follows when a piece is let go.</content>
public sealed partial class JigsawPuzzlePopup : IDropHandler
{
    /// <summary>
    /// Set from a drop until its piece has come to rest, and while a stage is being paid. Further drops go back.
    /// </summary>
    bool isProcessingPlacement;

    Node? guide;

    /// <summary>The piece's middle chooses the slot; where that is over no free one, the pointer does.</summary>
    public void OnDrop(Touch touch)
    {
        if (touch.Dragged is not JigsawPieceUI { IsDragging: true } piece || isProcessingPlacement || shown != Progress)
            return;
        if ((boardUI.FreeSlotAt(piece.Node.ToScreen()) ?? boardUI.FreeSlotAt(touch.Point)) is { } slot)
            HandlePieceDroppedOnSlot(slot, piece);
    }

    void HandlePieceDroppedOnSlot(JigsawSlotUI slot, JigsawPieceUI piece)
    {
        isProcessingPlacement = true;
        boardUI.Highlight(null);
        var before = JigsawPuzzleManager.PuzzlePoints;
        var isCorrect = JigsawPuzzleManager.TryPlacePiece(piece.PieceIndex, slot.SlotIndex);
        Log.Info($"[JigsawDrop] TryPlacePiece({piece.PieceIndex}, {slot.SlotIndex}) returned correct={isCorrect}");
        if (isCorrect)
        {
            tray.Release(piece).AnimateSnapToSlot(slot.Node, () => Reveal(slot));
            tray.Refresh();
            return;
        }
        Sound.Play(Sound.Others.Incorrect);
        slot.FlashRed();
        tray.ShowLoss(before - JigsawPuzzleManager.PuzzlePoints);
        piece.AnimateBounceBack(() => isProcessingPlacement = false);
    }

    void Reveal(JigsawSlotUI slot)
    {
        // The click climbs as the picture fills.
        Sound.Play("JigsawSnap", pitch: 1 + 0.5f * JigsawPuzzleManager.PlacedPieceCount / boardUI.Slots.Count);
        slot.RevealPiece(() =>
        {
            isProcessingPlacement = false;
            if (boardUI.IsAllPlaced())
                CompleteStage();
        });
    }

    /// <summary>A hand carries the first piece to its slot, again and again until the player picks one up.</summary>
    void ShowFirstMove()
    {
        if (tray.Pieces.FirstOrDefault() is not { IsInteractable: true } first)
            return;
        JigsawPuzzleUserData.FtueSeen = true;
        var hand = guide = tray.Node.Part("Guide", Middle());
        var (from, to) = (first.Node.Parent!, boardUI.Slots[first.PieceIndex].Node);
        hand.Hand(170);
        hand.Drive(-0.25f, 1.4f, 2.2, along =>
            hand.WorldPosition = Vector2.Lerp(from.WorldPosition, to.WorldPosition, Math.Clamp(along, 0, 1)))
            .Ease(Ease.Linear).Loop();
        foreach (var piece in tray.Pieces)
            piece.OnDragMoved.Add(_ => guide?.Destroy());
    }
}
