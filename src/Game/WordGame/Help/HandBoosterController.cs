/*
 * Runs the pick mode as a window that lifts the wheel and the hidden cells. StartPickMode opens
 * it, Offer makes cells tappable, SelectCell stores the choice, and ConfirmSelection pays, reveals
 * and closes. Whichever way the window closes, ExitPickMode clears the highlight and raises
 * OnPickModeCancelled unless a letter was bought. The buttons and the closing handler share
 * selection and isConfirmed.
 */
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Boosters;
using Kestrane.Game.WordGame.Board;

namespace Kestrane.Game.WordGame.Help;

/// <summary>
/// Lets the player pick one of the hidden cells. When they are sure they pay and see its letter; until then they can pick
/// another one or go back.
/// </summary>
sealed class HandBoosterController(IReadOnlyList<LineWord> lines) : LiftingWindow
{
    /// <summary>Raised with the row and the index of the letter that the player has bought.</summary>
    public static readonly Signal<LineWord, int> OnCellRevealed = new();

    /// <summary>Raised when the player goes back.</summary>
    public static readonly Signal OnPickModeCancelled = new();

    static readonly Plate selectable = Plates.Cell with { Rim = Skin.Gold.Top, RimWidth = 5 };
    static readonly Plate selected = Plates.GoldTile with { Lip = default };

    PushButton confirm = null!;
    (LineWord Line, int Index)? selection;
    /// <summary>
    /// True only after a successful purchase; ExitPickMode reads it to tell a purchase from a
    /// cancel.
    /// </summary>
    bool isConfirmed;

    /// <summary>
    /// Looked up among the showing windows rather than stored, so there is no static reference to
    /// reset on closing.
    /// </summary>
    public static HandBoosterController? Current => Find.All<HandBoosterController>().FirstOrDefault(window => window.IsShowing);

    /// <summary>
    /// Evaluated once, at construction, while the tutorial's dialog may still be the current one.
    /// IsLeading reads it back later, so the tutorial counts as going on until this window is gone.
    /// </summary>
    public bool IsPartOfTutorial { get; } = BoostersFtueDialog.IsLeading;

    protected override bool ClosesWhenTouchedBeside => false;

    public static bool IsPickModeActive() => Current is not null;

    public static void StartPickMode(IReadOnlyList<LineWord> lines)
    {
        if (IsPickModeActive())
            Log.Warning("[HandBoosterController] Already in pick mode");
        else
            new HandBoosterController(lines).Open();
    }

    public static void CancelPickMode() => Current?.CloseWindow();

    protected override void OnCreated()
    {
        base.OnCreated();
        Log.Info("[HandBoosterController] Starting pick mode");
        // Hooked to closing rather than to the buttons, so that CancelPickMode gets the same
        // clean-up.
        OnClosing.Add(ExitPickMode);
        BuildCard(Lift(MainController.Instance.Canvas.Wheel.Node));
        foreach (var line in lines.Where(line => !line.IsShown))
        {
            for (var index = 0; index < line.CellCount; index++)
                Offer(line, index);
        }
    }

    void BuildCard(Node wheel)
    {
        var card = wheel.Card("Hand", (800, 580), look: CardLook.Violet);
        card.Sticker(BoosterLook.Of(BoosterType.Hand).Picture, Middle(right: -250, up: 50), 190).Hover();
        card.Text("Pick a cell to see its letter", at => at.Fill(260, 130, 40, 230), 56, Palette.White).MinSize = 36;
        card.Button(Skin.Red, "Cancel", Bottom(44, right: -184), CancelSelection, 348, 150);
        confirm = card.Button(Skin.Green, "Reveal", Bottom(44, right: 184), ConfirmSelection, 348, 150).Guard(TapGuard.Buying);
        confirm.Interactable = false;
    }

    void Offer(LineWord line, int index)
    {
        // Rows that are not finished can contain letters already shown; those, and a null cell,
        // get no offer.
        if (line.GetCellAt(index) is not { IsShown: false } cell)
            return;
        var part = Lift(cell.Node);
        Buttons.Pressable(part, part.Plate(selectable, Fill()).Node, () => SelectCell(line, index));
    }

    void SelectCell(LineWord line, int index)
    {
        // Takes the highlight off the previous cell, so that no more than one is marked. It also
        // disables confirm, which is why that is enabled only afterwards.
        ClearSelection();
        Log.Info($"[HandBoosterController] Tapped cell {index} in word '{line.Answer}'");
        selection = (line, index);
        confirm.Interactable = true;
        confirm.Node.Glitter();
        line.GetCellAt(index)!.SetSelectionHighlight(true, Highlight);
    }

    Node Highlight(Node cell)
    {
        var frame = Lift(cell);
        var plate = frame.Plate(selected, Fill());
        // The frame lies over the cell's pressable part and would otherwise take the taps meant
        // for it.
        plate.CatchesTouches = false;
        plate.Node.Pulse(1.12f);
        frame.Glitter();
        return frame;
    }

    void ConfirmSelection()
    {
        if (selection is not var (line, index))
        {
            Log.Warning("[HandBoosterController] No cell selected to confirm");
            return;
        }

        Log.Info($"[HandBoosterController] Confirming reveal of cell {index} in '{line.Answer}'");

        // A letter that has appeared meanwhile is not paid for.
        isConfirmed = line.GetCellAt(index) is { IsShown: false }
            && WordRegion.BuyLetters(() => BoosterManager.TryUseHand(Prefs.UnlockedLevel), () => Reveal(line, index));
        // Closes even if the purchase failed, which then counts as a cancel. isConfirmed has to be
        // set before this, as ExitPickMode depends on it.
        CloseWindow();
    }

    void Reveal(LineWord line, int index)
    {
        // Listeners hear of the letter only if RevealCellAt reports success.
        if (line.RevealCellAt(index))
            OnCellRevealed.Raise(line, index);
    }

    // The first cancel drops the selection, the second leaves the pick mode.
    void CancelSelection()
    {
        if (selection is null)
        {
            CloseWindow();
            return;
        }

        Log.Info("[HandBoosterController] Cancelling selection, returning to pick mode");
        ClearSelection();
    }

    void ClearSelection()
    {
        // With no selection the whole chain is skipped, including selection.Value, so calling this
        // twice does no harm.
        selection?.Line.GetCellAt(selection.Value.Index)?.SetSelectionHighlight(false);
        selection = null;
        confirm.Interactable = false;
    }

    void ExitPickMode()
    {
        ClearSelection();
        if (!isConfirmed)
            Log.Info("[HandBoosterController] Cancelling pick mode");
        Log.Info("[HandBoosterController] Exited pick mode");
        if (!isConfirmed)
            OnPickModeCancelled.Raise();
    }
}
