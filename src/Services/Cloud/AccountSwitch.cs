namespace Kestrane.Services.Cloud;

/// <summary>How the account service behaves.</summary>
public sealed record AccountSwitch : ServiceSwitch
{
    /// <summary>Whether every request is cancelled.</summary>
    public bool Cancels { get; set; }
}
