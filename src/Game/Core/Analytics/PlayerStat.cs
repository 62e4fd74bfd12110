using System.Globalization;
using System.Reflection;
using Kestrane.Game.Core.Manager;
using Kestrane.Services;

namespace Kestrane.Game.Core.Analytics;

/// <summary>
/// One event of analytics. Whoever reports something fills the fields that tell it and sends it under a name;
/// the fields are called as the statistics call them.
/// </summary>
public class PlayerStat
{
    /// <summary>Tells every event that was sent, by its name.</summary>
    public static readonly Signal<string, PlayerStat> OnSendPlayerStat = new();

    static readonly FieldInfo[] fields = typeof(PlayerStat).GetFields(BindingFlags.Instance | BindingFlags.Public);

    public string? counter;
    public string? type;
    public string? type_2;
    public string? game_mode;
    public string? game_mode_2;
    public string? end_state;
    public string? boss_info;
    public int currentLevel;
    public float price;
    public int moves;
    public int score;
    public int currentBalance;
    public int grantBalance;
    public string? ad_type;
    public string? ad_error;
    public string? ad_unit_id;
    public string? ad_action;
    public string? ad_ready;
    public string? language;
    public string? app_version;
    public string? levels_version;
    public string? kingdom;
    public string? rconfig3;
    public string? currency;

    /// <param name="useDefaultValues">Whether it begins with the facts that nearly all events carry.</param>
    public PlayerStat(bool useDefaultValues = false)
    {
        if (!useDefaultValues)
            return;
        language = QVGameManager.AppLanguage;
        app_version = QVGameManager.AppVersion;
        rconfig3 = QVGameManager.Rconfig;
        ad_type = FrameRateController.CurrentFrameRate().ToString("F2", CultureInfo.InvariantCulture);
    }

    /// <summary>Sends what it holds now; it can be changed and sent again.</summary>
    public void SendEvent(string eventName)
    {
        AnalyticsService.Send(
            eventName,
            [.. from field in fields
                let value = field.GetValue(this)
                where value is not (null or 0 or 0f)
                select (field.Name, value)]);
        AndroidANRInfo.Instance.NewPlayerStatEvent(eventName);
        OnSendPlayerStat.Raise(eventName, this);
    }
}
