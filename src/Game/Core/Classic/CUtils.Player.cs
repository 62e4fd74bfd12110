using Kestrane.Game.Core.Online.Pages;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Classic;

/// <content>Player flags and counters, and links to the store and the social platform.</content>
public static partial class CUtils
{
    const string RatedKey = "rate_game";
    const string BoughtKey = "buy_item";

    public static int GetNumofEnterScene(string sceneName) => CPlayerPrefs.GetInt(VisitsKey(sceneName));

    public static void SetNumofEnterScene(string sceneName, int value) => CPlayerPrefs.SetInt(VisitsKey(sceneName), value);

    /// <summary>Counts a visit of a scene.</summary>
    /// <returns>How many there were.</returns>
    public static int IncreaseNumofEnterScene(string sceneName)
    {
        var visits = GetNumofEnterScene(sceneName) + 1;
        SetNumofEnterScene(sceneName, visits);
        return visits;
    }

    /// <summary>Opens the game's page in the store.</summary>
    public static void RateGame()
    {
        JobWorker.OnLinkToStore.Raise();
        WebPages.Open(QVGameManager.Instance.GetGameRatingLink());
        SetRateGame();
    }

    public static void SetRateGame() => CPlayerPrefs.SetBool(RatedKey, true);

    /// <summary>Opens a page of the social platform.</summary>
    public static void LikeFacebookPage(string pageId)
    {
        WebPages.Open(string.Format(Settings.Current.SocialPageLink, pageId));
        CPlayerPrefs.SetBool(LikedKey(pageId), true);
    }

    /// <summary>Notes that the player has bought something.</summary>
    public static void SetBuyItem() => CPlayerPrefs.SetBool(BoughtKey, true);

    public static void SetAndroidVersion(string version) => CPlayerPrefs.SetString("android_version", version);

    public static void SetIOSVersion(string version) => CPlayerPrefs.SetString("ios_version", version);

    public static void SetWindowsPhoneVersion(string version) => CPlayerPrefs.SetString("wp_version", version);

    static string VisitsKey(string sceneName) => $"numof_enter_scene_{sceneName}";

    static string LikedKey(string pageId) => $"like_page_{pageId}";
}
