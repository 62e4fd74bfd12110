/*
 * Pairs a code with a message and holds the shared instances that the ad slots raise when a load
 * or a show fails.
 */
namespace Kestrane.Services.Ads;

/// <summary>Why an ad was not loaded or not shown.</summary>
public sealed record AdError(int Code, string Message)
{
    public static readonly AdError NoFill = new(204, "No network has an ad for this place.");
    public static readonly AdError NoNetwork = new(-1009, "There is no network.");
    public static readonly AdError LoadFailed = new(-5001, "The service fails.");
    public static readonly AdError DisplayFailed = new(-4205, "The ad could not be displayed.");
}
