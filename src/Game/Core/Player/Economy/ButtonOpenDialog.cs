/*
 * Shows a dialog through DialogController, on a click or by a direct call to Open, and reports a
 * begun checkout first when it is one of the two shops.
 */
using Kestrane.Game.Core.Records.Analytics;

namespace Kestrane.Game.Core.Player.Economy;

/// <summary>Lets a button open a dialog.</summary>
public sealed class ButtonOpenDialog(DialogType type, DialogShow show) : MyButton
{
    public static void Open(DialogType type, DialogShow show)
    {
        if (type is DialogType.Shop or DialogType.Shop2026)
            GameAnalyticsEvents.SendBeginCheckout("coins_button", "shop_01_view");
        DialogController.Instance.ShowDialog(type, show);
    }

    protected override void OnButtonClick() => Open(type, show);
}
