namespace Kestrane.Services;

/// <summary>The advertisement that brought the player here; the network is "Organic" where there was none.</summary>
public sealed record Origin(string Network, string Campaign, string AdGroup);

/// <summary>Knows where installations come from.</summary>
public static class AttributionService
{
    public static async Task<Origin> GetOrigin()
    {
        var service = LocalServices.Current.Attribution;
        await service.AnswerFromAfar();
        ServiceRecords.Add(
            "attribution", "Origin", ("network", service.Network), ("campaign", service.Campaign), ("adgroup", service.AdGroup));
        return new(service.Network, service.Campaign, service.AdGroup);
    }

    /// <summary>The identifier that the service knows this installation by.</summary>
    public static async Task<string> GetDeviceId()
    {
        await LocalServices.Current.Attribution.AnswerFromAfar();
        return InstallationIds.Of("attribution");
    }
}
