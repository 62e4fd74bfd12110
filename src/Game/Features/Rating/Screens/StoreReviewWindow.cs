/*
 * Keeps the chosen number in the constructor's parameter, which Choose overwrites at each tap.
 * Choose also updates the star row and the Submit button, so the three agree. Submit hands the
 * number to ReviewService, and the window closes itself after the thanks.
 */
using Kestrane.Game.Ui.Mascots;
using Kestrane.Services;

namespace Kestrane.Game.Features.Rating.Screens;

/// <summary>Simulates the review sheet that a store shows over the game.</summary>
sealed class StoreReviewWindow(int stars = 0) : QVWindow
{
    const double SecondsToThank = 1.5;

    static readonly Plate iconGround = new(0xFF8A58C4, 0xFFFFB48A) { Corner = 0.24f, Shadow = 10 };

    StarRow starRow = null!;
    PushButton submit = null!;

    protected override void OnCreated()
    {
        var card = Card("Rate Kestrane", (960, 950));
        var listing = card.Plate(Plates.Inset, Top(116), (860, 280)).Node;
        Mascot.Build(listing.Plate(iconGround, Left(30), (220, 220)).Node, Mood.Hello, Bottom(6), 210);
        listing.Logo(Middle(right: 118, up: -4)).Parent!.Scale = new(0.58f);
        starRow = StarRow.Build(card, Top(430), Choose);
        card.Button(Skin.Violet, "Not now", Bottom(50, right: -222), CloseWindow, 415, 160);
        submit = card.Button(Skin.Green, "Submit", Bottom(50, right: 222), Submit, 415, 160);
        // Has to come last, as Choose uses both starRow and submit.
        Choose(stars);
    }

    void Choose(int count)
    {
        starRow.Show(stars = count);
        // With no star chosen there is nothing to submit.
        submit.Interactable = stars > 0;
    }

    void Submit()
    {
        ReviewService.Submit(stars);
        starRow.Thank();
        // Stops further taps in the 1.5 seconds until the window closes.
        Node.Add<InputBlocker>();
        this.Schedule(SecondsToThank, CloseWindow);
    }
}
