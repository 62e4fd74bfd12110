using Kestrane.Game.Core.Player.Profile;

namespace Kestrane.Game.Core.Player.Boosters;

/// <content>What the game neither asks nor changes.</content>
public static partial class BoosterPrefs
{
    /// <summary>Whether the player wants to be asked before one is used.</summary>
    public static bool BoosterConfirmationEnabled
    {
        get => UserInfo.Instance.Data.boosterConfirmationEnabled;
        set => UserInfo.Instance.Change(data => data.boosterConfirmationEnabled = value);
    }

    /// <summary>Whether they want to be asked before a wand is used.</summary>
    public static bool WandConfirmationEnabled
    {
        get => UserInfo.Instance.Data.wandConfirmationEnabled;
        set => UserInfo.Instance.Change(data => data.wandConfirmationEnabled = value);
    }

    /// <summary>Whether the player was given the free picks, which happens once.</summary>
    public static bool HasReceivedFreeHandPicks() => UserInfo.Instance.Data.handReceivedFreePicks;

    public static void SetReceivedFreeHandPicks() => UserInfo.Instance.Change(data => data.handReceivedFreePicks = true);

    public static void ResetBoosterFtueSeen(BoosterType type) => UserInfo.Instance.Change(data => Seen(data, type) = false);

    public static void ResetAllBoosterFtueSeen() =>
        UserInfo.Instance.Change(data => data.spatulaFtueSeen = data.handFtueSeen = data.wandFtueSeen = false);
}
