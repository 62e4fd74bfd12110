using System.Collections;
using System.Globalization;
using Kestrane.Services;

namespace Kestrane.Game.Core.Manager.Framework;

/// <content>What the studio sends to the player.</content>
public abstract partial class QVGameManager<T>
{
    const string GrantKey = "pushNotifGrant";

    /// <summary>Where messages reach this installation; empty as long as nobody has said.</summary>
    public string FcmToken { get; private set; } = "";

    /// <summary>The coins that came with messages, until the player has them. They add up, and outlast a restart.</summary>
    public int PushNotifGrant
    {
        get => CPlayerPrefs.GetInt(GrantKey);
        set => CPlayerPrefs.SetInt(GrantKey, value);
    }

    /// <summary>Takes the address that messages are sent to.</summary>
    public virtual void OnTokenReceived(string token) => FcmToken = token;

    /// <summary>
    /// Gives the player what a message brings: "coins", or a game without ads. One that makes no sense brings nothing.
    /// </summary>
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
            Preferences.Flush(); // The message itself is gone already.
        }
        if (data.GetValueOrDefault("noads") != "true")
            return;
        Log.Warning("ADS TURNED OFF");
        DisableAds();
    }

    IEnumerator ReceiveMessages()
    {
        OnTokenReceived(MessageService.Token);
        while (Log.Guard("[Messages]", () => MessageService.Fetch(OnMessageReceived)))
            yield return Wait.RealSeconds(1);
    }
}
