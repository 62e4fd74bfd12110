namespace Kestrane.Game.Foundation.Saves;

/// <summary>Where saves go, as the remote configuration says.</summary>
public sealed record SaveConfig
{
    public string saveEndpoint = "";
    public SaveMode mode;
}
