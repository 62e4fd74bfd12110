namespace Kestrane.Game.Core.Commerce.Ads;

/// <summary>The mediation service's code for a load that failed.</summary>
public readonly record struct QVAdErrorInfo(int ErrorCode);
