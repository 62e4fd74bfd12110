/*
 * Picks one promoted game when the dialog is created, and the button's callback keeps that same
 * game, so the page it opens matches the icon, name and slogan on the card.
 */
namespace Kestrane.Game.Core.Ads.House;

/// <summary>Recommends another of the studio's games.</summary>
[DialogSlot(DialogType.PromotePopup)]
sealed class PromoteDialog : Dialog
{
    [DebugOption("Ads")]
    public static void ShowPromoteDialog() =>
        DialogController.Instance.ShowDialog(DialogType.PromotePopup, DialogShow.DONT_SHOW_IF_OTHERS_SHOWING);

    protected override void OnCreated()
    {
        var game = GameLinking.Any();
        var card = Card("More games", (860, 960));
        card.Sunburst(Top(10), 540, Skin.Gold.Top).Node.SendToBack();
        card.AppIcon(game, Top(130), 300);
        card.Heading(game.AppName, Top(450), 70).IsVerbatim = true;
        card.Text(game.Slogan, Top(550), 44, lines: 2);
        // The dialog closes before the game's page opens, and "popup" tells in the click's record
        // which kind of ad led there.
        card.Button(Skin.Green, "Play", Bottom(60), () =>
        {
            Close();
            GameLinking.ToGame(game, "popup");
        });
    }
}
