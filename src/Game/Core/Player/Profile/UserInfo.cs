/*
 * Reads and writes one UserInfoData record, whether or not the save files are loaded. Each
 * property reads through Data and writes through Change. Before loading, changes gather in an
 * in-memory record and a single callback is registered; once the saves are there, OnSaveDataLoaded
 * writes the record that counts and puts the early name into it. Older names kept in QVPrefs serve
 * as a fallback for an empty one.
 */
namespace Kestrane.Game.Core.Player.Profile;

/// <summary>
/// What the game keeps about the player in one record; the boosters' fields are reached through BoosterPrefs. It can
/// be used before the saves are loaded: a stored record then replaces all early changes but the name.
/// </summary>
public sealed class UserInfo
{
    const string FILE_NAME = "UserInfo";
    const string KEY_DATA = "userinfo_data";
    const string LEGACY_PLAYER_NAME_KEY = "PlayerName";
    const string LEGACY_NAME_KEY = "Name";

    static readonly PerGame<UserInfo> instance = new(() => new());

    UserInfoData early = new();
    string? pendingPlayerName;
    bool isSavePending;

    public static UserInfo Instance => instance.Value;

    public string PlayerName
    {
        get
        {
            if (Data.playerName is { Length: > 0 } name)
                return name;
            var legacy = GetLegacyPlayerName();
            // Reading can write: once the saves are loaded, a legacy name is moved into the record
            // through the setter, and later reads stop at the first check. Before that it is only
            // returned.
            return legacy.Length > 0 && SaveFileManager.IsLoaded ? PlayerName = legacy : legacy;
        }
        set
        {
            Change(data => data.playerName = value);
            // The early record may be dropped at loading, so the name is also held aside for
            // OnSaveDataLoaded and put in the preferences.
            if (!SaveFileManager.IsLoaded)
                QVPrefs.SetString(LEGACY_PLAYER_NAME_KEY, pendingPlayerName = value);
        }
    }

    public long VipLastBonusTicks { get => Data.vipLastBonusTicks; set => Change(data => data.vipLastBonusTicks = value); }

    public int VipDaysCompleted { get => Data.vipDaysCompleted; set => Change(data => data.vipDaysCompleted = value); }

    // What an earlier premium pass has left; the season pass takes it over once.
    public string PremiumPassSeasonId
    {
        get => Data.premiumPassSeasonId;
        set => Change(data => data.premiumPassSeasonId = value);
    }

    public bool PremiumPassPurchased
    {
        get => Data.premiumPassPurchased;
        set => Change(data => data.premiumPassPurchased = value);
    }

    public long PremiumPassPurchasedTicks
    {
        get => Data.premiumPassPurchasedTicks;
        set => Change(data => data.premiumPassPurchasedTicks = value);
    }

    public int PremiumPassWordsCompleted
    {
        get => Data.premiumPassWordsCompleted;
        set => Change(data => data.premiumPassWordsCompleted = value);
    }

    public int PremiumPassFreeClaimMask
    {
        get => Data.premiumPassFreeClaimMask;
        set => Change(data => data.premiumPassFreeClaimMask = value);
    }

    public int PremiumPassPremiumClaimMask
    {
        get => Data.premiumPassPremiumClaimMask;
        set => Change(data => data.premiumPassPremiumClaimMask = value);
    }

    /// <summary>
    /// Falls back to the early record also when the saves are loaded but hold no record, which is
    /// how a new player's early changes survive.
    /// </summary>
    internal UserInfoData Data =>
        (SaveFileManager.IsLoaded ? SaveFileManager.Get<UserInfoData>(KEY_DATA, file: FILE_NAME) : null) ?? early;

    /// <summary>
    /// The "PlayerName" key wins; "Name" is asked only when that one is empty.
    /// </summary>
    public static string GetLegacyPlayerName() =>
        QVPrefs.GetString(LEGACY_PLAYER_NAME_KEY) is { Length: > 0 } name ? name : QVPrefs.GetString(LEGACY_NAME_KEY);

    internal void Change(Action<UserInfoData> change)
    {
        var data = Data;
        change(data);
        if (SaveFileManager.IsLoaded)
        {
            SaveFileManager.Set(KEY_DATA, data, FILE_NAME);
            // The record just saved may be the early one itself, so a fresh object takes its
            // place.
            early = new();
        }
        else if (!isSavePending)
        {
            // Registers the callback only once, however many early changes follow.
            isSavePending = true;
            SaveFileManager.OnDataLoaded(OnSaveDataLoaded);
        }
    }

    void OnSaveDataLoaded()
    {
        SaveFileManager.RemoveOnDataLoaded(OnSaveDataLoaded);
        // Suppose 3 VIP days and the name "Ann" were set early. A stored record with 5 days and
        // "Bob" ends as 5 and "Ann"; with no stored record the result is 3 and "Ann". The pending
        // name is cleared only afterwards, because the change reads it.
        Change(data => data.playerName = pendingPlayerName ?? data.playerName);
        (pendingPlayerName, isSavePending) = (null, false);
    }
}
