using System.Globalization;
using Kestrane.Game.Core.Records.Analytics.Delivery;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Records.Analytics;

/// <summary>
/// One analytics event. A caller fills the fields that its event uses and sends it under a name; the fields are named as the
/// destinations name them.
/// </summary>
public partial class PlayerStat
{
    public const string ADJUST_LOCAL_DEVICE_1 = "adjust_local_device_id_1";
    public const string ADJUST_LOCAL_DEVICE_2 = "adjust_local_device_id_2";
    public const string NoIDTag = "000000";

    /// <summary>Raised for each record that is made with defaults, before they are filled in.</summary>
    public static readonly Signal<PlayerStat> OnPlayerStatInit = new();

    /// <summary>Raised with the name of each event as it is sent. A held event raises it again when it is released.</summary>
    public static readonly Signal<string> OnEventSent = new();

    /// <summary>Raised with the name and a copy of each event that is sent; for a held one, again at its release.</summary>
    public static readonly Signal<string, PlayerStat> OnSendPlayerStat = new();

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
    public string? eventName;

    /// <summary>Extra parameters; only the attribution service gets them.</summary>
    public Dictionary<string, string> additionalParameters = [];

    /// <param name="useDefaultValues">Whether it begins with the facts that nearly all events carry.</param>
    public PlayerStat(bool useDefaultValues = false)
    {
        if (!useDefaultValues)
            return;
        OnPlayerStatInit.Raise(this);
        language = QVGameManager.AppLanguage;
        app_version = QVGameManager.AppVersion;
        if (QVGameManager.Available)
            rconfig3 = QVGameManager.Rconfig;
        ad_type = FrameRateController.CurrentFrameRate().ToString("F2", CultureInfo.InvariantCulture);
    }

    public void AddParameter(string key, string value) => additionalParameters[key] = value;

    /// <summary>Fills in what was not known yet when the record was made.</summary>
    public void SanityCheckValues()
    {
        if (string.IsNullOrEmpty(rconfig3) && QVGameManager.Available)
            rconfig3 = QVGameManager.Rconfig;
    }

    /// <summary>Sends what the record holds now to all destinations; it can be changed and sent again.</summary>
    public void SendEvent(string eventName) => Begin(eventName, adEvent: false, firebaseOnly: false);

    public void SendAdEvent(string eventName) => Begin(eventName, adEvent: true, firebaseOnly: false);

    /// <summary>Sends to the analytics service only.</summary>
    public void SendFirebaseEvent(string eventName) => Begin(eventName, adEvent: false, firebaseOnly: true);

    public virtual void SendEvent(string eventName, bool adEvent, bool firebaseOnly, bool skipClone)
    {
        if (!skipClone)
        {
            OnEventSent.Raise(eventName);
            Clone().SendEvent(eventName, adEvent, firebaseOnly, skipClone: true);
            return;
        }
        EventQueue.DeliverOrHold(new(this, eventName, adEvent, firebaseOnly));
        OnSendPlayerStat.Raise(eventName, this);
    }

    /// <summary>The place for a second attribution partner.</summary>
    public virtual void SendAppsflyerEvent(string eventName) =>
        Log.Info("Told to send an appsflyer event, but we don't have it anymore.");

    public PlayerStat Clone()
    {
        var copy = (PlayerStat)MemberwiseClone();
        copy.additionalParameters = new(additionalParameters);
        return copy;
    }

    void Begin(string name, bool adEvent, bool firebaseOnly)
    {
        eventName = name;
        SanityCheckValues();
        SendEvent(name, adEvent, firebaseOnly, skipClone: false);
    }
}
