/*
 * Passes PlayerName through to the user profile and keeps the other values in QVPrefs under their
 * own keys. The flags go through GetFlag and SetFlag, while the ruby values are plain integers,
 * stored without a range check.
 */
using Kestrane.Game.Core.Player.Profile;

namespace Kestrane.Game.Core.Play.Progress;

/// <content>Values that are stored for older versions; the game does not ask for them.</content>
public static partial class Prefs
{
    public static string PlayerName { get => UserInfo.Instance.PlayerName; set => UserInfo.Instance.PlayerName = value; }

    /// <summary>
    /// Stored as the integer 1 or 0; only 1 reads as true, so another stored number counts as off.
    /// </summary>
    public static bool IsNoti1Enabled { get => GetFlag("is_noti_1_enabled"); set => SetFlag("is_noti_1_enabled", value); }

    public static bool IsNoti2Enabled { get => GetFlag("is_noti_2_enabled"); set => SetFlag("is_noti_2_enabled", value); }

    public static int Noti3Ruby { get => QVPrefs.GetInt("noti_3_ruby"); set => QVPrefs.SetInt("noti_3_ruby", value); }

    public static int Noti4Ruby { get => QVPrefs.GetInt("noti_4_ruby"); set => QVPrefs.SetInt("noti_4_ruby", value); }

    public static int Noti5Ruby { get => QVPrefs.GetInt("noti_5_ruby"); set => QVPrefs.SetInt("noti_5_ruby", value); }

    public static int Noti6Ruby { get => QVPrefs.GetInt("noti_6_ruby"); set => QVPrefs.SetInt("noti_6_ruby", value); }

    public static int Noti7Ruby { get => QVPrefs.GetInt("noti_7_ruby"); set => QVPrefs.SetInt("noti_7_ruby", value); }
}
