using Kestrane.Game.Dialogs;

namespace Kestrane.Game.Economy;

/// <summary>Tells a player who has too few coins where to get some.</summary>
[DialogSlot(DialogType.Shop)]
sealed class ShopDialog : Dialog
{
    protected override void OnCreated()
    {
        var card = Card("Not enough coins", (900, 740));
        var ways = card.List(at => at.Fill(left: 44, top: 150, right: 44, bottom: 270));
        ways.Row("Icons/Trophy", "Win levels", "Each one pays coins.");
        ways.Row("Icons/Gift", "Find extra words", "They fill a gift with coins.");
        card.Button(Skin.Gold, "Got it!", Bottom(60), CloseWindow);
    }
}
