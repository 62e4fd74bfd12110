using Kestrane.Game.Core.Economy;
using Kestrane.Game.Core.Manager;
using Kestrane.Game.Core.Progress;

namespace Kestrane.Game.Core.Analytics;

/// <summary>An event that also tells where in the game the player is.</summary>
public sealed class GamePlayerStat : PlayerStat
{
    public GamePlayerStat()
        : base(useDefaultValues: true)
    {
        currentLevel = GameState.CurrentLevel;
        currentBalance = CurrencyController.GetBalance();
        if (QVGameManager.Available)
            ad_unit_id = QVGameManager.Instance.RConfigInfo4;
    }
}
