namespace Kestrane.Services.Cloud;

/// <summary>A player as the account service knows them. Times are milliseconds since 1970.</summary>
public sealed record Account(string UserId, long CreationTimestamp, long LastSignInTimestamp, Credential[] Providers)
{
    public string DisplayName => Providers.FirstOrDefault()?.Name ?? "";
}
