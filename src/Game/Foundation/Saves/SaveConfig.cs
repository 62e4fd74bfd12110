namespace Kestrane.Game.Foundation.Saves;

public enum SaveMode
{
    LocalOnly,
    Hybrid,
    ReadOnly,
}

/// <summary>Where saves go, as the remote configuration says.</summary>
public sealed record SaveConfig
{
    public string saveEndpoint = "";
    public SaveMode mode;
}
