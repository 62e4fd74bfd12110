using Kestrane.Game.Ui.Mascots;

namespace Kestrane.Game.Dormant.Core.Play.Difficulty.Ranks;

/// <summary>
/// Tells the player how many rating points giving up the rated game would cost. No level of this game is rated.
/// </summary>
public sealed class EloWarningPopup(Action? onContinue) : QVWindow
{
    public static void Open(Action? onContinue) => new EloWarningPopup(onContinue).Open();

    protected override void OnCreated()
    {
        var brackets = EloBracketController.Instance;
        var card = Card("Give up?", (900, 960), look: CardLook.Violet);
        var mascot = Mascot.OnPanel(card, Mood.Worried, Top(130), (800, 350));
        mascot.Present(Resources.Picture("Icons/MedalGold"));
        card.Text("A loss would cost you", Top(510), 50, Palette.White);
        var loss = card.Title($"{brackets.PredictEloLoss()} Rating Points", Top(580), 80, Palette.Night);
        (loss.Color, loss.MinSize) = (Skin.Gold.Top, 44);
        card.Button(Skin.Gold, "CONTINUE", Bottom(60), OnContinueClick);
    }

    void OnContinueClick()
    {
        CloseWindow();
        onContinue?.Invoke();
    }
}
