/*
 * Finds the country in two web requests, run as a coroutine: the first returns the caller's own IP
 * address, and the second looks that address up. The outcome is kept per game in one field, which
 * changes only when a request fails or the second one ends.
 */
using System.Collections;
using Kestrane.Engine.Net;

namespace Kestrane.Game.Dormant.Foundation.Connection;

/// <summary>Looks up the player's country by IP address. Only the console asks it.</summary>
public static class Geoloc
{
    static readonly PerGame<string?> countryCode = new(() => null);

    /// <summary>Two letters; "Error" after a failed look-up, null before any.</summary>
    public static string? CountryCode => countryCode.Value;

    public static IEnumerator SetCountry()
    {
        Log.Info("Getting country code from IP..");
        using var address = WebCall.Get(Settings.Current.AddressEcho, TimeSpan.FromSeconds(5));
        yield return address;
        if (address.Result != WebResult.Success)
        {
            Log.Error(address.Error);
            countryCode.Value = "Error";
            // Without an address there is nothing to look up, so the second request is never made.
            yield break;
        }
        Log.Warning($"Got ip {address.Text.Trim()}");
        // Trimming first keeps a trailing line break from being escaped into the path. Escaping
        // keeps the reply a single path segment, so the colons of an IPv6 address become %3A.
        var path = $"/{Uri.EscapeDataString(address.Text.Trim())}/country";
        using var country = WebCall.Get(Settings.Current.CountryLookup + path, TimeSpan.FromSeconds(10));
        yield return country;
        countryCode.Value = country.Result == WebResult.Success ? country.Text.Trim() : "Error";
        if (country.Result == WebResult.Success)
            Log.Info($"Found country code: {CountryCode}");
        else
            Log.Warning($"{country.Error}\nError getting country code from IP, setting CountryCode to 'Error'");
    }
}
