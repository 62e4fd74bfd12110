/*
 * Picks a game from GameLinking when the dialog is created and offers it on a poster card whose
 * button closes the dialog and then leads to that game.
 */
using Kestrane.Game.Core.Commerce.Ads.House;

namespace Kestrane.Game.Dormant.Core.Commerce.Ads.House;

/// <summary>Recommends another of the studio's games. Only the console opens it.</summary>
[DialogSlot(DialogType.PromotePopup)]
sealed class PromoteDialog : Dialog
{
    [DebugOption("Ads")]
    public static void ShowPromoteDialog() =>
        DialogController.Instance.ShowDialog(DialogType.PromotePopup, DialogShow.DONT_SHOW_IF_OTHERS_SHOWING);

    protected override void OnCreated()
    {
        // Kept in a local so that the poster and the button's link concern the same game.
        var game = GameLinking.Any();
        this.PosterCard("More games", game).Button(Skin.Green, "Play", Bottom(), () =>
        {
            Close();
            GameLinking.ToGame(game, "popup");
        }).Guard();
    }
}
