/*
 * Offers each cell of BoardHelp.HiddenCells as a tappable plate and keeps the last one picked in
 * choice. BoardHelp.Use opens it after CanUse alone; the booster is spent in Reveal, which then
 * hands the cell back to BoardHelp to show.
 */
using Kestrane.Game.Progression;
using Kestrane.Game.WordGame.Board;

namespace Kestrane.Game.WordGame.Help;

/// <summary>
/// Lets the player pick one of the hidden cells. When they are sure they pay and see its letter; until then they can pick
/// another one or go back.
/// </summary>
sealed class HandWindow(BoardHelp help) : LiftingWindow
{
    static readonly Plate free = Plates.Cell with { Rim = Skin.Gold.Top, RimWidth = 5 };
    static readonly Plate picked = Plates.GoldTile with { LipHeight = 0 };

    /// <summary>
    /// Kept so that Pick can repaint the plates that were not chosen.
    /// </summary>
    readonly List<Image> offers = [];
    PushButton reveal = null!;
    (LineWord, int)? choice;

    protected override bool ClosesWhenTouchedBeside => false;

    protected override void OnCreated()
    {
        base.OnCreated();
        var card = Lift(MainController.Instance.Canvas.Wheel.Node).Card("Pick a cell to see its letter", (960, 400));
        card.Button(Skin.Violet, "Cancel", Bottom(50, right: -225), GoBack, 420);
        reveal = card.Button(Skin.Gold, "Reveal", Bottom(50, right: 225), Reveal, 420);
        reveal.Interactable = false;
        foreach (var cell in help.HiddenCells)
            Offer(cell);
    }

    void Offer((LineWord Line, int Place) cell)
    {
        var part = Lift(cell.Line.GetCellAt(cell.Place)!.Node);
        var offer = part.Plate(free, Fill());
        Buttons.Pressable(part, offer.Node, () => Pick(offer, cell));
        offers.Add(offer);
    }

    void Pick(Image offer, (LineWord, int) cell)
    {
        choice = cell;
        reveal.Interactable = true;
        foreach (var other in offers)
        {
            other.Painting = other == offer ? picked : free;
            // Ends the pulse of the earlier pick, and the scale is reset because a stopped tween
            // may leave the plate enlarged. Both must precede the new Pulse below.
            other.Node.StopTweens();
            other.Node.Scale = new(1);
        }
        offer.Node.Pulse(1.12f);
        offer.Node.Glitter();
    }

    void Reveal()
    {
        // The order matters: without a choice nothing is spent, and without a successful payment
        // nothing is shown.
        if (choice is { } cell && BoosterManager.TryUseBooster(BoosterType.Hand))
            help.Reveal([cell]);
        CloseWindow();
    }
}
