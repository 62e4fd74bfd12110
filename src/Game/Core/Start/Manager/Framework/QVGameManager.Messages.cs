using System.Collections;
using System.Globalization;
using Kestrane.Game.Core.Commerce.Ads;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Services.Messaging;

namespace Kestrane.Game.Core.Start.Manager.Framework;

/// <content>Push messages.</content>
public abstract partial class QVGameManager<T>
{
    const string GrantKey = "pushNotifGrant";

    /// <summary>The push token of this installation; empty until one is received.</summary>
    public string FcmToken { get; private set; } = "";

    /// <summary>Coins from push messages that are not yet granted. They add up and survive a restart.</summary>
    public int PushNotifGrant
    {
        get => CPlayerPrefs.GetInt(GrantKey);
        set => CPlayerPrefs.SetInt(GrantKey, value);
    }

    /// <summary>Stores the push token, which support needs to reach this installation.</summary>
    public virtual void OnTokenReceived(string token)
    {
        FcmToken = token;
        SessionInfo.Set("fcm", token);
    }

    /// <summary>Grants what a push message carries: "coins", or the removal of ads. A malformed one grants nothing.</summary>
    public virtual void OnMessageReceived(IReadOnlyDictionary<string, string> data)
    {
        Log.Info($"Received Firebase message: {nameof(MessageService)} - {string.Join(',', data)} - ");
        if (data.TryGetValue("coins", out var text))
        {
            if (!int.TryParse(text, CultureInfo.InvariantCulture, out var coins))
            {
                Log.Error($"[Messages] '{text}' is not a number of coins.");
                return;
            }
            PushNotifGrant = int.CreateSaturating((long)PushNotifGrant + Math.Max(coins, 0));
        }
        if (data.GetValueOrDefault("noads") != "true")
            return;
        Log.Warning("ADS TURNED OFF");
        GameAdManager.Instance.RemoveAds();
    }

    /// <summary>Called after the first push token is stored.</summary>
    protected virtual void QVOnTokenReceivedCallback()
    {
    }

    IEnumerator ReceiveMessages()
    {
        OnTokenReceived(MessageService.Token);
        QVOnTokenReceivedCallback();
        while (Log.Guard("[Messages]", () => MessageService.Fetch(OnMessageReceived, SaveTransaction.Run)))
            yield return Wait.RealSeconds(1);
    }
}
