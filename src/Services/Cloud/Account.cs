namespace Kestrane.Services.Cloud;

/// <summary>A player as the account service knows them. Times are milliseconds since 1970.</summary>
public sealed record Account(string UserId, long CreationTimestamp, long LastSignInTimestamp, Credential[] Providers)
{
    /// <summary>Accounts that have become part of this one; what was bought with them belongs to it.</summary>
    public string[] Joined { get; init; } = [];

    public string DisplayName => Providers.FirstOrDefault()?.Name ?? "";
}
