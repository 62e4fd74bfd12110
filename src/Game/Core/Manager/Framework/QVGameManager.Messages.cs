using System.Collections;
using System.Globalization;
using Kestrane.Services;

namespace Kestrane.Game.Core.Manager.Framework;

/// <content>What the studio sends to the player.</content>
public abstract partial class QVGameManager<T>
{
    /// <summary>Where messages reach this installation; empty as long as nobody has said.</summary>
    public string FcmToken { get; private set; } = "";

    /// <summary>The coins that came with the last message, until the player has them.</summary>
    public int PushNotifGrant { get; set; }

    /// <summary>Takes the address that messages are sent to.</summary>
    public virtual void OnTokenReceived(string token) => FcmToken = token;

    /// <summary>
    /// Gives the player what a message brings: "coins", or a game without ads. One that makes no sense brings nothing.
    /// </summary>
    public virtual void OnMessageReceived(IReadOnlyDictionary<string, string> data)
    {
        Log.Info($"Received Firebase message: {string.Join(',', data)}");
        if (data.TryGetValue("coins", out var text))
        {
            if (!int.TryParse(text, CultureInfo.InvariantCulture, out var coins))
            {
                Log.Error($"[Messages] '{text}' is no number of coins.");
                return;
            }
            if (coins > 0)
                PushNotifGrant = coins;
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
