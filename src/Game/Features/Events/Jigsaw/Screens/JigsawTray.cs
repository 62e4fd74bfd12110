/*
 * Keeps the tray in step with the manager's points and offered pieces. RefreshTray drops pieces
 * that are no longer wanted, puts new ones into free places and ends in RefreshPointsDisplay,
 * which decides whether pieces can be moved. The popup calls it after cutting a board and after a
 * right drop, for which it first takes the piece out with Release. Dragged pieces report to the
 * board for its highlights.
 */
using System.Numerics;
using Kestrane.Game.Core.Events.LiveEvents.Screens;

namespace Kestrane.Game.Features.Events.Jigsaw.Screens;

/// <summary>The player's points and the pieces that are on offer. A piece keeps its place until it is laid.</summary>
public sealed class JigsawTray(EventTheme theme, JigsawBoardUI board, Node dragLayer) : Component
{
    public const float Height = 262;

    const float PointsWidth = 200;
    const float Width = 790;
    const double AppearanceStep = 0.09;

    /// <summary>
    /// The index is the place on the shelf, and null marks a free place.
    /// </summary>
    readonly JigsawPieceUI?[] pieces = new JigsawPieceUI?[JigsawPuzzleManager.TraySize];
    Node[] places = [];
    Node pointsIcon = null!;
    Label pointsText = null!;
    Node noPointsOverlay = null!;

    public IEnumerable<JigsawPieceUI> Pieces => pieces.OfType<JigsawPieceUI>();

    /// <summary>Takes the manager's pieces, once the board is cut.</summary>
    public void RefreshTray()
    {
        int[] wanted = board.Slots.Count > 0 ? JigsawPuzzleManager.GetTrayPieces() : [];
        // Goes before the offers below, which need the places freed here.
        foreach (var piece in Pieces.Where(piece => !wanted.Contains(piece.PieceIndex)))
            Release(piece).Node.Destroy();
        // With 4, 7, 2 in the tray and 4, 2, 9 wanted, 7 is destroyed and 9 takes its middle
        // place, while 4 and 2 stay where they are. New pieces appear one after another, at 0.09,
        // 0.18 and so on.
        foreach (var (order, index) in wanted.Except(Pieces.Select(piece => piece.PieceIndex)).ToArray().Index())
            Offer(index, Array.IndexOf(pieces, null)).AnimateAppearance(AppearanceStep * (order + 1));
        // Comes after the offers, because a new piece is not interactable until this has run.
        RefreshPointsDisplay();
    }

    /// <summary>Lets a piece go that is on its way into the board.</summary>
    public JigsawPieceUI Release(JigsawPieceUI piece)
    {
        // The piece must still be in the tray; for an absent one IndexOf gives -1 and the write
        // throws.
        pieces[Array.IndexOf(pieces, piece)] = null;
        return piece;
    }

    /// <summary>Shows above the counter what a wrong drop has cost.</summary>
    public void ShowLoss(int points)
    {
        var loss = pointsIcon.Parent!.Outlined($"-{points}", Top(-20), 84, theme.Ink);
        loss.Color = 0xFFFF7D8F;
        loss.Node.MoveBy(new(0, 90), 0.9).Then(loss.Node.Destroy);
        // Fading starts at 0.5 and takes 0.4, so it ends at 0.9 together with the movement, which
        // then destroys the label.
        loss.FadeTo(0, 0.4).Delay(0.5);
    }

    protected override void OnCreated()
    {
        var counter = Node.Framed(theme.Panel, Left(), (PointsWidth, Height)).Node;
        pointsIcon = counter.Picture("Icons/Puzzle", Middle(up: 48), 124).Node;
        pointsText = counter.Outlined("", Bottom(16), 84, theme.Ink);
        var shelf = Node.Framed(theme.DarkPanel, Right(), (Width, Height)).Node;
        places = [.. pieces.Select((_, index) => BuildPlace(shelf, index))];
        noPointsOverlay = shelf.HintPill("Win levels to earn more pieces!", Middle(up: 26 - Height / 2), Width - 70).Node.Parent!;
        JigsawPuzzleUserData.OnPointsChanged.Add(_ => RefreshPointsDisplay(), this);
        JigsawPuzzleManager.OnPointsEarned.Add((_, _) => pointsIcon.PunchScale(0.2f, 0.3, vibrato: 5), this);
        // There are no pieces yet, so this also hides the hint just built.
        RefreshPointsDisplay();
    }

    Node BuildPlace(Node shelf, int index)
    {
        // Indexes 0, 1 and 2 give -252, 0 and 252, a row centred on the shelf.
        var place = shelf.Part($"TraySlot{index}", Middle((index - 1) * 252, 4), (270, 270));
        place.Decorate(new Halo(theme.Skin.Foot));
        return place;
    }

    JigsawPieceUI Offer(int index, int place)
    {
        // The piece takes its parent at creation as its home, so its node is made inside the place
        // it returns to.
        var piece = pieces[place] = places[place].Part($"Piece_{index}", Middle(), (244, 244))
            .Add(new JigsawPieceUI(board.GetPieceSprite(index), board, dragLayer));
        piece.OnDragMoved.Add(board.UpdateHighlightForDraggedPiece);
        piece.OnDragMissed.Add(board.ClearAllHighlights);
        piece.OnRefused.Add(Refuse);
        return piece;
    }

    /// <summary>
    /// Answers a touch on a piece that cannot be moved by shaking the counter's icon and the hint,
    /// which tell why.
    /// </summary>
    void Refuse()
    {
        Sound.Play("Land");
        pointsIcon.ShakePosition(new Vector2(14, 0), 0.3, vibrato: 20);
        noPointsOverlay.PunchScale(0.06f, 0.3);
    }

    void RefreshPointsDisplay()
    {
        var points = JigsawPuzzleManager.PuzzlePoints;
        pointsText.Text = $"{points}";
        var isOut = points < 1 && Pieces.Any();
        // Tested before ActiveSelf is set below, so the hint pops in only when it was hidden. An
        // empty tray shows no hint, even at 0 points.
        if (isOut && !noPointsOverlay.ActiveSelf)
            noPointsOverlay.PopIn();

        noPointsOverlay.ActiveSelf = isOut;
        foreach (var piece in Pieces)
            piece.IsInteractable = points > 0;
    }
}
