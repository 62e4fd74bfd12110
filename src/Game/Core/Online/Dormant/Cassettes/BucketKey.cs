namespace Kestrane.Game.Core.Online.Dormant.Cassettes;

/// <summary>What cassettes are sorted into buckets by.</summary>
public enum BucketKey
{
    Arena,
    Wins,
}
