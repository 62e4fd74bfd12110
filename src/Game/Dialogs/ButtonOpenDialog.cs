/*
 * Opens a given dialog through the DialogController when the button is clicked or when other code
 * calls Open directly.
 */
using Kestrane.Game.Analytics;
using Kestrane.Game.WordGame.Utilities;

namespace Kestrane.Game.Dialogs;

/// <summary>Lets a button open a dialog.</summary>
public sealed class ButtonOpenDialog(DialogType type, DialogShow show) : MyButton
{
    public static void Open(DialogType type, DialogShow show)
    {
        // Sent before the controller applies the show mode, so it does not depend on whether the
        // shop then opens.
        if (type == DialogType.Shop)
            GameAnalyticsEvents.SendBeginCheckout("shop_01_view", "coins_button");
        DialogController.Instance.ShowDialog(type, show);
    }

    protected override void OnButtonClick() => Open(type, show);
}
