using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Records.Analytics;

/// <summary>An event that also tells where in the game the player is.</summary>
public sealed class GamePlayerStat : PlayerStat
{
    public GamePlayerStat()
        : base(useDefaultValues: true)
    {
        currentLevel = Prefs.UnlockedLevel;
        currentBalance = CurrencyController.GetBalance();
        if (QVGameManager.Available)
            ad_unit_id = QVGameManager.Instance.RConfigInfo4;
    }
}
