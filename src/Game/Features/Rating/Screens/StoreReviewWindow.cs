using Kestrane.Services;

namespace Kestrane.Game.Features.Rating.Screens;

/// <summary>Stands for the review sheet that a store would lay over the game.</summary>
sealed class StoreReviewWindow : QVWindow
{
    StarRow stars = null!;
    PushButton submit = null!;

    protected override void OnCreated()
    {
        var card = Card("Rate Kestrane", (940, 860));
        card.Plate(Plate.Face(Skin.Violet) with { Corner = 0.24f }, Top(136), (220, 220)).Node.Picture(
            "Icons/Feather", Middle(), 170);
        stars = StarRow.Build(card, Top(400), _ => submit.Interactable = true);
        card.Button(Skin.Violet, "Not now", Bottom(60, right: -215), CloseWindow, 390, 160);
        submit = card.Button(Skin.Green, "Submit", Bottom(60, right: 215), Submit, 390, 160);
        submit.Interactable = false;
    }

    void Submit()
    {
        ReviewService.Submit(stars.Count);
        ToastController.Send("Thank you for your stars!", 1.5);
        CloseWindow();
    }
}
