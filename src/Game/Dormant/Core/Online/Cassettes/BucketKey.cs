namespace Kestrane.Game.Dormant.Core.Online.Cassettes;

/// <summary>What cassettes are sorted into buckets by.</summary>
public enum BucketKey
{
    Arena,
    Wins,
}
