using Kestrane.Game.Features.Events.SeasonPass.Host;

namespace Kestrane.Game.Features.Events.SeasonPass.Screens.Ladder;

/// <summary>The bank of the game's own pass: it counts words, and a tap on it while it is locked asks the store.</summary>
sealed class KestraneBattlePassBonusBank() : BattlePassEndBonusBank(PassEndClick)
{
    protected override string Unit => "Words";

    static void PassEndClick() => KestraneBattlePassBridge.PurchasePremiumPass();
}
