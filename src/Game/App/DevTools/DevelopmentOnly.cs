using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Economy;

namespace Kestrane.Game.App.DevTools;

/// <summary>Lets a scene that developers build begin with what they need to try something out.</summary>
public sealed class DevelopmentOnly : Component
{
    /// <summary>Coins to begin with.</summary>
    public int? Ruby { get; init; }

    public bool UnlockAllLevels { get; init; }

    public bool ClearAllPlayerPrefs { get; init; }

    protected override void OnStart()
    {
        if (Ruby is { } coins)
            CurrencyController.SetBalance(coins);
        if (UnlockAllLevels)
            (Prefs.UnlockedWorld, Prefs.UnlockedSubWorld, Prefs.UnlockedLevel) = (5, 5, 18);
        if (!ClearAllPlayerPrefs)
            return;
        CPlayerPrefs.DeleteAll();
        CPlayerPrefs.Save();
    }
}
