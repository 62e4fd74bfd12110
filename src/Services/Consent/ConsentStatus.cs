namespace Kestrane.Services.Consent;

/// <summary>Whether consent is required and was given.</summary>
public enum ConsentStatus
{
    Unknown,
    NotRequired,
    Required,
    Obtained,
}
