namespace Kestrane.Services.Attribution;

/// <summary>The campaign that the attribution service reports for this installation.</summary>
public sealed record AttributionSwitch : ServiceSwitch
{
    public string Network { get; init; } = "Organic";

    public string Campaign { get; init; } = "";

    public string AdGroup { get; init; } = "";
}
