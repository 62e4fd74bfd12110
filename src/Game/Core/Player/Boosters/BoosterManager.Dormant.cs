namespace Kestrane.Game.Core.Player.Boosters;

/// <content>Free hands at the level that brings the hand, which this game does not give.</content>
public static partial class BoosterManager
{
    /// <summary>How many hands a player is given when they first have them.</summary>
    public static int GetHandFreePicks() => GetRemoteConfigInt(RC_HAND_FREE_PICKS);

    public static bool IsUnlockLevel(BoosterType type, int levelNumber) => levelNumber == GetUnlockLevel(type);

    /// <summary>Gives the player the free hands, once.</summary>
    public static void GrantFreeHandPicksOnUnlock()
    {
        if (BoosterPrefs.HasReceivedFreeHandPicks())
            return;
        BoosterPrefs.SetFreeHandPicksRemaining(GetHandFreePicks());
        BoosterPrefs.SetReceivedFreeHandPicks();
        Log.Info($"[BoosterManager] Granted {GetHandFreePicks()} free Hand picks on unlock");
    }
}
