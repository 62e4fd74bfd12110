using Kestrane.Game.Core.LiveEvents.Screens;
using Kestrane.Game.Core.Rewards;
using Kestrane.Game.Features.Events.SeasonPass.Host;

namespace Kestrane.Game.Features.Events.SeasonPass.Screens;

/// <summary>How the pass works, in three steps.</summary>
sealed class PassHelpPanel : QVWindow
{
    protected override bool AllowOnlyOneInstance => true;

    protected override void OnCreated()
    {
        var card = this.EventCard(PassLook.Theme, KestraneBattlePassCallbacks.SeasonName, (930, 960));
        card.Point(Top(130), Resources.Picture("Icons/Key"), "Find words", "Every word of a won level earns a key.");
        card.Point(
            Top(325), RewardHelper.LoadIcon("chest_gold"), "Climb the tiers", "Keys open tiers, and each tier holds a reward.");
        card.Point(Top(520), RewardHelper.LoadIcon("crown_icon"), "Go premium", "The premium pass opens the second track.");
        card.Button(Skin.Green, "Got it!", Bottom(50), CloseWindow, 480, 150);
    }
}
