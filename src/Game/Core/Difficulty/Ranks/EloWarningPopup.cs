/*
 * Builds a card with the rating loss predicted by EloBracketController and one button that leads
 * on. The caller passes what should follow, or null for nothing, and Open shows the window.
 */
namespace Kestrane.Game.Core.Difficulty.Ranks;

/// <summary>Tells the player how many rating points giving up the rated game would cost.</summary>
public sealed class EloWarningPopup(Action? onContinue) : QVWindow
{
    public static void Open(Action? onContinue) => new EloWarningPopup(onContinue).Open();

    protected override void OnCreated()
    {
        var brackets = EloBracketController.Instance;
        var card = Card("Give up?", (860, 900));
        card.Emblem("Icons/MedalGold", Top(140), 270);
        card.Text("A loss would cost you", Top(440), 48);
        // The prediction is read once, while the card is built, and does not change afterwards.
        card.Heading($"{brackets.PredictEloLoss()} Rating Points", Top(510), 76, Skin.Red.Foot).MinSize = 44;
        card.Button(Skin.Gold, "CONTINUE", Bottom(60), OnContinueClick);
    }

    void OnContinueClick()
    {
        // Closing is requested before the callback runs, so whatever the callback opens comes
        // after this popup's dismissal.
        CloseWindow();
        onContinue?.Invoke();
    }
}
